namespace Veltrane;

public interface ICollectorEntitySavedData
{
    /// <summary>Whether the first cycle, which has its own length, is over and collected.</summary>
    bool hasCollected { get; }

    void Collect();
}

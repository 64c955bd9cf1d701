namespace Veltrane;

public interface IBaseCollectorEntitySavedData
{
    bool isPurchased { get; }

    void Buy(int unitsToIncrease);

    /// <summary>When the current cycle began, in milliseconds since 1970.</summary>
    long timeStarted { get; }

    void BeginProduction(long timestamp);
}

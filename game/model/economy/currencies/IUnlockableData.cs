namespace Veltrane;

public interface IUnlockableData
{
    bool defaultAvailable { get; }

    /// <summary>The stage from which it is available; its last three characters are the stage's number.</summary>
    string availableStageId { get; }
}

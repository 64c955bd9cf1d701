namespace Veltrane;

public interface IUnlockableSavedData
{
    bool Available { get; set; }

    bool Obtained { get; set; }

    /// <summary>Owned but not looked at yet.</summary>
    bool IsNew { get; }

    bool Unlocked { get; }
}

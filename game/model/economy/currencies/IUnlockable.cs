namespace Veltrane;

/// <summary>Something that is offered to the player from some moment on, and that the player may then own.</summary>
public interface IUnlockable
{
    IUnlockableSavedData unlockableSavedData { get; }

    /// <summary>Setting it goes through the bus; set the saved record's flag to change it silently.</summary>
    bool available { get; set; }

    bool obtained { get; }
}

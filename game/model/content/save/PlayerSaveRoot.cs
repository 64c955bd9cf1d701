namespace Veltrane;

/// <summary>The stored tree. Its records' field names, and those of all records below it, are the keys of the save.</summary>
public class PlayerSaveRoot
{
    /// <summary>Version of the app that created this tree.</summary>
    public string Version = App.Version;
    public string? PreviousClientVersion;

    /// <summary>Format of the stored tree, from which an older one is upgraded.</summary>
    public int SerializedVersion;
    public MainSaveData MainSave = new();
    public EventSaveData EventSave = new();
    public SharedSaveData SharedSave = new();
}

namespace Quarn.Tools;

/// <summary>What the editor's screen shows. A context is one flag, a receiver's mask any number of them.</summary>
[Flags]
public enum ContextType
{
    /// <summary>Selecting it selects the default context.</summary>
    None = 0,
    NoSequence = 1 << 0,
    Edit = 1 << 1,
    Play = 1 << 2,
    SequenceMenu = 1 << 10,
    SceneryMenu = 1 << 11,
    ActorMenu = 1 << 12,
    ActionMenu = 1 << 13,
    SaveSequenceDialog = 1 << 21,
    LoadSequenceDialog = 1 << 22,
    SwapSceneryDialog = 1 << 23,
    EditLayerDialog = 1 << 24,
    AddActionDialog = 1 << 25,
    DeleteSequenceDialog = 1 << 26,
}

namespace Veltrane;

/// <summary>
/// The whole of the player's progress in memory. There is no local save file: the game server keeps
/// <see cref="Root"/>, which login replaces and each upload sends back whole.
/// </summary>
public class PlayerSaveState
{
    /// <summary>Whether the player's own state has been applied at login.</summary>
    public bool Initialized;
    public PlayerSaveRoot Root = new();

    /// <summary>The milliseconds by which the device's clock was set back, from the last save on. It may be set right again.</summary>
    public long TimeTakenBack;

    /// <summary>The one save state. Never keep it: <see cref="Reset"/> replaces it.</summary>
    public static PlayerSaveState Instance => ProcessState.Of<PlayerSaveState>();

    /// <summary>The branch of the content that is being played.</summary>
    public BaseSaveData CurrentSave => InEvent ? Root.EventSave : Root.MainSave;

    public int CurrentMilestoneIndex => InEvent ? Root.EventSave.CurrentMilestoneIndex : 0;

    public float CurrentMilestonePercentComplete => InEvent ? Root.EventSave.CurrentMilestonePercentComplete : 0;

    /// <summary>As players count. The town's days aren't loaded during an event, but a day's id ends in its number.</summary>
    public int TownDay => Root.MainSave.ContentSavedData.currentStageId is [.., _, _, _] id && int.TryParse(id[^3..], out int day) ? day : 1;

    /// <summary>The main branch once the player's state is loaded, null before.</summary>
    internal static MainSaveData? LoadedMainSave => Instance is { Initialized: true } state ? state.Root?.MainSave : null;

    /// <summary>The shared branch once the player's state is loaded, null before.</summary>
    internal static SharedSaveData? LoadedSharedSave => Instance is { Initialized: true } state ? state.Root?.SharedSave : null;

    private bool InEvent => Root.SharedSave.UserSavedData.inEvent;

    /// <summary>Starts over with an empty, uninitialized state. The receiver itself stays as it is.</summary>
    public void Reset() => ProcessState.Set(new PlayerSaveState());
}

/*
 * Keeps the player's loaded pass record in memory and passes loading, saving and deleting on to
 * the save service. SetData is given to the service as its callback, so records arrive in _data
 * from there and not as return values.
 */
namespace Features.GamePass;

public class GamePassUserDataManager : IGamePassUserDataManager
{
    private readonly GamePassSaveService _saveService = new();
    private GamePassUserData? _data;
    private bool _deleteUserSaveRequestInProgress;

    /// <summary>
    /// Tells "no answer" apart from "no save", both of which LoadUserDataAsync returns as false.
    /// </summary>
    public bool LoadFailed { get; private set; }

    public async Task<bool> InitializeAsync()
    {
        // Must precede the load, since it gives the service the user id and the callback that the
        // load relies on.
        await _saveService.Initialize(SetData);
        return await LoadUserDataAsync();
    }

    public async Task<bool> LoadUserDataAsync()
    {
        // Without a scheduled pass nothing is asked, and LoadFailed keeps its earlier value.
        if (!Running.Template.Scheduled) return false;
        bool? hasSave = await _saveService.LoadGamePassProgressionAsync();
        LoadFailed = hasSave is null;
        return hasSave == true;
    }

    /// <summary>
    /// Does nothing during a deletion, before the runner is initialized, or when there is no
    /// scheduled state. The record is built from the facade's current state, not from _data.
    /// </summary>
    public Task SaveUserData(bool critical) =>
        !_deleteUserSaveRequestInProgress && Running.Runner.Initialized && Running.Facade.GetCurrentState() is { Status: not GamePassStatus.NotScheduled } state
            ? _saveService.SaveGamePassProgression(new GamePassUserData { GamePassState = state }, critical)
            : Task.CompletedTask;

    public async Task DeleteUserData()
    {
        _data = null;
        // Blocks SaveUserData while the deletion is awaited, so that no new save begins and writes
        // the backup again.
        _deleteUserSaveRequestInProgress = true;
        await _saveService.DeleteSave();
        _deleteUserSaveRequestInProgress = false;
    }

    public IGamePassUserData? GetData() => _data;

    public void SetData(GamePassUserData? record) => _data = record;

    public void SetSaveSystem(bool useServer) => _saveService.SetSaveSystem(useServer);

    public bool IsServerSaveSystemEnabled() => _saveService.IsServerSystemEnabled();
}

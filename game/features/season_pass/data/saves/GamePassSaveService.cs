using Core;
using Server;

namespace Features.GamePass;

/// <summary>
/// Keeps the player's progress in a pass. The server has the copy that counts; each change is first written to a backup on
/// the device, and uploaded at once when it is critical, otherwise every few seconds.
/// </summary>
public partial class GamePassSaveService
{
    private const string SaveTypePrefKey = "GamePassSaveType";

    private Action<GamePassUserData?> _setDataAction = null!;
    private string _userId = "";
    private GamePassUserData? _latestData;
    private bool _isDirty;
    private int _savesBegun;
    private float _saveRequestDelayInSeconds;
    private bool _alwaysCritical;
    private CancellationTokenSource? _cancellationTokenSource;

    private static bool UseServerForSaves => Preferences.GetNumber(SaveTypePrefKey, 1) == 1;

    /// <summary>Null while another player is signed in, or nobody.</summary>
    private UserService.Session? OwnSession => UserService.Instance.GetUserId() == _userId ? UserService.Instance.CurrentSession : null;

    /// <summary>Sends what the last run left in the backup, and starts the periodic upload.</summary>
    /// <param name="setData">Is handed each record from which the pass should be built.</param>
    public async Task Initialize(Action<GamePassUserData?> setData)
    {
        _userId = UserService.Instance.GetUserId();
        _saveRequestDelayInSeconds = Math.Max(1, PexilRemoteConfig.Instance.GamePassSaveRequestDelayInSeconds);
        _alwaysCritical = PexilRemoteConfig.Instance.GamePassSaveAlwaysCritical;
        _setDataAction = setData;
        try
        {
            await SyncLocalSaveWithServer();
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception("[GamePass] Failed to sync local save with server on start", failure));
        }
        _cancellationTokenSource = new CancellationTokenSource();
        StartSyncLoop(_cancellationTokenSource.Token).DoNotAwait();

        UpdateEventProvider events = Running.Facade.UpdateEventProvider;
        events.OnGoBackgroundEvent += HandleCriticalSave;
        events.OnQuitingEvent += HandleCriticalSave;
        events.OnDestroyEvent += StopSyncLoop;
    }

    public async Task SaveGamePassProgression(GamePassUserData record, bool critical)
    {
        int number = ++_savesBegun;
        await Running.TownSave;
        // Another player can have signed in meanwhile.
        if (UserService.Instance.GetUserId() != _userId) return;
        // A later record has all of this one, but a claim doesn't wait for it.
        if (!critical && number != _savesBegun) return;
        (_latestData, _isDirty) = (record, true);
        SaveToLocal(record);
        // A claim has to outlast a program that is killed in the next moment.
        if (critical) Preferences.Save();
        if (critical || _alwaysCritical) await SyncSaveToServer(record);
    }

    public void HandleCriticalSave() => SyncLocalSaveWithServer().DoNotAwait();

    /// <summary>Uploads the backup, if there is one, and removes it once the server has it.</summary>
    public async Task SyncLocalSaveWithServer()
    {
        if (GetLocalSave() is not { } backup) return;
        _latestData = backup;
        if (!await SyncSaveToServer(backup))
        {
            _isDirty = true;
            return;
        }
        // A save that came meanwhile has put its own backup there.
        if (_latestData != backup) return;
        if (IsOfCurrentTemplate(backup)) _setDataAction(backup);
        _latestData = null;
        Preferences.Delete(BackupKey);
    }

    /// <summary>Loads the progress in the current template and hands it over. Null when the server couldn't say whether there is any.</summary>
    public async Task<bool?> LoadGamePassProgressionAsync()
    {
        if (!UseServerForSaves) return LoadUserSaveDataFromPrefs();
        if (await LoadGamePassSaveFromServer() is not { } record) return null;
        if (ReadableBackup() is { } backup && IsOfCurrentTemplate(backup) && TakeIfLater(record, backup.GamePassState))
            (_latestData, _isDirty) = (record, true);
        _setDataAction(record);
        return record.GamePassState is not null;
    }

    /// <summary>Forgets what the device has. The server's copy stays until the next save replaces it.</summary>
    public async Task DeleteSave()
    {
        Preferences.Delete(LocalSaveKey);
        if (UseServerForSaves) await DeleteUserSaveFromServer();
        _latestData = null;
        DeleteBackup();
    }

    /// <summary>Only loading heeds it: saves always go to the server.</summary>
    public void SetSaveSystem(bool useServer) => Preferences.SetNumber(SaveTypePrefKey, useServer ? 1 : 0);

    public bool IsServerSystemEnabled() => true;

    public void StopSyncLoop() => _cancellationTokenSource?.Cancel();

    private static bool IsOfCurrentTemplate(GamePassUserData record) =>
        (record.GamePassState as GamePassState)?.StartDate == GamePassState.DateText(Running.Facade.DataManager.GetData().GetStartDate());

    /// <summary>Puts the device's state into the server's record, under the server's ids, when it is a later one of the same save.</summary>
    private static bool TakeIfLater(GamePassUserData record, IGamePassState? candidate)
    {
        if (candidate is not GamePassState own) return false;
        if (record.GamePassState is GamePassState kept)
        {
            if (own.StateVersion <= kept.StateVersion || own.StartDate != kept.StartDate || (own._id ?? kept._id) != kept._id) return false;
            (own._id, own.TemplateInstanceId) = (kept._id, kept.TemplateInstanceId);
        }
        else if (own._id is not null)
        {
            // It has been on a server, and this player has nothing there: it is somebody else's.
            return false;
        }
        record.GamePassState = own;
        return true;
    }

    private async Task StartSyncLoop(CancellationToken cancellation)
    {
        while (true)
        {
            await Task.WhenAny(Clock.Delay(TimeSpan.FromSeconds(_saveRequestDelayInSeconds), cancellation));
            if (cancellation.IsCancellationRequested) return;
            if (_latestData is null || !_isDirty) continue;
            _isDirty = false;
            if (!await SyncSaveToServer(_latestData)) _isDirty = true;
        }
    }
}

/*
 * Lets the developers' tools reset, advance or exchange the running pass. Methods that exchange or
 * restart it load or delete data first and then go through Run or ReinitializeGamePass, which also
 * connect the pass to saving. The others act on the live pass or the shared save, or forward a
 * switch to the data managers.
 */
using Veltrane;

namespace Features.GamePass;

// What only the developers' tools call.
public partial class GamePassFacade
{
    /// <summary>Begins the current pass again from nothing.</summary>
    public async Task ResetUserSaveCheat()
    {
        // Has to be taken before Run replaces the pass, because its version is needed afterwards.
        IGamePassState? before = GetCurrentState();
        await UserDataManager.DeleteUserData();
        await Run(DataManager.GetData(), null);
        // The new pass would otherwise count from a low version, and the record from before the
        // reset would pass for the later one.
        if (before is not null) (GamePassRunner.CurrentGamePass as GamePass)?.Supersede(before);
    }

    public void ResetFTUECheat()
    {
        SharedSaveData save = PlayerSaveState.Instance.Root.SharedSave;
        save.GamePassIntroSeen = save.GamePassMapIntroSeen = false;
    }

    public void SetAllActiveTasksToReadyToClaim() =>
        Running.Pass.TaskScheduler.CurrentActiveTasks.ForEach(task => task.ForceSetStatus(TaskStatus.ReadyForClaim));

    /// <summary>The points last until a task changes.</summary>
    public void AddPoints(int points)
    {
        // Adds to each track's own total: 100 points bring a track with 250 to 350.
        foreach (ITrack track in Running.Pass.Tracks) track.ProgressHandler.ForceSetPoints(track.ProgressHandler.GainedPoints + points);
        Running.MarkChanged();
    }

    public async Task SwitchGamePassToCurrentScheduled()
    {
        // With another kind of data manager nothing new is loaded, and the pass is rebuilt from
        // the template already there.
        if (DataManager is GamePassDataManager manager) await manager.LoadCurrentScheduledGamePass();
        // Comes after the template, since the save is loaded for a particular one.
        await UserDataManager.LoadUserDataAsync();
        await ReinitializeGamePass();
    }

    /// <summary>Runs the second set of the built-in sheet tables, from nothing: the player's save is of another pass.</summary>
    public async Task SwitchGamePassToPrevious()
    {
        if (DataManager is not GamePassDataManager manager) return;
        // When nothing could be loaded, the running pass is left as it is.
        if (await manager.LoadLastPlayedGamePass()) await Run(DataManager.GetData(), null);
        else Debug.LogWarning("No previous game pass found");
    }

    public void SetSaveSystem(bool useServer) => UserDataManager.SetSaveSystem(useServer);

    public bool IsServerSaveSystemEnabled() => UserDataManager.IsServerSaveSystemEnabled();

    public bool IsGamePassFromServer() => DataManager.IsGamePassFromServer();

    public void SetLoadGamePassModelSystem(bool fromServer) => DataManager.SetLoadGamePassModelSystem(fromServer);
}

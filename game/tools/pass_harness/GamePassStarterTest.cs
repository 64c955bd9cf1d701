using Core.Utils;

namespace Features.GamePass;

/// <summary>Cheats for the harness's buttons.</summary>
public class GamePassStarterTest : SceneObjectSingleton<GamePassStarterTest>
{
    public void SetAllActiveTasksToReadyForClaim() => Running.Facade.SetAllActiveTasksToReadyToClaim();

    public void Add100Points() => Running.Facade.AddPoints(100);

    public void FinalizePass() => Running.Runner.FinalizeGamePass(-1, -1, -1);

    public void LoadOldGamePass() => Running.Facade.SwitchGamePassToPrevious().DoNotAwait();

    public void LoadScheduledGamePass() => Running.Facade.SwitchGamePassToCurrentScheduled().DoNotAwait();

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepBetweenScenes();
    }
}

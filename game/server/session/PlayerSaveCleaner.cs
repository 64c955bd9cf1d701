using Veltrane;

namespace Server;

/// <summary>The place to tidy old save data whenever a stage begins. There is nothing to tidy so far.</summary>
public class PlayerSaveCleaner(IActionManager actionManager) : IService
{
    public void Load(Action<IService>? callback = null) => actionManager.SubscribeEventListener<NewStageAction>(OnNewStage);

    public void Cleanup() => actionManager.UnsubscribeEventListener<NewStageAction>(OnNewStage);

    private void OnNewStage(NewStageAction newStageAction)
    {
    }
}

/// <summary>On the crate that drops: tells the battle when its clip has brought it down.</summary>
public class BossBattleCoolerRelay : Component
{
    [Authored]
    private BossBattleController battleController = null!;

    public void OnDropAnimationComplete() => battleController.CoolerDropComplete();
}

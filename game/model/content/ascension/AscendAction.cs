/*
 * Marks the current stage of a content as ascended, through the stage's saved data. Load has to
 * supply the content before Do, and a stage must have begun, since currentStage is null until
 * then. Returning to the pool drops the content, so each reuse needs a new Load.
 */
namespace Veltrane;

/// <summary>Ends the record of the current stage, so that the next load begins the next stage.</summary>
public class AscendAction(
    IModifierManager modifierManager, IStaticDataManager staticDataManager, IRewardManager rewardManager, IEconomy economy,
    ICurrencyManager currencyManager, IEventManager eventManager)
    : GrantRewardAction(rewardManager, currencyManager, eventManager)
{
    protected readonly IModifierManager _modifierManager = modifierManager;
    protected readonly IStaticDataManager _staticDataManager = staticDataManager;
    protected readonly IEconomy _economy = economy;
    private IContent _content = null!;

    public override Type[] dispatchAs => DispatchAs<AscendAction>.Own;

    public void Load(IContent content) => _content = content;

    public override void Do() => AscendCurrentStage();

    protected void AscendCurrentStage() => _content.currentStage!.stageSavedData.Ascend();

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        _content = null!;
    }
}

/*
 * Works out a stage's starting amount, sets the currency to it and then begins the stage's saved
 * record. Load must supply the stage before Do runs.
 */
namespace Veltrane;

/// <summary>Gives a stage that begins for the first time its starting amount, and starts its record.</summary>
public class NewStageAction(ICurrencyManager currencyManager, IDifficultyManager difficultyManager) : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<NewStageAction>.Own;

    public IStage stage { get; private set; } = null!;

    public void Load(IStage stage) => this.stage = stage;

    public void Do()
    {
        IStageData data = stage.stageData;
        double amount = data.startCurrencyAmount;
        // With a generator present, the first one's purchase requirement goes through the
        // difficulty manager, whose result replaces the stage's own amount.
        if (stage.generators is [var first, ..])
            amount = difficultyManager.Get(first.generatorData.requirementIncrements.currencyForPurchase, amount, 0);
        // Sets the balance and does not add to it, so an earlier amount is replaced.
        if (!string.IsNullOrEmpty(data.startCurrencyId))
            currencyManager.SetCurrencyAmount(data.startCurrencyId, amount, "new_stage_starting_currency");
        stage.stageSavedData.BeginStage();
    }

    public override void OnReturnToPool() => stage = null!;
}

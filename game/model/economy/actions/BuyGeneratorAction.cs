/*
 * Buys a business in a fixed order: pay, record the purchase, unlock, then start production. Load
 * must set the generator before Do. AutoUnlockBuyGeneratorAction overrides the unlock step to hand
 * out cards as well, and the other steps stay the same.
 */
using Core.Analytics;

namespace Veltrane;

/// <summary>Buys a business: its first unit, with which production begins.</summary>
public class BuyGeneratorAction(ICurrencyManager currencyManager, ITimerService timerService) : PooledEvent, IAction
{
    protected readonly ICurrencyManager currencyManager = currencyManager;
    protected readonly ITimerService timerService = timerService;

    public override Type[] dispatchAs => DispatchAs<BuyGeneratorAction>.Own;

    public IGenerator generator { get; private set; } = null!;

    public void Load(IGenerator generator) => this.generator = generator;

    public void Do()
    {
        // Paid first, while costToBuy still reflects the state before the purchase.
        PayForGenerator();
        generator.generatorSavedData.BuyGenerator(generator.generatorUnitTargetSequence);
        UnlockGenerator();
        UpdateGeneratorState();
        string id = generator.generatorData.id;
        AnalyticsMediator.Report(platform => platform.OnBusinessOpen(id));
    }

    public override void OnReturnToPool() => generator = null!;

    protected void PayForGenerator() => currencyManager.RemoveCurrencyAmount(
        generator.generatorBalanceData.buyCurrencyId, generator.costToBuy, "buy_generator");

    protected virtual void UnlockGenerator()
    {
        if (!generator.generatorSavedData.isUnlocked) generator.generatorSavedData.Unlock();
    }

    protected void UpdateGeneratorState()
    {
        // Comes after the purchase and the unlock, so that production does not begin with values
        // cached before them.
        generator.RefreshCache();
        generator.generatorSavedData.BeginProduction(timerService.now);
        generator.ChangeState(GeneratorStateType.Produce);
    }
}

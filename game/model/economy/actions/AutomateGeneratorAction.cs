/*
 * Takes the price of automation, marks the business as automated in its save and switches its
 * state. Load must set the generator before Do runs.
 */
using Core.Analytics;

namespace Veltrane;

/// <summary>Makes a business collect on its own from now on.</summary>
public class AutomateGeneratorAction(ICurrencyManager currencyManager) : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<AutomateGeneratorAction>.Own;

    public IGenerator generator { get; private set; } = null!;

    public void Load(IGenerator generator) => this.generator = generator;

    public void Do()
    {
        currencyManager.RemoveCurrencyAmount(
            generator.generatorBalanceData.automateCurrencyId, generator.costToAutomate, "automate_generator");
        // Recorded before the state changes, so that the new state already finds the business
        // automated.
        generator.generatorSavedData.Automate();
        generator.ChangeState(GeneratorStateType.AutoCollect);
        // Copied so that the report holds only the id and not this pooled action.
        string id = generator.generatorData.id;
        AnalyticsMediator.Report(platform => platform.OnBusinessAutomated(id));
        HostedAnalytics.SetUserProperty("MainGameAutomated", "True");
    }

    public override void OnReturnToPool() => generator = null!;
}

using System.Numerics;
using Core;
using Core.Analytics;
using Veltrane;

namespace Features.NudgeFeature;

/// <summary>For a player far from a sum. One who is short of pearls gets some, once; from then on, the rest of the sum itself.</summary>
public class CollectCurrencyStuckNudgeHandler : NudgeGoalHandler
{
    private const string HardCurrencyId = "shrd_currency_hard";

    [Authored(Optional = true)]
    private double _maxHardCurrencyPayout = 50;

    // The hint points at a nap, and the market has none before a shop runs by itself.
    protected override bool IsStuck =>
        Goal is CollectCurrencyGoal { canClaim: false, normalizedProgress: not 1 } && Services.Resolve<EntityStats>().HasAutomated;

    protected override void OnTriggered()
    {
        if (!IsStuck) return;
        MainSaveData save = PlayerSaveState.Instance.Root.MainSave;
        double missing = _maxHardCurrencyPayout - Services.Resolve<ICurrencyManager>().GetCurrency(HardCurrencyId)!.Get();
        if (missing > 0 && save.StuckGoalCurrencyUsed)
        {
            var wanted = (CollectCurrencyGoalData)Goal!.goalData;
            Grant(wanted.currencyId, wanted.amount - Goal.goalSequenceSavedData.Progression);
            return;
        }
        if (missing > 0)
        {
            Grant(HardCurrencyId, missing);
            save.StuckGoalCurrencyUsed = true;
        }
        PlayHint();
    }

    private void Grant(string currencyId, double amount)
    {
        string id = NudgeId;
        Services.Resolve<ICurrencyManager>().AddCurrencyAmount(currencyId, amount, "Collect Currency Stuck Nudge", Vector2.Zero, SprayVisuals.Enabled, 0);
        AnalyticsMediator.Report(platform => platform.OnStuckNudgePayout(id, currencyId, amount));
    }
}

/*
 * Pays the reward of a goal, reports the claim and then closes the goal in its slot. Load must set
 * the goal and the stage before Do, which first decides how the reward is to be shown and then
 * pays it through the base class. Listeners can read the source, the simple flag and the results
 * from the action until it returns to the pool.
 */
using System.Numerics;
using Core.Analytics;
using UI;

namespace Veltrane;

/// <summary>Pays a goal's reward and moves its slot on to the next goal.</summary>
public class ClaimGoalAction(IRewardManager rewardManager, ICurrencyManager currencyManager, IActionManager actionManager)
    : GrantRewardAction(rewardManager, currencyManager, actionManager)
{
    public override Type[] dispatchAs => DispatchAs<ClaimGoalAction>.Own;

    public IGoal goal { get; private set; } = null!;
    public IStage stage { get; private set; } = null!;

    /// <summary>The goal's slot.</summary>
    public int index => goal.goalSequenceSavedData.SlotIndex;

    /// <summary>Whether the reward is one amount of a plain currency, which the screen sprays itself; any other is revealed as a crate.</summary>
    public bool IsSimpleCurrencyReward { get; private set; }

    public string CurrencySource { get; private set; } = "";

    public void Load(IGoal goal, IStage stage)
    {
        this.goal = goal;
        this.stage = stage;
    }

    public override void Do()
    {
        GoalSequenceSavedData slot = goal.goalSequenceSavedData;
        string rewardId = goal.goalData.rewardId;
        CurrencySource = $"goal_{slot.SlotIndex}";
        int seed = Chance.Range(0, int.MaxValue);
        // A currency reward that may not be claimed now throws here, before anything is paid or
        // the slot is changed.
        IsSimpleCurrencyReward = IsSimple(rewardManager.GetReward(rewardId), seed);
        GrantRewards(
            [rewardId], new Random(seed).Next(), CurrencySource, Vector2.Zero,
            IsSimpleCurrencyReward ? SprayVisuals.ManuallyCalled : SprayVisuals.Disabled, ParticleCount.RelativeToBalance, null);

        string id = goal.goalData.id;
        // Worked out before slot.Claim changes the slot, as the earn time belongs to the goal
        // being claimed.
        double timeToCollect = TimerUtil.Now - slot.EarnTime;
        AnalyticsMediator.Report(platform => platform.OnGoalCollected(id, timeToCollect));
        slot.ClaimedGoals.Add(id);
        slot.Claim();
        goal.Claim();
    }

    public override void OnReturnToPool()
    {
        // Clears the results and the seed of the base class, which a reused action would otherwise
        // still show.
        base.OnReturnToPool();
        goal = null!;
        stage = null!;
        IsSimpleCurrencyReward = false;
        CurrencySource = "";
    }

    private bool IsSimple(IReward? reward, int seed) => reward is CurrencyReward
        && CalculateReward(reward, new Random(seed), null) is [var amount]
        && currencyManager.GetCurrency(amount.currencyId)?.currencyData.CurrencyType
            is CurrencyType.Currency or CurrencyType.EventCurrency;
}

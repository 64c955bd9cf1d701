/*
 * Turns a task's row into the goal data that the game's model can count with. RuntimeGoalContainer
 * picks the class by the row's action and creates the goal from it. The row's ID becomes the
 * goal's id, by which GamePassGoalsMediator finds the task when a goal reports progress, so it
 * must stay unchanged here.
 */
using System.Globalization;
using Core;
using Veltrane;

namespace Features.GamePass;

// A task's row as the data of each kind of goal. None pays a reward of its own, and none grows with the days.

internal sealed class CollectCardGoalDataGamePass(TaskModel row) : CollectUpgradeableCurrencyGoalData(row.ID, "", "", any: true, row.Target());

internal sealed class CollectFromRepeaterGoalDataGamePass(TaskModel row) : CollectFromRepeaterGoalData(row.ID, "", row.Target());

internal sealed class CompleteGoalsGoalDataGamePass(TaskModel row) : CompleteGoalsTypeGoalData(row.ID, "", row.Target());

internal sealed class CompleteMilestonesGoalDataGamePass(TaskModel row) : CompleteMilestonesTypeGoalData(row.ID, "", row.Target());

internal sealed class MakeTradeGoalDataGamePass(TaskModel row) : MakeTradeGoalData(row.ID, "", row.Target());

internal sealed class BuyTimedCurrencyGoalDataGamePass(TaskModel row) : BuyTimedCurrencyGoalData(row.ID, "", row.Target());

/// <summary>
/// Built on the pass's own spending data, whose goal only stops listening when it is deactivated
/// and so keeps its currency.
/// </summary>
internal sealed class SpendSoftCurrencyGoalDataGamePass(TaskModel row, EntityStats stats)
    : SpendCurrencyGoalGamePassData(row.ID, stats.SoftCurrencyId!, row.Target());

internal sealed class UpgradeBusinessTypeGoalDataGamePass(TaskModel row) : UpgradeCurrencyTypeGoalData(row.ID, "", CurrencyType.CardBusiness, row.Target());

internal sealed class UpgradeCharacterTypeGoalDataGamePass(TaskModel row) : UpgradeCurrencyTypeGoalData(row.ID, "", CurrencyType.CardCharacter, row.Target());

internal sealed class UseTimeSkipGoalDataGamePass(TaskModel row) : UseTimeSkipGoalData(row.ID, "", row.Target());

internal sealed class WatchRewardAdsGoalDataGamePass(TaskModel row) : WatchRewardAdsGoalData(row.ID, "", row.Target());

internal sealed class OpenFreeCrateTypeGoalDataGamePass : CollectRewardTypeGoalData
{
    /// <summary>
    /// The reward id is read once, when the goal is made, and is empty if the store has no timed
    /// reward then.
    /// </summary>
    public OpenFreeCrateTypeGoalDataGamePass(TaskModel row, EntityStats stats)
        : base(row.ID, "", stats.StoreCoolerTimedReward?.timedRewardData.rewardId ?? "", row.Target()) =>
        Debug.Log($"[GamePass] OpenFreeCrate goal created with id: {id}, amount: {amount}, targetRewardId: {targetRewardId}");
}

file static class TaskModelExtensions
{
    /// <summary>
    /// Value1 must be a whole number: "25" gives 25, while "2.5" or an empty text throws. The
    /// mediator logs that, and the task is left without a goal.
    /// </summary>
    public static int Target(this TaskModel row) => int.Parse(row.Value1, CultureInfo.InvariantCulture);
}

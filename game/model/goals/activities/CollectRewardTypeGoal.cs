/*
 * Counts grants of the reward that SetTargetReward binds. The binding must come before Activate,
 * because the goal subscribes with whatever _targetReward holds at that moment, and setting it
 * later doesn't move a subscription already made.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts how often one reward is granted; without a reward every grant counts.</summary>
public class CollectRewardTypeGoal(
    CollectRewardTypeGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : EagerGoal<CollectRewardTypeGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new CollectRewardTypeGoalExtendedData())
{
    private IReward? _targetReward;

    public IReward? targetReward => _targetReward;

    /// <summary>Binds the goal to the reward of its record, before it is activated.</summary>
    public void SetTargetReward(IReward? targetReward)
    {
        if (targetReward is null) Report("Reward passed to CollectRewardTypeGoal must be valid");
        _targetReward = targetReward;
    }

    public override void Activate()
    {
        // Checked again here, since SetTargetReward may not have been called at all.
        if (_targetReward is null)
            Report("CollectRewardTypeGoal must have a valid Reward set via CollectRewardTypeGoal.SetTargetReward");
        base.Activate();
    }

    protected override void SubscribeEventListener() => Listen<RewardGrantedEvent>(OnGrantReward, _targetReward);

    protected void OnGrantReward(RewardGrantedEvent rewardGrantedEvent) => IncreaseProgress(1);
}

/// <summary>
/// Overrides both texts because the inherited ones cast the goal to CollectCurrencyGoal, which
/// CollectRewardTypeGoal isn't.
/// </summary>
public class CollectRewardTypeGoalExtendedData : CollectCurrencyGoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_collect_reward_type_title");

    /// <summary>
    /// The goal's own id is the phrase key, so each goal of this type needs a phrase under its id.
    /// </summary>
    public override string GoalWording => Translator.Phrase(Goal.goalData.id);
}

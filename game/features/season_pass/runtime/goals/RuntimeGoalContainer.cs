/*
 * Reads a task's row, builds the matching goal data and creates the goal on the given record, so
 * that counting goes on from the saved progress. GamePassGoalsMediator makes one for each task it
 * adds, calls BindTargets if the goal counts in the current content, and switches the goal on and
 * off from then on.
 */
using Core;
using Veltrane;

namespace Features.GamePass;

/// <summary>Makes and holds the goal that a task's row asks for.</summary>
public sealed class RuntimeGoalContainer : IDisposable
{
    private readonly DependencyContainer _container;

    public RuntimeGoalContainer(ITaskState task, GoalSequenceSavedData record, IGamePassFacade facade, DependencyContainer container)
    {
        // Assigned first, because GoalDataOf reads Stats, which resolves from it.
        _container = container;
        TaskId = task.TaskId;
        var row = facade.GamePassRunner.GetTaskData<TaskModel>(task);
        GoalData = GoalDataOf(row);
        // Any other text, a misspelt one included, counts in the main game only.
        ContentType = row.ContentMode switch
        {
            "Both" => GamePassGoalsMediator.GoalContentType.Both,
            "TimeLimitedEvent" => GamePassGoalsMediator.GoalContentType.EventOnly,
            _ => GamePassGoalsMediator.GoalContentType.MainGameOnly,
        };
        Goal = GoalData?.CreateGoal(record, container.Resolve<IDifficultyManager>(), container.Resolve<IActionManager>());
    }

    public string TaskId { get; }

    /// <summary>
    /// In an event, EventOnly counts and MainGameOnly doesn't; in the main game it is the other way
    /// round. Both counts in either.
    /// </summary>
    public GamePassGoalsMediator.GoalContentType ContentType { get; }

    /// <summary>Null, like the goal, for an action that the game doesn't know: such a task never progresses.</summary>
    public IGoalData? GoalData { get; }

    /// <summary>
    /// Null after Dispose as well, so callers have to check it at each use.
    /// </summary>
    public IGoal? Goal { get; private set; }

    /// <summary>Whether the goal counts in the content that is played.</summary>
    public bool CountsHere => ContentType == GamePassGoalsMediator.GoalContentType.Both
        || Stats.IsInEvent == (ContentType == GamePassGoalsMediator.GoalContentType.EventOnly);

    private EntityStats Stats => _container.Resolve<EntityStats>();

    /// <summary>Shows the goal what it is about.</summary>
    public void BindTargets()
    {
        // The first kind that matches wins. BindTargets needs a current stage for generator goals,
        // which the mediator makes sure of before it adds any.
        if (Goal is CollectRewardTypeGoal rewardGoal)
            rewardGoal.SetTargetReward(_container.Resolve<IRewardManager>().GetReward(rewardGoal.collectRewardTypeGoalData.targetRewardId));
        else if (Goal is ICurrencyGoal currencyGoal)
            currencyGoal.SetCurrencies(_container.Resolve<ICurrencyManager>().GetAllCurrencies());
        else if (Goal is IGeneratorGoal generatorGoal)
            generatorGoal.SetGenerators(PexilLoader.Instance.CurrentStage!.generators);
    }

    /// <summary>
    /// Deactivates before letting go, or the goal could go on listening to the game's events.
    /// </summary>
    public void Dispose()
    {
        Goal?.Deactivate();
        Goal = null;
    }

    /// <summary>
    /// The names must match the template exactly, upper and lower case included. A new action needs
    /// a case here and a data class; until then its goal is null and the mediator skips the task.
    /// </summary>
    private IGoalData? GoalDataOf(TaskModel row) => row.Action switch
    {
        "CollectCards" => new CollectCardGoalDataGamePass(row),
        "CollectFromRepeaters" => new CollectFromRepeaterGoalDataGamePass(row),
        "CompleteGoals" => new CompleteGoalsGoalDataGamePass(row),
        "CompleteMilestones" => new CompleteMilestonesGoalDataGamePass(row),
        "DoTrades" => new MakeTradeGoalDataGamePass(row),
        "OpenCrate" => new OpenFreeCrateTypeGoalDataGamePass(row, Stats),
        "PurchaseCardsFromStore" => new BuyTimedCurrencyGoalDataGamePass(row),
        "SpendSoftCurrency" => new SpendSoftCurrencyGoalDataGamePass(row, Stats),
        "UpgradeBusinesses" => new UpgradeBusinessTypeGoalDataGamePass(row),
        "UpgradeCharacters" => new UpgradeCharacterTypeGoalDataGamePass(row),
        "UseTimeSkip" => new UseTimeSkipGoalDataGamePass(row),
        "WatchRewardAds" => new WatchRewardAdsGoalDataGamePass(row),
        _ => null,
    };
}

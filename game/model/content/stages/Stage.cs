using Core.Analytics;

namespace Veltrane;

public class Stage : IStage
{
    private readonly IStageData _stageData;
    private readonly StageSavedData _stageSavedData;
    private readonly ITimedCurrencySet[] _timedCurrencySets;
    private readonly IActionManager _actionManager;
    private readonly ICurrencyManager _currencyManager;
    private readonly IRewardManager _rewardManager;
    private readonly StageNotifications _notifications;
    private readonly Subscriptions _subscriptions = new();
    // Claimed, and not yet replaced by their successors.
    private readonly List<IGoal> _claimedGoals = [];
    private IGenerator[] _generators;
    private IGoal[][] _goals;
    private IGoal?[] _activeGoals;

    public Stage(StageParameters parameters)
    {
        _stageData = parameters.stageData;
        _stageSavedData = parameters.stageSavedData;
        _generators = parameters.generators;
        _goals = parameters.goals;
        _timedCurrencySets = parameters.timedCurrencySets;
        _actionManager = parameters.actionManager;
        _currencyManager = parameters.currencyManager;
        _rewardManager = parameters.rewardManager;
        _activeGoals = new IGoal?[_goals.Length];
        _notifications = new StageNotifications(this);
        foreach ((IGoal[] goals, GoalSequenceSavedData? slot) in _goals.Zip(_stageSavedData.goalSequenceSavedData))
            if (slot?.ClaimedGoals.Count < slot?.GoalIndex) RecallClaimedGoals(goals, slot);
    }

    public IGenerator[] generators => _generators;

    public IGoal?[] activeGoals => _activeGoals;

    public ITimedCurrencySet[] timedCurrencySets => _timedCurrencySets;

    public IStageData stageData => _stageData;

    public StageSavedData stageSavedData => _stageSavedData;

    public StageVisualData? VisualData => (_stageData as StageData)?.VisualData;

    public IModifiableData modifiableData => (IModifiableData)_stageData;

    private string Id => _stageData.id;

    /// <summary>A later version may ask for more goals than the one in which the day was done.</summary>
    public bool CanAscend() =>
        _stageSavedData.AscensionReadyTime > 0 || _stageSavedData.GetNumberOfClaimedGoals() >= _stageData.numberOfGoalsRequired;

    public void Begin()
    {
        bool isNew = !_stageSavedData.hasStarted;
        if (isNew)
        {
            NewStageAction action = _actionManager.GetAction<NewStageAction>();
            action.Load(this);
            _actionManager.QueueAction(action, this);
        }

        foreach (IGenerator generator in _generators)
            generator.Begin();
        _subscriptions.Add<CreateGoalAction>(_actionManager, OnGoalCreated);
        _subscriptions.Add<ClaimGoalAction>(_actionManager, OnGoalClaimed);
        _subscriptions.Add<GoalProgressedEvent>(_actionManager, OnGoalUpdated);
        _subscriptions.Add<CurrencyChangedEvent>(_actionManager, OnCurrencyChanged);
        _notifications.Listen();
        _activeGoals = new IGoal?[_goals.Length];
        for (int slot = 0; slot < _goals.Length; slot++)
            ActivateGoal(slot);
        foreach (ITimedCurrencySet shelf in _timedCurrencySets)
            shelf.Load();

        StageBeganEvent began = _actionManager.GetEvent<StageBeganEvent>();
        began.stage = this;
        began.wasNew = isNew;
        _actionManager.QueueEvent(began, this);
        Debug.SetAttribute("CurrentStage", Id);
    }

    public void End()
    {
        _subscriptions.Clear();
        _notifications.Unlisten();
        foreach (IGenerator generator in _generators)
            generator.End();
        _generators = [];
        foreach (IGoal? goal in _activeGoals)
            goal?.Deactivate();
        _activeGoals = [];
        _claimedGoals.Clear();
        foreach (ITimedCurrencySet shelf in _timedCurrencySets)
            shelf.Unload();
        _goals = [];
    }

    public void ClaimGoal(IGoal goal)
    {
        // The goals of a slot share its progress: one that was claimed seems ready again as soon as its successor is.
        if (!_activeGoals.Contains(goal) || !goal.canClaim || _claimedGoals.Contains(goal))
            return;
        _claimedGoals.Add(goal);
        ClaimGoalAction action = _actionManager.GetAction<ClaimGoalAction>();
        action.Load(goal, this);
        _actionManager.QueueAction(action, goal);
        // Within a delivery the claim has to wait its turn, and until then the slot hasn't moved on.
        if (_actionManager.isActionQueueEmpty) ReplaceClaimedGoals();
        else _actionManager.onActionQueueEmpty += ReplaceClaimedGoals;
    }

    public void ClaimReadyGoals()
    {
        // Each once: one whose claim fails stays in its slot.
        HashSet<IGoal> claimed = [];
        while (Array.Find(_activeGoals, goal => goal is { canClaim: true } && !claimed.Contains(goal)) is { } ready)
        {
            claimed.Add(ready);
            ClaimGoal(ready);
        }
    }

    public IGenerator? GetGenerator(string id, bool suppressNotFound = false)
    {
        IGenerator? found = Array.Find(_generators, generator => generator.generatorData.id == id);
        if (found is null && !suppressNotFound)
            _actionManager.SendException(this, new GeneratorNotFoundException($"Generator id: {id} not found in Stage id: {Id}"));
        return found;
    }

    public double GetCurrencyEarned(string currencyId) => _stageSavedData.CurrenciesEarned.GetValueOrDefault(currencyId);

    public IGoal? GetGoal(string id)
    {
        IGoal? found = Array.Find(_activeGoals, goal => goal?.goalData.id == id);
        if (found is null)
            _actionManager.SendException(this, new GoalNotFoundException($"Goal id: {id} not found in Stage id: {Id}"));
        return found;
    }

    protected void OnGoalCreated(CreateGoalAction createGoalAction)
    {
    }

    protected void OnGoalClaimed(ClaimGoalAction claimGoalAction)
    {
    }

    /// <summary>Notes, once for each goal on offer, that it can be claimed.</summary>
    protected void OnGoalUpdated(GoalProgressedEvent goalProgressedEvent)
    {
        IGoal goal = goalProgressedEvent.goal;
        GoalSequenceSavedData slot = goal.goalSequenceSavedData;
        // The season pass's tasks are goals too, but no stage has offered them.
        if (!goal.canClaim || Array.IndexOf(_activeGoals, goal) < 0)
            return;
        slot.Unclaimed = WorthOf(goal);
        if (slot.LoggedEarnEvent)
            return;
        slot.MarkEarned();
        (string id, double seconds) = (goal.goalData.id, slot.EarnTime - slot.OfferTime);
        AnalyticsMediator.Report(platform => platform.OnGoalEarned(id, seconds));
    }

    /// <summary>Puts the next goal of the slot on offer, or none when it has run out.</summary>
    protected void ActivateGoal(int slotIndex)
    {
        _activeGoals[slotIndex]?.Deactivate();
        _activeGoals[slotIndex] = null;
        GoalSequenceSavedData slot = _stageSavedData.goalSequenceSavedData.DefaultGet(slotIndex, () => new GoalSequenceSavedData(slotIndex))!;
        if (NextGoal(_goals[slotIndex], slot) is not { } goal)
            return;
        _activeGoals[slotIndex] = goal;
        slot.SetGoal(goal);
        Bind(goal);
        if (slot.DynamicTargetProgression > 0)
        {
            // The version that offered the goal may have asked for less. Progress stops at what is stored; what was reached stays reached.
            bool wasReached = slot.CanClaim;
            slot.SetTargetProgression(goal.targetProgression);
            goal.Activate();
            if (wasReached) slot.SetProgression(slot.DynamicTargetProgression);
            return;
        }

        CreateGoalAction action = _actionManager.GetAction<CreateGoalAction>();
        action.Load(goal);
        _actionManager.QueueAction(action, goal);
    }

    /// <summary>Older versions only counted them. Those that no longer stand before the goal on offer were moved to the end.</summary>
    private static void RecallClaimedGoals(IGoal[] goals, GoalSequenceSavedData slot)
    {
        int offered = Array.FindIndex(goals, goal => slot.Offers(goal.goalData));
        int before = offered >= 0 ? Math.Min(offered, slot.GoalIndex) : slot.GoalIndex;
        slot.ClaimedGoals = [.. goals.Take(before).Concat(goals.TakeLast(slot.GoalIndex - before)).Select(goal => goal.goalData.id)];
    }

    /// <summary>An update may have moved the goals of a slot: the one on offer keeps its turn and its progress, and none is lost or comes twice.</summary>
    private static IGoal? NextGoal(IGoal[] goals, GoalSequenceSavedData slot)
    {
        if (Array.Find(goals, goal => slot.Offers(goal.goalData)) is { } offered)
            return offered;
        List<string> claimed = [.. slot.ClaimedGoals];
        return Array.Find(goals, goal => !claimed.Remove(goal.goalData.id));
    }

    /// <summary>Leaves out cards, which are worth nothing once their event is over.</summary>
    private CurrencyAmount? WorthOf(IGoal goal) =>
        goal.goalData.rewardId is { Length: > 0 } id && _rewardManager.GetReward(id) is { } reward && reward.CanClaim()
            ? Array.Find(reward.CalculateRewards(0, null), amount => _currencyManager.GetCurrency(amount.currencyId) is not IUpgradeableCurrency)
            : null;

    private void ReplaceClaimedGoals()
    {
        _actionManager.onActionQueueEmpty -= ReplaceClaimedGoals;
        IGoal[] claimed = [.. _claimedGoals];
        _claimedGoals.Clear();
        foreach (IGoal goal in claimed)
            ActivateGoal(goal.goalSequenceSavedData.SlotIndex);
        // Once a day: neither further claims nor failed ones announce it again. A day that asks for no goals could always end.
        if (_stageData.numberOfGoalsRequired > 0 && CanAscend() && _stageSavedData.AscensionReadyTime == 0)
            AnnounceAscension();
    }

    private void Bind(IGoal goal)
    {
        if (goal is ICurrencyGoal currencyGoal)
            currencyGoal.SetCurrencies(_currencyManager.GetAllCurrencies());
        if (goal is IGeneratorGoal generatorGoal)
            generatorGoal.SetGenerators(_generators);
        if (goal is CollectRewardTypeGoal rewardGoal)
            rewardGoal.SetTargetReward(_rewardManager.GetReward(rewardGoal.collectRewardTypeGoalData.targetRewardId));
    }

    private void AnnounceAscension()
    {
        AscensionAvailableEvent available = _actionManager.GetEvent<AscensionAvailableEvent>();
        available.stage = this;
        _actionManager.QueueEvent(available, this);
        _stageSavedData.MarkAscensionReady();
        double seconds = _stageSavedData.AscensionReadyTime - _stageSavedData.StageStartTime;
        AnalyticsMediator.Report(platform => platform.OnAscensionReady(Id, seconds));
    }

    private void OnCurrencyChanged(CurrencyChangedEvent currencyChangedEvent)
    {
        if (currencyChangedEvent.difference > 0)
            _stageSavedData.AddCurrencyEarned(currencyChangedEvent.currency.currencyData.id, currencyChangedEvent.difference);
    }
}

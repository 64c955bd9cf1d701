/*
 * Plays an event stage by stage and turns currency gains into progress on one milestone at a time.
 * BeginStage and EndStage bound the time in which stage and currency events are heard. Each gain
 * goes through ApplyActiveMilestoneProgress to the milestone, and CompleteWhenReached then decides
 * whether CompleteActiveMilestone runs. That method records and reports the completion and moves
 * on to the milestone at the saved milestoneIndex, so the player's place in the event is kept in
 * the save and _activeMilestone follows it.
 */
using Core;
using Core.Analytics;

namespace Veltrane;

public class EventContent : Content, IEventContent
{
    private readonly IEventContentData _eventContentData;
    private readonly EventContentSavedData _eventContentSavedData;
    private readonly EventContentInfo? _eventContentInfo;
    private readonly IMilestone[] _milestones;
    /// <summary>
    /// Holds the listeners of one stage. The one for ClearContentAction is separate: Load adds it
    /// and its own handler removes it.
    /// </summary>
    private readonly Subscriptions _subscriptions = new();
    private readonly IEventContentManager _eventContentManager;
    /// <summary>
    /// Survives EndStage, so the next stage goes on with it unless the saved index points to
    /// another milestone.
    /// </summary>
    private IMilestone? _activeMilestone;

    public EventContent(EventContentParameters parameters) : base(parameters)
    {
        _eventContentData = parameters.eventContentData;
        _eventContentSavedData = parameters.eventContentSavedData;
        _eventContentInfo = parameters.contentInfo as EventContentInfo;
        _milestones = parameters.milestones;
        _eventContentManager = parameters.eventContentManager;
    }

    /// <summary>
    /// Also true for an event without milestones, since an index of 0 already meets a length of 0.
    /// </summary>
    public bool allMilestonesComplete => _eventContentSavedData.milestoneIndex >= _milestones.Length;

    public IEventContentData eventContentData => _eventContentData;

    public EventContentSavedData eventContentSavedData => _eventContentSavedData;

    public EventContentInfo? eventContentInfo => _eventContentInfo;

    public IMilestone[] milestones => _milestones;

    public IMilestone? activeMilestone => _activeMilestone;

    /// <summary>The collectors are left to the collector manager: two running sets would pay twice.</summary>
    public override void Load() => _actionManager.SubscribeEventListener<ClearContentAction>(OnContentCleared);

    public override void BeginStage(IStage stage)
    {
        // First, so as to hear of the stage that begins here.
        _subscriptions.Add<StageBeganEvent>(_actionManager, OnStageBegan);
        _subscriptions.Add<CurrencyChangedEvent>(_actionManager, OnCurrencyChanged);
        base.BeginStage(stage);
    }

    public override void EndStage()
    {
        // Cleared before the base class ends the stage, so that a currency change sent while it
        // ends no longer counts as earnings.
        _subscriptions.Clear();
        base.EndStage();
    }

    protected void OnContentCleared(ClearContentAction clearContentAction)
    {
        _actionManager.UnsubscribeEventListener<ClearContentAction>(OnContentCleared);
        _activeMilestone?.Deactivate();
        _activeMilestone = null;
    }

    protected void OnStageBegan(StageBeganEvent stageBeganEvent) => UpdateActiveMilestone(0);

    protected void OnCurrencyChanged(CurrencyChangedEvent currencyChangedEvent) =>
        ApplyActiveMilestoneProgress(currencyChangedEvent.currency.currencyData.id, currencyChangedEvent.difference);

    protected void ApplyActiveMilestoneProgress(string currencyId, double progress)
    {
        // Spending doesn't set a milestone back: a difference of -50 stops here, as does a gain in
        // another currency.
        if (_activeMilestone is not { } milestone || progress <= 0 || milestone.milestoneData.currencyId != currencyId)
            return;
        milestone.Progress(progress);
        CompleteWhenReached();
    }

    /// <summary>Records and reports the completion, and hands the surplus to the next milestone.</summary>
    protected void CompleteActiveMilestone()
    {
        // The completed flag ends the recursion. After the final milestone UpdateActiveMilestone
        // picks that same one again, and its progress still meets its target, so without this
        // check it would be completed over and over.
        if (_activeMilestone is not { milestoneSavedData: { completed: false } saved } milestone)
            return;
        // Fetched first because it throws when the event has no settings, and at this point
        // nothing has been recorded yet.
        IEventSettings settings = _eventContentManager.GetEventSettings(_eventContentData.id);
        // Read before the saved data records the completion, so that the event and the report
        // carry the index of the milestone just finished.
        int index = _eventContentSavedData.milestoneIndex;
        // Progress of 340 against a target of 100 leaves a surplus of 240.
        double surplus = saved.progress - milestone.targetProgression;
        _eventContentSavedData.CompleteMilestone(_eventContentData.milestoneDataIds.Length);
        settings.CompleteMilestone(milestone.milestoneData.id);

        MilestoneCompleteEvent complete = _actionManager.GetEvent<MilestoneCompleteEvent>();
        complete.milestone = milestone;
        complete.milestoneIndex = index;
        complete.extraProgress = surplus;
        _actionManager.QueueEvent(complete);
        saved.completed = true;

        DependencyContainer? services = PexilLoader.Instance.DependencyContainer;
        double earnings = services?.TryResolveNullable<EntityStats>()?.CalculateEarningsPerSecond() ?? 0;
        double now = TimerUtil.Now;
        // The server may have withdrawn the event while it is still being played.
        string eventId = services?.TryResolveNullable<IEventCalendar>()?.CurrentEventCalendarItem?.Id ?? "";
        AnalyticsMediator.Report(platform => platform.OnEventMilestoneComplete(eventId, index, surplus, earnings, now));
        saved.cashPerSecond = earnings;
        saved.completedTime = now;
        AnalyticsMediator.Report(platform => platform.OnMilestoneStart());
        UpdateActiveMilestone(surplus);
        // If the surplus alone brings the next milestone to its target, that one completes within
        // this same call, and so on down the line.
        CompleteWhenReached();
    }

    protected void UpdateActiveMilestone(double initialProgress)
    {
        if (allMilestonesComplete)
        {
            // Null when the event has no milestones. The milestone isn't activated again, so a
            // surplus left after the last one is dropped.
            _activeMilestone = _milestones.LastOrDefault();
            return;
        }

        IMilestone next = _milestones[_eventContentSavedData.milestoneIndex];
        // The milestone that is active already is not activated twice, so a new stage sends no
        // second progress event for it.
        if (next.milestoneData is null || next.milestoneData.id == _activeMilestone?.milestoneData.id)
            return;
        _activeMilestone?.Deactivate();
        _activeMilestone = next;
        next.Activate(initialProgress);
    }

    private void CompleteWhenReached()
    {
        if (_activeMilestone is { } milestone && milestone.milestoneSavedData.progress >= milestone.targetProgression)
            CompleteActiveMilestone();
    }
}

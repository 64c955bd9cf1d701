/*
 * Keeps an event's rewards, from the completion of its milestones to the payout. Once loaded, it
 * waits for LoadContentAction: in the event's own content the rewards become claimable and the
 * event currencies are tracked, while in the claiming content the prizes are attached to their
 * targets. Completion times and currency amounts go to the saved data, because they are needed
 * after the event's content has been left. ClaimRewards checks the conditions and queues a
 * ClaimEventRewardsAction, which calls back for GetRewards and GetCurrencyRewardAmount when it
 * runs.
 */
using Core.Services.EventLeaderboards;

namespace Veltrane;

public class EventSettings(EventSettingsParameters parameters) : IEventSettings
{
    private readonly IEventSettingsData _eventSettingsData = parameters.eventSettingsData;
    private readonly EventSettingsSavedData _eventSettingsSavedData = parameters.eventSettingsSavedData;
    private readonly IEventManager _eventManager = parameters.eventManager;
    private readonly ICurrencyManager _currencyManager = parameters.currencyManager;
    private readonly ITimerService _timerService = parameters.timerService;
    private readonly SharedContentExtendedData _prizes = parameters.prizes;
    /// <summary>
    /// Filled by LoadMilestoneRewardCurrencies, which serves the claiming content. Before that
    /// GetMilestoneRewardPair throws.
    /// </summary>
    private readonly Dictionary<string, MilestoneRewardTarget> _milestoneRewardPairLookup = [];
    /// <summary>
    /// Filled by SetLeaderboardRewards. A null value means that the currency manager returned no
    /// such currency, while an id that was never entered throws on lookup.
    /// </summary>
    private readonly Dictionary<string, ICurrency?> _leaderboardRewardCurrencies = [];
    /// <summary>
    /// The content as of the last Load. CanClaimRewards and ClaimRewards go by the id that their
    /// caller passes in.
    /// </summary>
    private string? _currentContentId;

    public IEventSettingsData eventSettingsData => _eventSettingsData;

    public IEventSettingsSavedData eventSettingsSavedData => _eventSettingsSavedData;

    private bool IsWhereRewardsAreClaimed => _currentContentId == _eventSettingsData.claimInContentId;

    public void Load(string? currentContentId)
    {
        _currentContentId = currentContentId;
        RecordAllMilestones();
        // It is loaded again with each content.
        _eventManager.UnsubscribeEventListener<LoadContentAction>(OnLoadContent);
        _eventManager.SubscribeEventListener<LoadContentAction>(OnLoadContent);
    }

    public void Clear()
    {
    }

    public bool CanCompleteMilestone(string milestoneId) =>
        Array.Exists(_eventSettingsData.milestoneRewardTargets, target => target.milestoneId == milestoneId);

    /// <summary>After an absence all of it completes in one moment. What was foretold for a time before that then holds.</summary>
    public void CompleteMilestone(string milestoneId) =>
        SetMilestoneCompletionTime(milestoneId, Math.Min(_timerService.timestampInMilliseconds, ForetoldTime(milestoneId)));

    public void SetMilestoneCompletionTime(string milestoneId, long timestampInMilliseconds)
    {
        // A milestone counts as known when it has a reward target. For any other the saved times
        // stay as they are, and the event manager is told.
        if (CanCompleteMilestone(milestoneId))
            _eventSettingsSavedData.CompleteMilestone(milestoneId, timestampInMilliseconds);
        else
            _eventManager.SendException(this, new MilestoneNotFoundException("Could not find Milestone " + milestoneId));
    }

    public MilestoneRewardTarget GetMilestoneRewardPair(string milestoneId) =>
        _milestoneRewardPairLookup.GetValueOrDefault(milestoneId)
        ?? throw new InvalidOperationException($"Could not find {milestoneId} reward pair");

    /// <summary>
    /// Rewards are matched to targets by position, not by id, so both must be in the same order.
    /// Pairing stops at the shorter list: with 5 targets and 3 rewards, the last 2 targets keep
    /// what they had.
    /// </summary>
    public void SetMilestoneRewards(MilestoneReward[] milestoneRewards)
    {
        // The server may know more milestones than this version of the game.
        foreach ((MilestoneRewardTarget target, MilestoneReward reward) in _eventSettingsData.milestoneRewardTargets.Zip(milestoneRewards))
            target.SetMilestoneReward(reward);
        RecordAllMilestones();
        // The targets may have been given their currencies already, from the former rewards, so in
        // the claiming content these are built anew.
        if (IsWhereRewardsAreClaimed)
            LoadMilestoneRewardCurrencies();
    }

    /// <summary>
    /// The rewards must be unclaimed, the event's content must have been loaded once to make them
    /// claimable, and the player must be in the claiming content. The end itself is included: an
    /// event that ends at 5000 can be claimed at 5000.
    /// </summary>
    public bool CanClaimRewards(string? contentId, long eventEndTimestampInMilliseconds) =>
        !_eventSettingsSavedData.rewardsClaimed
        && _eventSettingsSavedData.areRewardsClaimable
        && contentId == _eventSettingsData.claimInContentId
        && _timerService.timestampInMilliseconds >= eventEndTimestampInMilliseconds;

    public void ClaimRewards(string? contentId, long eventEndTimestampInMilliseconds)
    {
        if (!CanClaimRewards(contentId, eventEndTimestampInMilliseconds))
        {
            _eventManager.SendException(this, new InvalidRewardClaimException(
                $"Could not claim {GetRewards(eventEndTimestampInMilliseconds).Length} rewards while in Content {contentId}"));
            return;
        }

        // The action is pooled, so Load has to fill it before it is queued. Nothing is paid until
        // it runs.
        ClaimEventRewardsAction action = _eventManager.GetEvent<ClaimEventRewardsAction>();
        action.Load(this, eventEndTimestampInMilliseconds);
        _eventManager.QueueEvent(action);
    }

    /// <summary>A milestone that was withdrawn since must not cost the player the rewards of the others.</summary>
    public CurrencyAmount[] GetRewards(long eventEndTimestampInMilliseconds) =>
    [
        .. (_eventSettingsSavedData.milestoneCompletionInfo ?? []).OfType<MilestoneCompletionInfo>()
            .Where(info => info.completionTime <= eventEndTimestampInMilliseconds && CanCompleteMilestone(info.milestoneId ?? ""))
            .Select(info => _prizes.WorthHaving(_eventSettingsData.GetMappedCurrencyReward(info.milestoneId!))),
    ];

    public void SetLeaderboardRewards(EventLeaderboardReward[]? leaderboardRewards)
    {
        // Null is stored as an empty array, so that the loop below and later readers can go
        // through the tiers without a check.
        _eventSettingsData.eventLeaderboardRewards = leaderboardRewards ?? [];
        _leaderboardRewardCurrencies.Clear();
        // Tiers often share a currency, and Distinct looks each one up once.
        foreach (string id in GetLeaderboardRewards().SelectMany(tier => tier.rewards).Select(reward => reward.currencyId).Distinct())
            _leaderboardRewardCurrencies[id] = _currencyManager.GetCurrency(id);
    }

    public EventLeaderboardReward[] GetLeaderboardRewards() => _eventSettingsData.eventLeaderboardRewards;

    public ICurrency? GetLeaderboardRewardCurrency(string currencyId) => _leaderboardRewardCurrencies[currencyId];

    public void UpdateEventLeaderboardRewards(EventLeaderboardReward[] rewards) => _eventSettingsData.eventLeaderboardRewards = rewards;

    public void UnlockRewards()
    {
        if (!IsWhereRewardsAreClaimed)
            return;
        // A currency that the manager doesn't return is passed over, so the others are still
        // unlocked.
        foreach (MilestoneRewardTarget target in _eventSettingsData.milestoneRewardTargets)
            _currencyManager.GetCurrency(target.currencyid, true)?.Unlock();
    }

    /// <summary>
    /// What lies unclaimed on the current stage counts as well: 300 recorded and 50 unclaimed make
    /// 350. Without a current stage the recorded amount stands alone.
    /// </summary>
    public double GetLeftoverAmount(string eventCurrencyId) =>
        _eventSettingsSavedData.GetEventCurrencyAmount(eventCurrencyId)
        + (PlayerSaveState.Instance.Root.EventSave.CurrentStage?.GetUnclaimed(eventCurrencyId) ?? 0);

    public double GetCurrencyRewardAmount(string rewardCurrencyId)
    {
        EventCurrencyRewardPair pair = _eventSettingsData.GetCurrencyRewardPair(rewardCurrencyId);
        double worth = GetLeftoverAmount(pair.eventCurrencyId) * pair.exchangeRate;
        // The cap comes before the rounding. A leftover of 1000 at a rate of 0.5 is worth 500, but
        // a maximum of 300 makes it 300. Math.Round takes halves to the even number, so 25 at the
        // same rate, worth 12.5, pays 12.
        return Math.Round(Math.Min(worth, pair.maxRewardAmount));
    }

    public void SetEventOffered() => _eventSettingsSavedData.SetOffered();

    /// <summary>
    /// CompleteMilestone takes the earlier of this time and the present. If a milestone was
    /// foretold for 5000 and the player returns at 9000, 5000 is recorded, and an event that ended
    /// at 6000 still pays for it. If it is reached at 4000, the clock wins. Without an entry the
    /// answer is ProjectedTime.Never.
    /// </summary>
    private long ForetoldTime(string milestoneId) =>
        _eventSettingsSavedData.milestoneCompletionInfo?.FirstOrDefault(info => info?.milestoneId == milestoneId)?.completionTime ?? ProjectedTime.Never;

    /// <summary>
    /// Gives an entry to targets that the save doesn't know yet, such as those added after it was
    /// made.
    /// </summary>
    private void RecordAllMilestones() =>
        _eventSettingsSavedData.AddMissingMilestones(_eventSettingsData.milestoneRewardTargets.Select(target => target.milestoneId));

    /// <summary>
    /// Contents other than these two are ignored. If both ids were the same, the claiming branch
    /// would win.
    /// </summary>
    private void OnLoadContent(LoadContentAction loadContentAction)
    {
        string loaded = loadContentAction.content.contentData.id;
        if (loaded == _eventSettingsData.claimInContentId)
        {
            LoadMilestoneRewardCurrencies();
        }
        else if (loaded == _eventSettingsData.eventContentId)
        {
            _eventSettingsSavedData.SetRewardsClaimable();
            SubscribeToEventCurrencies();
        }
    }

    private void LoadMilestoneRewardCurrencies()
    {
        _milestoneRewardPairLookup.Clear();
        foreach (MilestoneRewardTarget target in _eventSettingsData.milestoneRewardTargets)
        {
            // Targets outlive a single load, so the old currency reward is removed before the new
            // one is added.
            target.Clear();
            _milestoneRewardPairLookup[target.milestoneId] = target;
            // The prize goes through the same WorthHaving step as in GetRewards, so that the
            // target carries what a claim would pay.
            CurrencyAmount prize = _prizes.WorthHaving(new CurrencyAmount(target.currencyid, target.amount));
            target.AddCurrencyReward(_currencyManager.GetCurrency(prize.currencyId), prize.currencyAmount);
        }
    }

    private void SubscribeToEventCurrencies()
    {
        foreach (EventCurrencyRewardPair pair in _eventSettingsData.currencyRewards)
        {
            // Listens to this one currency only, and passes over a pair whose currency the manager
            // doesn't return.
            if (_currencyManager.GetCurrency(pair.eventCurrencyId) is { } currency)
                _eventManager.SubscribeEventListener<CurrencyChangedEvent>(OnCurrencyChanged, currency);
        }
    }

    /// <summary>
    /// Stores the new total and not the difference, so a missed or repeated event doesn't distort
    /// the amount.
    /// </summary>
    private void OnCurrencyChanged(CurrencyChangedEvent currencyChangedEvent) => _eventSettingsSavedData.SetEventCurrencyAmount(
        currencyChangedEvent.currency.currencyData.id, currencyChangedEvent.newValue);
}

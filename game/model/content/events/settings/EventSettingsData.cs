/*
 * Describes an event's rewards: which milestone pays what, how leftover event currency is
 * exchanged, and which content the claim is made in. EventSettings reads it and does the work. The
 * leaderboard tiers are the exception among these values, as they are set while the game runs.
 */
using System.Text.Json.Serialization;
using Core.Services.EventLeaderboards;

namespace Veltrane;

public class EventSettingsData : IEventSettingsData
{
    /// <summary>
    /// Left out of the JSON in both directions. EventSettings fills it through the interface
    /// property below, and until then there are no tiers.
    /// </summary>
    [JsonIgnore]
    public EventLeaderboardReward[] EventLeaderboardRewards = [];

    private string _id = null!;
    [GuidReference(typeof(IContentData))]
    private string _eventContentId = null!, _claimInContentId = null!;
    /// <summary>
    /// The constructor with parameters doesn't set this, so settings made that way exchange no
    /// currency.
    /// </summary>
    private EventCurrencyRewardPair[] _currencyRewards = [];
    private MilestoneRewardTarget[] _milestoneRewardTargets = [];
    private EventSettingsExtendedData _eventSettingsExtendedData = new();

    public EventSettingsData()
    {
    }

    public EventSettingsData(
        string id, string eventContentId, string claimInContentId, MilestoneRewardTarget[] milestoneRewardTargets)
    {
        _id = id;
        _eventContentId = eventContentId;
        _claimInContentId = claimInContentId;
        _milestoneRewardTargets = milestoneRewardTargets;
    }

    public string id => _id;

    /// <summary>
    /// False, unlike for milestones: the settings serve both the event's content and the one where
    /// its rewards are claimed.
    /// </summary>
    public bool isContentSpecific => false;

    public string eventContentId => _eventContentId;

    public string claimInContentId => _claimInContentId;

    public EventCurrencyRewardPair[] currencyRewards => _currencyRewards;

    public MilestoneRewardTarget[] milestoneRewardTargets => _milestoneRewardTargets;

    public EventSettingsExtendedData eventSettingsExtendedData => _eventSettingsExtendedData;

    EventLeaderboardReward[] IEventSettingsData.eventLeaderboardRewards
    {
        get => EventLeaderboardRewards;
        set => EventLeaderboardRewards = value;
    }

    /// <summary>
    /// Throws for a milestone without a target, so EventSettings.GetRewards filters with
    /// CanCompleteMilestone before it asks.
    /// </summary>
    public CurrencyAmount GetMappedCurrencyReward(string milestoneId)
    {
        MilestoneRewardTarget target = Array.Find(_milestoneRewardTargets, target => target.milestoneId == milestoneId)
            ?? throw new DataNotFoundException("Could not find mapped rewardId for milestone: " + milestoneId);
        return new CurrencyAmount(target.currencyid, target.amount);
    }

    public EventCurrencyRewardPair GetCurrencyRewardPair(string rewardCurrencyId) =>
        Array.Find(_currencyRewards, pair => pair.rewardCurrencyId == rewardCurrencyId)
        ?? throw new DataNotFoundException($"Could not find reward currency id {rewardCurrencyId} event reward");

    /// <summary>
    /// A new save starts with the ids of the present targets. EventSettings adds those that come
    /// later.
    /// </summary>
    public IEventSettingsSavedData CreateSavedData() =>
        new EventSettingsSavedData(Array.ConvertAll(_milestoneRewardTargets, target => target.milestoneId));
}

public class EventSettingsExtendedData;

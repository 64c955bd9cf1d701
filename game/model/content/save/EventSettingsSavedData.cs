namespace Veltrane;

/// <summary>What an event leaves to be claimed. It lives in the shared branch, so it outlasts the event's own save.</summary>
public class EventSettingsSavedData : IEventSettingsSavedData
{
    /// <summary>One entry for each reward target that there is or was.</summary>
    public MilestoneCompletionInfo?[]? _milestoneCompletionInfo;

    /// <summary>The event content has been loaded since the last reset.</summary>
    public bool _areRewardsClaimable;
    public Dictionary<string, double> _eventRewardCurrencyAmounts = [];
    public bool _offered;
    public bool _rewardsClaimed;

    /// <summary>For reading a stored record.</summary>
    public EventSettingsSavedData()
    {
    }

    public EventSettingsSavedData(string[]? milestoneIds)
    {
        if (milestoneIds == null)
        {
            Debug.LogWarning("[EventRewardMapSavedData] milestoneIds data array is null");
            return;
        }
        _milestoneCompletionInfo = [.. milestoneIds.Select(id => new MilestoneCompletionInfo(id))];
    }

    public MilestoneCompletionInfo?[]? milestoneCompletionInfo => _milestoneCompletionInfo;

    public bool areRewardsClaimable => _areRewardsClaimable;

    public bool offered => _offered;

    public bool rewardsClaimed
    {
        get => _rewardsClaimed;
        set => _rewardsClaimed = value;
    }

    /// <summary>Makes entries for milestones that came after this record was made.</summary>
    public void AddMissingMilestones(IEnumerable<string> milestoneIds)
    {
        MilestoneCompletionInfo?[] known = _milestoneCompletionInfo ?? [];
        _milestoneCompletionInfo = [.. known, .. milestoneIds.Except(known.Select(info => info?.milestoneId)).Select(id => new MilestoneCompletionInfo(id!))];
    }

    public void CompleteMilestone(string milestoneId, long completionTime)
    {
        var milestone = _milestoneCompletionInfo?.FirstOrDefault(info => info?.milestoneId == milestoneId);
        if (milestone != null) milestone.completionTime = completionTime;
    }

    public void SetRewardsClaimable() => _areRewardsClaimable = true;

    public void SetOffered() => _offered = true;

    public double GetEventCurrencyAmount(string currencyId) => _eventRewardCurrencyAmounts.GetValueOrDefault(currencyId);

    public void SetEventCurrencyAmount(string currencyId, double amount) => _eventRewardCurrencyAmounts[currencyId] = amount;

    public void Reset()
    {
        foreach (var milestone in _milestoneCompletionInfo ?? []) milestone?.Reset();
        _areRewardsClaimable = false;
        _eventRewardCurrencyAmounts.Clear();
        _offered = false;
        _rewardsClaimed = false;
    }
}

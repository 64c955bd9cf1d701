/*
 * Keeps the status of one tier and pays out its reward object. The progress handler moves the
 * status through SetStatus, which also reports the change, while a bound reward object's own
 * changes go straight to Store. Claim pays, marks the tier as claimed and asks for a critical save
 * mark, in that order.
 */
namespace Features.GamePass;

public class TrackRewardBase(int tier, int pointsRequired, int totalPointsRequired, RewardData data, TrackBase track) : ITrackReward
{
    private object? _data = data;
    private IRewardObject? _rewardObject;

    public int Tier { get; } = tier;

    /// <summary>
    /// TrackBase relies on this form to find a tier in a save, so changing it would break the match
    /// with saved ids.
    /// </summary>
    public string RewardId { get; } = $"{data.Reward}_{tier}_{track.TrackType}";

    public string OriginalRewardId { get; } = data.Reward;

    public int PointsRequired { get; } = pointsRequired;

    public int TotalPointsRequired { get; } = totalPointsRequired;

    public TrackRewardStatus Status { get; private set; } = TrackRewardStatus.Locked;

    public bool HasPaidInstead { get; private set; }

    public DatabaseIdObject.IdObject? oid { get; private set; }

    public void Claim()
    {
        // Asked before the payout, because having received the currency can change what the reward
        // object says it is worth.
        HasPaidInstead = _rewardObject is RewardObject { IsInstead: true };
        _rewardObject?.OnClaim();
        // Set after the payout, so that one that throws leaves the tier unclaimed.
        Status = TrackRewardStatus.Claimed;
        Running.MarkChanged(critical: true);
        // Reported once the status is Claimed: from then on the reward object gives the authored
        // amount unless something else was paid, even though the player now has the prize.
        Running.Analytics?.OnClaimReward(_rewardObject, Tier, track);
    }

    public IRewardObject? GetRewardObject() => _rewardObject;

    public ITrackRewardState GetState() => new TrackRewardState
    {
        RewardId = RewardId,
        OriginalRewardId = OriginalRewardId,
        Status = Status,
        PointsRequired = PointsRequired,
        TotalPointsRequired = TotalPointsRequired,
        RewardObject = _rewardObject,
        HasPaidInstead = HasPaidInstead,
        oid = oid,
    };

    public void SetState(ITrackRewardState rewardState)
    {
        // A state of another type still gives its status, but no id and no mark of a replaced
        // payment.
        var saved = rewardState as TrackRewardState;
        (oid, Status, HasPaidInstead) = (saved?.oid, rewardState.Status, saved is { HasPaidInstead: true });
    }

    public void BindRewardObject(IRewardObject rewardObject)
    {
        _rewardObject = rewardObject;
        rewardObject.RewardStatusChanged += Store;
        Running.MarkChanged();
    }

    public void SetStatus(TrackRewardStatus status)
    {
        // The handler sets the same status again after each task event, so a report is made on a
        // real change alone.
        if (status != Status && status == TrackRewardStatus.Active) Running.Analytics?.OnRewardStart(Tier, track);
        if (status != Status && status == TrackRewardStatus.ReadyToClaim) Running.Analytics?.OnRewardEnd(Tier, track);
        Store(status);
    }

    public T GetData<T>() => TemplateRow.As<T>(_data);

    public void Cleanup()
    {
        if (_rewardObject is null) return;
        _rewardObject.RewardStatusChanged -= Store;
        (_data, _rewardObject) = (null, null);
    }

    private void Store(TrackRewardStatus status)
    {
        Status = status;
        Running.MarkChanged();
    }
}

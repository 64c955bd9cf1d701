using Services.AssetBundles;

namespace Veltrane;

/// <summary>The timed event that the game server has scheduled. Timestamps are in epoch seconds.</summary>
public interface IEventCalendarItem
{
    string Id { get; }

    EventCalendarItemState State { get; }

    bool ComingSoon { get; }

    bool Running { get; }

    bool Ended { get; }

    bool Paused { get; }

    bool Cancelled { get; }

    bool Claimed { get; }

    bool Hidden { get; }

    float SecondsUntilEnd { get; }

    float SecondsUntilStart { get; }

    long StartTimestamp { get; }

    long StartTimestampInMilliseconds { get; }

    long EndTimestamp { get; }

    long EndTimestampInMilliseconds { get; }

    EventContentInfo ContentInfo { get; }

    string? Title { get; }

    string? LocalizedTitle { get; }

    string? Description { get; }

    string? LocalizedDescription { get; }

    string? LocalizedCompleteDescription { get; }

    IReadOnlyList<string> Tips { get; }

    IReadOnlyList<string> LocalizedTips { get; }

    int LeaderboardMaxBucketSize { get; }

    string? PromotionalImageUrl { get; }

    /// <summary>Set once the image is there.</summary>
    Sprite? PromotionalImageTexture { get; set; }

    string? EventPopUpBGImageUrl { get; }

    /// <summary>Set once the image is there.</summary>
    Sprite? PopUpBGImageTexture { get; set; }

    /// <summary>Throws for an event that this version of the game doesn't know.</summary>
    IEventSettings EventSettings { get; }

    string? Announcement { get; }

    bool RequiresUpdate { get; }

    string? SegmentName { get; }

    /// <summary>Takes over a newer record of the same event.</summary>
    void Update(EventCalendarItemData updateData);

    void UpdateState();

    /// <summary>Pays the event's rewards. Where that is not allowed, it is reported.</summary>
    void ClaimRewards();

    /// <summary>The player has put the event away.</summary>
    void Hide();

    /// <summary>The bytes to download before the event can be played.</summary>
    Task<long> CalculateBundleSizeAsync(IAssetManager assetManager);
}

using Veltrane;

namespace Services.Advertising;

/// <summary>The way to the rewarded videos.</summary>
public interface IAdvertisingManager
{
    bool IsInitialized { get; }

    /// <summary>Whether there is a video to watch. What was last known will do, unless it is urgent.</summary>
    bool IsRewardedVideoAvailable(bool urgentCheck);

    void Initialize(string appKey, string userId);

    /// <summary>A later placement of the same id replaces the earlier one.</summary>
    void RegisterPlacements(IAdvertisingPlacement[] placements);
}

using Veltrane;

namespace Services.Advertising;

/// <summary>The way to the rewarded videos. What becomes of one is told on the bus; paying for it is up to the listeners.</summary>
public interface IAdvertisingManager
{
    bool IsInitialized { get; }

    /// <summary>Whether loading rests for a while, after too many failures in a row.</summary>
    bool IsAdReloadMaxCountSurpassed { get; }

    bool IsAdPlaying { get; }

    bool LoadingRewardedVideo { get; }

    void Initialize(string appKey, string userId);

    /// <summary>A later placement of the same id replaces the earlier one.</summary>
    void RegisterPlacement(IAdvertisingPlacement placement);

    void RegisterPlacements(IAdvertisingPlacement[] placements);

    /// <summary>Whether the player allows ad tracking. They do until they say no.</summary>
    bool HasUserConsent();

    /// <summary>The ad service hears of it at its next initialization.</summary>
    void SetUserConsent(bool consent);

    /// <summary>Whether there is a video to watch. What was last known will do, unless it is urgent. Asking loads one if there is none.</summary>
    bool IsRewardedVideoAvailable(bool urgentCheck);

    void Show(string placementId);

    /// <summary>Called before <see cref="Show"/>: the player may try even when there seems to be no video.</summary>
    void ConsumeWatchAttemptWhileNotAvailable(string placementId);

    /// <summary>Ends the rest after failures, and loads again.</summary>
    void ResetAndRestartLoading();
}

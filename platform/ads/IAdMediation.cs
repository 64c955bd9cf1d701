namespace Platform.Ads;

/// <summary>The service that finds rewarded videos. It is called on the main thread, and answers there in a later frame.</summary>
public interface IAdMediation
{
    event Action? Initialized;

    event Action<AdError?>? InitializationFailed;

    /// <summary>What an ad that was shown has earned.</summary>
    event Action<AdImpression?>? ImpressionReady;

    /// <summary>Whether ads may be chosen for this player. Read at the next initialization.</summary>
    bool HasConsent { get; set; }

    bool TracksNetworkState { get; set; }

    /// <summary>Whether rewards are reported to the game, instead of to its server.</summary>
    bool ReportsRewardsToClient { get; set; }

    bool IsAppPaused { get; set; }

    void InitializeRewarded(string appKey, string userId);

    IRewardedAd CreateRewardedAd(string adUnitId);
}

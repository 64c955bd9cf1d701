namespace Platform.Ads;

/// <summary>Holds one video at a time: it is loaded, shown once, and then another can be loaded.</summary>
public interface IRewardedAd
{
    event Action<AdInfo>? Loaded;

    event Action<AdError?>? LoadFailed;

    event Action<AdInfo>? Displayed;

    event Action<AdError?>? DisplayFailed;

    /// <summary>The player watched to the end. Comes before <see cref="Closed"/>.</summary>
    event Action<AdInfo, AdReward?>? Rewarded;

    event Action<AdInfo>? Closed;

    event Action<AdInfo>? Clicked;

    bool IsReady { get; }

    void Load();

    void Show(string placementName);
}

/// <summary>What the ad service believes a video to be worth.</summary>
public sealed record AdReward(string Name, int Amount);

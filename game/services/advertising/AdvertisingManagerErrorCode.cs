namespace Services.Advertising;

/// <summary>Why a video couldn't be loaded or shown.</summary>
public enum AdvertisingManagerErrorCode
{
    NoInternetConnection = 520,
    NoAdsToShow = 509,
    PlacementLimitReached = 524,
    RewardedVideoDailyLimitReached = 526,
    ExceptionWhenShowingAd = 533,
}

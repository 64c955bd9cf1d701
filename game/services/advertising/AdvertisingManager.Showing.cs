/*
 * Takes a placement id to a playing video and turns the service's callbacks into bus events and
 * analytics reports. Show runs ShowAsync without waiting, so callers learn the outcome from the
 * events. The callbacks share the current placement id, which is set just before the video is
 * shown, and _isAdPlaying, which also holds back loading and availability answers. Callbacks to a
 * manager that has been replaced return without effect.
 */
using Core.Analytics;
using Localization;
using Platform.Ads;
using Services.Consent;
using Veltrane;

namespace Services.Advertising;

// Showing the video, and what the service says about it on the way.
public partial class AdvertisingManager
{
    /// <summary>
    /// Marks failures noticed here, such as an exception from Show or a missing error object, where
    /// the service gave no code.
    /// </summary>
    private const int OwnErrorCode = (int)AdvertisingManagerErrorCode.ExceptionWhenShowingAd;

    /// <summary>
    /// True from OnAdDisplayed until OnAdClosed or OnAdDisplayFailed. Meanwhile
    /// IsRewardedVideoAvailable answers false and no load is started.
    /// </summary>
    private bool _isAdPlaying;
    private string _currentPlacementId = "", _adRevenueId = "";

    public bool IsAdPlaying => _isAdPlaying;

    /// <summary>Setting it also names the view for the revenue reports.</summary>
    public string CurrentWatchingPlacementId
    {
        get => _currentPlacementId;
        set
        {
            _currentPlacementId = value;
            // The local time is taken at the moment of setting, so two views of one placement get
            // different ids if they start in different seconds.
            _adRevenueId = value + Clock.Provider.GetLocalNow().DateTime.ToString("G", Translator.DeviceCulture);
        }
    }

    public void Show(string placementId) => ShowAsync(placementId).DoNotAwait();

    private async Task ShowAsync(string placementId)
    {
        if (!_placements.TryGetValue(placementId, out IAdvertisingPlacement? placement))
        {
            _eventManager.SendException(this, new Exception($"Placement: {placementId} not found"));
            return;
        }
        // The tracking question is settled before the placement is made current and the video
        // starts.
        await AppleAppTrackingTransparency.Instance.RequestConsent(evenIfPreviouslyDenied: false);
        CurrentWatchingPlacementId = placementId;
        IAdvertisingPlacementData data = placement.advertisingPlacementData;
        if (data.PlacementType != AdvertisingPlacementType.RewardedVideo)
        {
            Trace($"AdvertisingManager.Show() - Unsupported placement type {data.PlacementType}");
            return;
        }
        // Reported before the attempt, so a start is counted even when showing then fails.
        AnalyticsMediator.Report(platform => platform.OnAdStart(placementId));
        try
        {
            (_rewardedAd ?? throw new InvalidOperationException("The ad service hasn't started.")).Show(data.id);
        }
        catch (Exception failure)
        {
            // A missing video object and an exception from its Show both end here, and listeners
            // get the same show-failed event as for a failure reported by the service.
            Debug.LogError($"Failed to show rewarded ad for placement {placementId}: {failure.Message}");
            FireRewardedVideoShowFailed(new AdError(OwnErrorCode, "Exception occurred when showing ad: " + failure.Message));
        }
    }

    private void OnAdDisplayed(AdInfo adInfo)
    {
        if (IsReplaced) return;
        _isAdPlaying = true;
        App.KeepsScreenOn = true;
        AnalyticsMediator.Report(platform => platform.OnAdOpen(_currentPlacementId, adInfo));
        _eventManager.DispatchEventImmediate(_eventManager.GetEvent<RewardedVideoOpenedEvent>());
    }

    private void OnAdRewarded(AdInfo adInfo, AdReward? reward)
    {
        if (IsReplaced) return;
        AnalyticsSaveData? record = AnalyticsSaveData.Instance;
        record?.IncrementAds();
        // Lifetime revenue divided by videos watched: 0.06 over 3 videos gives 0.02. Without a
        // record, or with no revenue yet, it is 0, which also avoids dividing for a player without
        // earnings.
        float averageValue = record is { lifetimeAdRevenue: > float.Epsilon } ? (float)(record.lifetimeAdRevenue / record.adsWatched) : 0;
        AnalyticsMediator.Report(platform => platform.OnAdView(_currentPlacementId, _adRevenueId, averageValue, adInfo));
        // This event, not the closing one, says that a reward was earned; the two callbacks are
        // handled independently.
        var watched = _eventManager.GetEvent<RewardedVideoWatchedEvent>();
        watched.placement = new LevelPlayRewardWrapper(reward, "", "", -1).ToPlacement();
        _eventManager.DispatchEventImmediate(watched);
    }

    private void OnAdClosed(AdInfo adInfo)
    {
        if (IsReplaced) return;
        // Cleared before the event goes out, so a listener that asks for the next video isn't
        // turned away because one is playing.
        _isAdPlaying = false;
        // Makes the cached answer stale at once: the next question reads the video's state even if
        // it isn't urgent.
        _nextAvailabilityRefreshTime = double.NegativeInfinity;
        Trace($"AdvertisingManager - Closed {adInfo}");
        var closed = _eventManager.GetEvent<RewardedVideoClosedEvent>();
        closed.SetAdInfo(adInfo);
        _eventManager.DispatchEventImmediate(closed);
        AnalyticsMediator.Report(platform => platform.OnAdClosed(adInfo));
    }

    private void OnAdDisplayFailed(AdError? error)
    {
        if (IsReplaced) return;
        _isAdPlaying = false;
        FireRewardedVideoShowFailed(error ?? new AdError(OwnErrorCode, "No error object provided to FireRewardedVideoShowFailed"));
    }

    private void OnAdClicked(AdInfo adInfo)
    {
        if (IsReplaced) return;
        App.KeepsScreenOn = false;
        AnalyticsMediator.Report(platform => platform.OnAdClick(_currentPlacementId, adInfo));
    }

    private void OnImpressionDataReady(AdImpression? impression)
    {
        // The impression comes from the service rather than from the video, and its revenue feeds
        // the average that OnAdRewarded reports.
        if (IsReplaced) return;
        Trace($"AdvertisingManager - Impression: {impression?.Revenue.ToString() ?? "no data"}");
        if (impression is null) return;
        AnalyticsMediator.Report(platform => platform.OnImpressionDataReady(impression));
        // Adds to the lifetime sum: 1.50 and an impression of 0.02 make 1.52. An impression
        // without a revenue figure leaves it unchanged.
        if (impression.Revenue is { } revenue && AnalyticsSaveData.Instance is { } record) record.UpdateAdRevenue(record.lifetimeAdRevenue + revenue);
    }

    private void FireRewardedVideoShowFailed(AdError error)
    {
        var failed = _eventManager.GetEvent<RewardedVideoShowFailedEvent>();
        failed.errorMessage = error.Message;
        failed.errorCode = error.Code;
        // The error doesn't supply the placement, so it is the one set last by ShowAsync or
        // through CurrentWatchingPlacementId.
        failed.placement = _currentPlacementId;
        if (error.AdInfo is { } adInfo) failed.SetAdInfo(adInfo);
        _eventManager.DispatchEventImmediate(failed);
    }
}

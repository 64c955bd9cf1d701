/*
 * Answers whether a rewarded video is ready and decides when to ask for another. Availability
 * questions, failed loads and the app's return to the foreground can lead to AttemptReloadingAd,
 * where ReloadRefusal may turn the attempt down. An accepted attempt goes on to the video's Load,
 * whose outcome comes back through OnAdLoaded or OnAdLoadFailed. ResetLoading takes the limits and
 * intervals from the remote config at each initialization attempt.
 */
using Core;
using Core.Analytics;
using Platform.Ads;
using Veltrane;

namespace Services.Advertising;

// Keeping a video loaded: attempts are spaced, and after a few failures in a row they rest. Times are seconds of the frame clock.
public partial class AdvertisingManager
{
    /// <summary>
    /// Three deadlines: before the first, a question that isn't urgent gets the cached answer;
    /// before the second, a new attempt is refused; before the third, a rest goes on.
    /// </summary>
    private double _nextAvailabilityRefreshTime, _nextAdReloadAttemptTime, _adReloadLockOutReAttemptTime;
    private float _availabilityUpdateIntervalInSeconds, _adReloadIntervalInSeconds;
    /// <summary>
    /// _adReloadCount rises with each accepted attempt and returns to zero when a video loads, a
    /// rest ends or loading is reset. The load that SetUp starts directly isn't counted.
    /// </summary>
    private int _adReloadCount, _adReloadMaxCount, _adReloadLockOutReAttemptDelay;
    private bool _isAdAvailable, _isAdReloadMaxCountSurpassed, _isLoadingRewardedVideo;

    /// <summary>Lets the service be asked although the device seems to be offline.</summary>
    private bool _allowedOneWatchAttemptWhileNotAvailable;

    public bool IsAdReloadMaxCountSurpassed => _isAdReloadMaxCountSurpassed;

    public bool LoadingRewardedVideo => _isLoadingRewardedVideo;

    private static double Now => GameTime.NowPrecise;

    public bool IsRewardedVideoAvailable(bool urgentCheck)
    {
        if (!_initialized || GoogleTestLab.IsInTestLab || _isAdPlaying) return false;
        if (Now < _nextAvailabilityRefreshTime && !urgentCheck) return _isAdAvailable;
        _nextAvailabilityRefreshTime = Now + _availabilityUpdateIntervalInSeconds;
        if (!App.Device.IsOnline && !_allowedOneWatchAttemptWhileNotAvailable) return false;
        if (!ProcessAndReturnVideoAvailability()) return false;
        // The allowance is spent here, once a video was found. A question that finds none leaves
        // it in place.
        _allowedOneWatchAttemptWhileNotAvailable = false;
        return true;
    }

    public void ConsumeWatchAttemptWhileNotAvailable(string placementId)
    {
        // Reads the video's state afresh and may start a load, so the allowance below is given
        // just when nothing is ready.
        if (ProcessAndReturnVideoAvailability()) return;
        Debug.LogWarning("The ad service has no video, but the player gets one attempt anyway");
        _allowedOneWatchAttemptWhileNotAvailable = true;
        AnalyticsMediator.Report(platform => platform.OnAdClickWhileNotAvailable(placementId));
    }

    public void ResetAndRestartLoading()
    {
        // This lifts the rest and the count but leaves _nextAdReloadAttemptTime alone, so an
        // attempt too soon after the last one is still refused.
        ForgetFailures();
        AttemptReloadingAd(notify: true);
    }

    private void ResetLoading()
    {
        PexilRemoteConfig config = PexilRemoteConfig.Instance;
        _availabilityUpdateIntervalInSeconds = config.IronSourceAdAvailabilityCheckInterval;
        _adReloadMaxCount = config.IronSourceMaxConsecutiveAdReloadAttempts;
        _adReloadIntervalInSeconds = config.IronSourceAdReloadInterval;
        _adReloadLockOutReAttemptDelay = config.IronSourceAdReloadLockOutDelay;
        // The deadlines are compared with a strict less-than, so setting them to the present lets
        // the first question and the first attempt through at once.
        _nextAvailabilityRefreshTime = _nextAdReloadAttemptTime = _adReloadLockOutReAttemptTime = Now;
        _isAdAvailable = false;
        ForgetFailures();
    }

    private void ForgetFailures()
    {
        _isLoadingRewardedVideo = false;
        _adReloadCount = 0;
        _isAdReloadMaxCountSurpassed = false;
    }

    private bool ProcessAndReturnVideoAvailability()
    {
        if (_rewardedAd is null) return false;
        _isAdAvailable = _rewardedAd.IsReady;
        // No event is needed here, because the caller gets the answer as the return value.
        if (!_isAdAvailable) AttemptReloadingAd(notify: false);
        return _isAdAvailable;
    }

    /// <summary>A refused attempt isn't made up for: the next question about a video makes another.</summary>
    private void AttemptReloadingAd(bool notify)
    {
        if (ReloadRefusal() is { } reason)
        {
            Trace(reason);
            return;
        }
        // Count and deadline are set before the load starts. If it fails within the interval, the
        // retry from OnAdLoadFailed is refused as too soon instead of looping.
        _adReloadCount++;
        _nextAdReloadAttemptTime = Now + _adReloadIntervalInSeconds;
        if (notify) FireAvailabilityChanged();
        AttemptLoadRewardedVideoAd();
    }

    /// <summary>
    /// The order matters: UpdateLockOut changes the count and the rest, so it must be reached after
    /// the checks for a playing video and for the interval.
    /// </summary>
    private string? ReloadRefusal()
    {
        if (_isAdPlaying) return "AdvertisingManager.AttemptReloadingAd() - An ad is playing";
        if (Now < _nextAdReloadAttemptTime) return "AdvertisingManager.AttemptReloadingAd() - Too soon after the last attempt";
        if (UpdateLockOut()) return "AdvertisingManager.AttemptReloadingAd() - Locked out";
        if (!_initialized) return "AdvertisingManager.AttemptReloadingAd() - Not initialized";
        return _isLoadingRewardedVideo ? "AdvertisingManager.AttemptReloadingAd() - Loading already" : null;
    }

    /// <summary>Begins or ends the rest when it is due, and says whether it lasts.</summary>
    private bool UpdateLockOut()
    {
        // With a maximum of 3, an interval of 10 and a delay of 60, failing attempts at 0, 10 and
        // 20 bring the count to 3. A question at 30 begins the rest; from 90 on, the next one sets
        // the count to 0 and is let through.
        if (_adReloadCount < _adReloadMaxCount) return false;
        if (!_isAdReloadMaxCountSurpassed)
        {
            _adReloadLockOutReAttemptTime = Now + _adReloadLockOutReAttemptDelay;
            return _isAdReloadMaxCountSurpassed = true;
        }
        if (Now < _adReloadLockOutReAttemptTime) return true;
        _adReloadCount = 0;
        return _isAdReloadMaxCountSurpassed = false;
    }

    private void AttemptLoadRewardedVideoAd()
    {
        if (_isAdPlaying) return;
        if (_rewardedAd is null)
        {
            Trace("AdvertisingManager.AttemptLoadRewardedVideoAd() - The rewarded video object is missing");
            if (!SetupRewardedVideoObject())
            {
                Debug.LogError("AdvertisingManager.AttemptLoadRewardedVideoAd() - Rewarded video recreation failed. Can't load ad.  This is pretty bad.");
                return;
            }
        }
        if (_isLoadingRewardedVideo) return;
        // Set before Load, so that a callback arriving during the call can clear it without being
        // overwritten.
        _isLoadingRewardedVideo = true;
        _rewardedAd!.Load();
    }

    private void OnAdLoaded(AdInfo adInfo)
    {
        if (IsReplaced) return;
        FireAvailabilityChanged();
        AnalyticsMediator.Report(platform => platform.OnAdAvailable(adInfo));
        // A loaded video ends the run of failures, so the maximum applies to attempts without a
        // success in between.
        ForgetFailures();
    }

    private void OnAdLoadFailed(AdError? error)
    {
        if (IsReplaced) return;
        // Must be cleared before the retry below, which would otherwise be refused as loading
        // already.
        _isLoadingRewardedVideo = false;
        error ??= new AdError((int)AdvertisingManagerErrorCode.NoAdsToShow, "No error object provided to RewardedVideoOnAdLoadFailed callback", _adUnitId);
        AnalyticsMediator.Report(platform => platform.OnAdLoadFailed(error.AdId, error.Code, error.Message));
        AttemptReloadingAd(notify: true);
    }

    private void OnApplicationPaused(bool paused)
    {
        if (IsReplaced) return;
        Service.IsAppPaused = paused;
        if (paused) return;
        // Back in the foreground, listeners are told of a video that is ready; without one, a new
        // attempt is made under the usual limits.
        if (_rewardedAd is { IsReady: true }) FireAvailabilityChanged();
        else AttemptReloadingAd(notify: true);
    }

    private void FireAvailabilityChanged()
    {
        var changed = _eventManager.GetEvent<RewardedVideoAvailabilityChangedEvent>();
        // Reads the video itself and renews the cache with the same value, so the event and later
        // cached answers agree.
        changed.availability = _isAdAvailable = _rewardedAd is { IsReady: true };
        _eventManager.DispatchEventImmediate(changed);
    }
}

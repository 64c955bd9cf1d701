/*
 * Starts the ad service, retries when that fails, and creates the rewarded video with its
 * callbacks. Initialize leads to AttemptInitialization; the service answers through OnInitialized,
 * which sets up the video and starts a load, or OnInitializationFailed, which tries again up to a
 * limit. Load can set up the video before that. The service and the current manager are kept in
 * ProcessState, so a new manager takes over the service and its predecessor falls silent.
 */
using Core;
using Core.Analytics;
using Core.Auth;
using Core.Utils;
using Platform.Ads;
using Services.Consent;
using Veltrane;

namespace Services.Advertising;

/// <summary>The game's gateway to the ad service: starts it, keeps one rewarded video loaded, and tells the bus what becomes of it.</summary>
public partial class AdvertisingManager : IAdvertisingManager, IService
{
    public const string AdTrackingKey = AdPrivacy.AdTrackingKey;

    /// <summary>
    /// Retries come on top of the first try, so a service that keeps failing is asked 4 times in
    /// all.
    /// </summary>
    private const int InitializationRetryMax = 3;

    private readonly IEventManager _eventManager;
    private readonly IEngineEventListener _engineEventListener;
    private readonly Dictionary<string, IAdvertisingPlacement> _placements = [];
    private IRewardedAd? _rewardedAd;
    /// <summary>
    /// _listenersActive turns true once the video and its handlers are in place, and keeps SetUp
    /// from creating a second one. _hearsOfInitialization does the same for the two initialization
    /// handlers.
    /// </summary>
    private bool _initialized, _listenersActive, _hearsOfInitialization;
    private string _adUnitId = "", _initializationAppkey = "", _initializationUserId = "";
    private int _ironSourceInitializationRetryCount;

    public AdvertisingManager(IEventManager eventManager, IEngineEventListener engineEventListener)
    {
        _eventManager = eventManager;
        _engineEventListener = engineEventListener;
        // The predecessor must leave before Current changes hands. From the next line on, its
        // IsReplaced is true and its remaining callbacks do nothing.
        ProcessState.Of<State>().Current?.LeaveService();
        ProcessState.Of<State>().Current = this;
    }

    /// <summary>The ad service. It outlives every reboot of the game.</summary>
    public static IAdMediation Service
    {
        // Created at the first read unless one was set before; every manager then gets the same
        // object.
        get => ProcessState.Of<State>().Service ??= new LocalAdMediation(StandIns.Surroundings, PlatformWork.Run);
        internal set => ProcessState.Of<State>().Service = value;
    }

    public bool IsInitialized => _initialized;

    /// <summary>Videos go on calling the managers from before a reboot, which must not count anything again.</summary>
    private bool IsReplaced => ProcessState.Of<State>().Current != this;

    public void Load(Action<IService>? callback = null)
    {
        Trace("AdvertisingManager.Load()");
        SetUp();
    }

    /// <summary>Releases nothing: service and video carry over into the next content.</summary>
    public void Cleanup()
    {
        Trace("AdvertisingManager.Cleanup() - Cleaning up AdvertisingManager");
        Trace(_listenersActive
            ? "AdvertisingManager.Cleanup() - AdvertisingManager cleaned up"
            : "AdvertisingManager.Cleanup() - Listeners are not active, skipping cleanup");
    }

    public void Initialize(string appKey, string userId)
    {
        // A new call gets the full number of retries again. Key and user id are kept because each
        // retry passes them anew.
        _ironSourceInitializationRetryCount = 0;
        _initializationAppkey = appKey;
        _initializationUserId = userId;
        AttemptInitialization();
    }

    public void RegisterPlacement(IAdvertisingPlacement placement) => _placements[placement.advertisingPlacementData.id] = placement;

    public void RegisterPlacements(IAdvertisingPlacement[] placements) => Array.ForEach(placements, RegisterPlacement);

    public bool HasUserConsent() => AdPrivacy.HasUserConsent();

    public void SetUserConsent(bool consent)
    {
        // The choice is stored as 1 or 0, and Facebook is told right away rather than at the next
        // initialization.
        Preferences.SetNumber(AdTrackingKey, consent ? 1 : 0);
        FacebookAuthManager.TellAdConsent(consent);
    }

    private static void Trace(string step) => SmartLogger.Log(step, SmartLoggerTags.AD_DEBUGGING);

    private void AttemptInitialization()
    {
        Trace("AdvertisingManager.Initialize()");
        // Also runs on each retry, so limits are read again and earlier failures don't count
        // against the new try.
        ResetLoading();
        FacebookAuthManager.TellAdConsent(HasUserConsent());
        // Consent and settings are handed over before InitializeRewarded, so they are in place
        // when the service starts.
        Service.HasConsent = AdPrivacy.HasMediationConsent();
        Service.TracksNetworkState = PexilRemoteConfig.Instance.IronSourceShouldTrackNetworkStatus;
        Service.ReportsRewardsToClient = true;
        if (!_hearsOfInitialization)
        {
            // Retries pass here again. A second subscription would run each handler twice per
            // outcome and use up the retries too fast.
            _hearsOfInitialization = true;
            Service.Initialized += OnInitialized;
            Service.InitializationFailed += OnInitializationFailed;
        }
        Service.InitializeRewarded(_initializationAppkey, _initializationUserId);
        // Lets the first availability question reach the video even if the device seems offline.
        _allowedOneWatchAttemptWhileNotAvailable = true;
    }

    /// <summary>The service outlives a reboot, and through this manager would keep the whole game from before it in memory.</summary>
    private void LeaveService()
    {
        // The handlers on the video stay attached; they check IsReplaced themselves. Removing a
        // handler that was never added does no harm.
        Service.Initialized -= OnInitialized;
        Service.InitializationFailed -= OnInitializationFailed;
        Service.ImpressionReady -= OnImpressionDataReady;
    }

    private void OnInitialized()
    {
        if (_ironSourceInitializationRetryCount == 0) AnalyticsMediator.Report(platform => platform.OnIronSourceInitializationSuccess());
        else AnalyticsMediator.Report(platform => platform.OnIronSourceRetryInitializationSuccess());
        // SetUp loads without going through ReloadRefusal, so it works although _initialized is
        // still false. Availability questions are answered with false until the next line has run.
        SetUp();
        _initialized = true;
    }

    private void OnInitializationFailed(AdError? error)
    {
        (int code, string message) = (error?.Code ?? -1, error?.Message ?? "no error message provided");
        if (_ironSourceInitializationRetryCount == 0) AnalyticsMediator.Report(platform => platform.OnIronSourceInitializationFailed(code, message));
        else AnalyticsMediator.Report(platform => platform.OnIronSourceRetryInitializationFailed(code, message));
        // The count is 0 at the first failure and 3 at the fourth, which gives up. Until then each
        // failure starts the next try at once, without a pause.
        if (_ironSourceInitializationRetryCount >= InitializationRetryMax)
        {
            Trace($"AdvertisingManager - Initialization failed after {InitializationRetryMax} retries");
            _initialized = false;
            return;
        }
        Trace($"AdvertisingManager - Retrying initialization, {_ironSourceInitializationRetryCount} of {InitializationRetryMax}");
        _ironSourceInitializationRetryCount++;
        AttemptInitialization();
    }

    private void SetUp()
    {
        // Needed first, because SetupRewardedVideoObject creates the video with this id. If
        // creating it fails, it is tried once more straight away.
        _adUnitId = GamePlatformSettings.Instance.AdMediationRewardedAdUnitId;
        // Two initializations can be under way at once; the second finds everything there.
        if (!_listenersActive && !SetupRewardedVideoObject()) SetupRewardedVideoObject();
        // SetUp runs from Load and after each successful initialization. Removing before adding
        // keeps a single subscription, so no impression's revenue is added twice.
        Service.ImpressionReady -= OnImpressionDataReady;
        Service.ImpressionReady += OnImpressionDataReady;
        // Does nothing while a load is under way or a video is playing, so repeated calls of SetUp
        // don't start a second load.
        AttemptLoadRewardedVideoAd();
    }

    private bool SetupRewardedVideoObject()
    {
        try
        {
            IRewardedAd ad = _rewardedAd = Service.CreateRewardedAd(_adUnitId);
            ad.Loaded += OnAdLoaded;
            ad.LoadFailed += OnAdLoadFailed;
            ad.Displayed += OnAdDisplayed;
            ad.DisplayFailed += OnAdDisplayFailed;
            ad.Rewarded += OnAdRewarded;
            ad.Closed += OnAdClosed;
            ad.Clicked += OnAdClicked;
            // The pause listener is attached together with the video, so returning to the app
            // triggers loading from this point on.
            _engineEventListener.OnApplicationPaused += OnApplicationPaused;
            return _listenersActive = true;
        }
        catch (Exception failure)
        {
            // The failure is logged and returned as false instead of thrown, so SetUp can try
            // again and AttemptLoadRewardedVideoAd can give up quietly.
            Debug.LogError("Exception caught when setting up the rewarded video object: " + failure.Message);
            return false;
        }
    }

    /// <summary>
    /// Held outside the managers so that it survives them: Current decides which manager may act on
    /// callbacks, Service is what they hand on.
    /// </summary>
    private sealed class State
    {
        public AdvertisingManager? Current;
        public IAdMediation? Service;
    }
}

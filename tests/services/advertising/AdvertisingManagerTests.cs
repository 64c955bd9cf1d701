/*
 * Drives an AdvertisingManager against a scripted ad service, which starts, loads, fails or earns
 * only when a test says so, while a GameHost lets the game's time pass. The constructor puts the
 * script into the static AdvertisingManager.Service, then creates and initializes the manager, so
 * each test begins with one start already requested. Tests raise the service's events and compare
 * its counters with the manager's state. The fixture is made anew for each test, so the counters
 * begin at zero.
 */
using Core;
using Core.Analytics;
using Platform.Ads;
using Services.Advertising;
using Veltrane;

namespace Tests.Services.Advertising;

public sealed class AdvertisingManagerTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly ActionManager _bus;
    private readonly EngineEventListener _engine;
    private readonly ScriptedService _service = new();
    private readonly AdvertisingManager _ads;

    public AdvertisingManagerTests()
    {
        var pools = new EventPools();
        pools.Add<RewardedVideoAvailabilityChangedEvent>();
        _bus = new ActionManager(pools);
        _engine = new SceneObject("Engine").Add<EngineEventListener>();
        _host.Await(PexilRemoteConfig.Instance.Initialize());
        AdvertisingManager.Service = _service;
        _ads = new AdvertisingManager(_bus, _engine);
        _ads.Initialize("key", "player");
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_start_that_fails_is_tried_three_more_times()
    {
        // Initialize in the constructor made the first start. Three of these failures bring
        // another start each and the fourth brings none, so Starts ends at 4.
        for (int i = 0; i < 4; i++) _service.FailStart();
        Assert.Equal((4, false), (_service.Starts, _ads.IsInitialized));
        // A new Initialize makes start 5 and allows retries again: its failure brings start 6,
        // whose success requests the first load.
        _ads.Initialize("key", "player");
        _service.FailStart();
        _service.Start();
        Assert.Equal((6, true, 1), (_service.Starts, _ads.IsInitialized, _service.Loads));
    }

    [Fact]
    public void Reloads_are_spaced_and_rest_for_a_minute_after_two_failures()
    {
        _service.Start();
        // The first failure reloads at once, without any time passing: Loads goes from 1 to 2.
        _service.FailLoad();
        Assert.Equal(2, _service.Loads);
        _service.FailLoad();
        // The second failure has to wait: 1 second is too soon, 2.1 seconds in all are enough for
        // load 3.
        Assert.Equal((2, false), AfterAsking(1));
        Assert.Equal((3, false), AfterAsking(1.1));
        _service.FailLoad();
        Assert.Equal((3, true), AfterAsking(2.1));
        // The rest still holds 58 seconds after the flag was first seen, and is over at 60.1.
        Assert.Equal((3, true), AfterAsking(58));
        Assert.Equal((4, false), AfterAsking(2.1));

        _service.FailLoad();
        AfterAsking(2.1);
        Assert.Equal((5, true), AfterAsking(2.1));
        _ads.ResetAndRestartLoading();
        Assert.Equal((6, false), (_service.Loads, _ads.IsAdReloadMaxCountSurpassed));

        (int, bool) AfterAsking(double seconds)
        {
            _host.Run(seconds);
            // The answer has to be false, as FinishLoad is not called in this test.
            Assert.False(_ads.IsRewardedVideoAvailable(urgentCheck: true));
            return (_service.Loads, _ads.IsAdReloadMaxCountSurpassed);
        }
    }

    [Fact]
    public void Only_urgent_questions_reach_the_service_more_than_twice_a_second()
    {
        _service.Start();
        _service.FinishLoad();
        int before = _service.Questions;
        for (int i = 0; i < 10; i++) Assert.True(_ads.IsRewardedVideoAvailable(urgentCheck: false));
        // No time passes in the loop, so nine of the ten calls are answered without the service.
        // The ten urgent ones below all reach it, which makes 1 + 10 = 11.
        Assert.Equal(before + 1, _service.Questions);
        for (int i = 0; i < 10; i++) _ads.IsRewardedVideoAvailable(urgentCheck: true);
        Assert.Equal(before + 11, _service.Questions);
    }

    [Fact]
    public void An_unknown_placement_is_reported_and_shows_nothing()
    {
        _service.Start();
        // The script's own Show fails the test, so the manager has to stop at the unknown name.
        _host.Expect("Placement: nowhere not found");
        _ads.Show("nowhere");
    }

    [Fact]
    public void Revenue_is_counted_once_however_often_the_game_was_rebooted()
    {
        PlayerSaveState.Instance.Initialized = true;
        _service.Start();
        // A second manager on the same bus plays the reboot. If the first still listened, one
        // impression of 0.25 would count as 0.5.
        new AdvertisingManager(_bus, _engine).Initialize("key", "player");
        _service.Start();
        _service.Earn(0.25);
        Assert.Equal(0.25, AnalyticsSaveData.Instance!.lifetimeAdRevenue);
    }

    [Fact]
    public void The_service_does_not_hold_on_to_the_game_from_before_a_reboot()
    {
        _service.Start();
        Assert.Contains(_ads, _service.Listeners);
        // Constructing the new manager is enough to release the old one; Initialize isn't called.
        _ = new AdvertisingManager(_bus, _engine);
        Assert.DoesNotContain(_ads, _service.Listeners);
    }

    /// <summary>Answers when the test says so.</summary>
    private sealed class ScriptedService : IAdMediation, IRewardedAd
    {
        private bool _isReady;

        /// <summary>
        /// Target is the object that a handler belongs to, so this shows who is kept alive by the
        /// service. An event without handlers adds nothing.
        /// </summary>
        public IEnumerable<object?> Listeners =>
            new Delegate?[] { Initialized, InitializationFailed, ImpressionReady }.SelectMany(all => all?.GetInvocationList() ?? []).Select(one => one.Target);

        public event Action? Initialized;
        public event Action<AdError?>? InitializationFailed, LoadFailed;
        public event Action<AdImpression?>? ImpressionReady;
        public event Action<AdInfo>? Loaded;
        /// <summary>
        /// Empty accessors accept handlers and drop them, as these events are not raised here.
        /// </summary>
        public event Action<AdInfo>? Displayed { add { } remove { } }
        public event Action<AdError?>? DisplayFailed { add { } remove { } }
        public event Action<AdInfo, AdReward?>? Rewarded { add { } remove { } }
        public event Action<AdInfo>? Closed { add { } remove { } }
        public event Action<AdInfo>? Clicked { add { } remove { } }

        public int Starts { get; private set; }
        public int Loads { get; private set; }
        public int Questions { get; private set; }
        public bool HasConsent { get; set; }
        public bool TracksNetworkState { get; set; }
        public bool ReportsRewardsToClient { get; set; }
        public bool IsAppPaused { get; set; }
        /// <summary>
        /// Reading counts as a question. The comparison is true after the increment, so the result
        /// is _isReady alone.
        /// </summary>
        public bool IsReady => ++Questions > 0 && _isReady;

        public void InitializeRewarded(string appKey, string userId) => Starts++;
        public IRewardedAd CreateRewardedAd(string adUnitId) => this;
        public void Load() => Loads++;
        public void Show(string placementName) => Assert.Fail("Nothing is to be shown");

        public void Start() => Initialized!();
        public void FailStart() => InitializationFailed!(null);
        public void FailLoad() => LoadFailed!(null);
        public void Earn(double dollars) => ImpressionReady!(new AdImpression("", "", "", "", dollars));

        public void FinishLoad()
        {
            // Set before Loaded is raised, so that a handler asking at once already hears yes.
            _isReady = true;
            Loaded!(new AdInfo("", "", "", "", "", "", "", 0, "", ""));
        }
    }
}

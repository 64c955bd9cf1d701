/*
 * Checks how PexilRemoteConfig turns the texts of a configuration service into typed values, and
 * what it does when they are missing, unreadable, late or changed during play. The constructor
 * sets it on a LocalRemoteConfig and registers it in ProcessState. Tests alter a value with
 * Publish, which shows only after an activation, a fetch or an update while the game runs. The
 * emergency fetch is tested with Recorder instead, since there only the request to the service
 * matters.
 */
using System.Reflection;
using Core;
using Core.Logging;
using Platform.RemoteConfig;
using Services;

namespace Tests.Server;

public sealed class RemoteConfigTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly LocalRemoteConfig _service;
    private readonly PexilRemoteConfig _config;

    public RemoteConfigTests()
    {
        _service = new LocalRemoteConfig(StandIns.Surroundings);
        _config = new PexilRemoteConfig(_service);
        ProcessState.Set(_config);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_service_serves_every_key_and_each_can_be_read()
    {
        var warnings = new List<string>();
        _host.Await(_config.Initialize());
        // Listening starts after the initialisation, so only what reading a key logs can fail the
        // test.
        Log.Written += line => warnings.Add(line.ToString());

        // Every public instance property counts as a key. A new one must also be served by the
        // local service, and the number below raised with it.
        var keys = typeof(PexilRemoteConfig).GetProperties(BindingFlags.Instance | BindingFlags.Public);
        foreach (var key in keys) key.GetValue(_config);

        Assert.Empty(warnings);
        Assert.Equal(138, keys.Length);
        Assert.Equal(keys.Length, _config.GetKeys().Count);
        Assert.Equal("mg01_currency_soft", _config.TimeSkipExcessCurrencyConversionCurrencyId);
        Assert.Equal(0.0085, _config.RoasTarget);
    }

    [Fact]
    public void Without_the_service_numbers_have_their_defaults_while_switches_are_off_and_texts_empty()
    {
        // Nothing has been initialised or activated here, so these are the values the class gives
        // by itself.
        Assert.Equal(66, _config.MaxStageIndex);
        Assert.Equal(0.25f, _config.BacktraceSamplingRate);
        Assert.False(_config.TimedRewardMainGameEnabled);
        Assert.Equal("", _config.TimeSkipExcessCurrencyConversionCurrencyId);
    }

    [Fact]
    public void A_value_that_cannot_be_read_gives_the_default()
    {
        _service.Publish("BankUIEnabled", "perhaps");
        _service.Publish("OfferwallLevel", "9999999999");
        _service.Publish("EnableAdTickets", "YES");
        _host.Await(_service.ActivateAsync());

        // "perhaps" is no switch and 9999999999 is above the int limit of 2147483647, so both keys
        // fall back to their defaults, while "YES" is read as true in spite of its capitals.
        Assert.True(_config.BankUIEnabled);
        Assert.Equal(6, _config.OfferwallLevel);
        Assert.True(_config.EnableAdTickets);
        // Here the caller's own default comes back, for the long too, although the number would
        // fit into one.
        Assert.Equal(5, _config.GetValue(true, "BankUIEnabled", 5));
        Assert.Equal(7L, _config.GetValue(true, "OfferwallLevel", 7L));
    }

    [Fact]
    public void The_crash_reporter_follows_the_configuration()
    {
        var reporter = new SceneObject("Reports").Add<ErrorReportClient>();
        _service.Publish("BacktraceSamplingRate", "0.5");
        _host.Await(_config.Initialize());
        Assert.Equal((0.5f, true), (reporter.Configuration.SamplingRate, reporter.Configuration.Enabled));

        _service.Publish("ExceptionsReportingProvider", "0");
        // No fetch is asked for after this Publish. The reporter has to learn of it from the
        // update that arrives while the host runs.
        Assert.True(_host.RunUntil(() => !reporter.Configuration.Enabled));
    }

    [Fact]
    public void An_update_while_playing_changes_live_values_and_leaves_fixed_ones_until_the_next_fetch()
    {
        _host.Await(_config.Initialize());
        var told = new List<string>();
        PexilRemoteConfig.OnConfigUpdatedEvent += told.Add;
        Assert.Equal("", _config.EventSegment);
        Assert.Equal(5, _config.EventUnlockStage);

        _service.Publish("EventSegment", "b");
        _service.Publish("EventUnlockStage", "3");
        _host.RunUntil(() => told.Count == 2);

        Assert.Equal(["EventSegment", "EventUnlockStage"], told);
        // The event has named this key as changed, yet its old value stays until a fetch that
        // clears the cache. EventUnlockStage takes its new value at once.
        Assert.Equal("", _config.EventSegment);
        Assert.Equal(3, _config.EventUnlockStage);

        _host.Await(_config.InitializeAsync(clearCache: true, timeout: 10));
        Assert.Equal("b", _config.EventSegment);
    }

    [Fact]
    public void A_service_that_is_slow_or_offline_never_holds_up_the_start()
    {
        _host.Await(_config.Initialize());
        _service.Publish("OfferwallLevel", "8");
        _host.Await(_service.ActivateAsync());

        _service.Conduct.Delay = TimeSpan.FromSeconds(30);
        // Makes the active values old enough for Initialize to ask the service again. The answer
        // would take 30 seconds, so the start gives up waiting and keeps the 8 that was activated
        // before.
        _host.Clock.Advance(TimeSpan.FromHours(13));
        _host.Expect("timed out");
        _host.Await(_config.Initialize());
        Assert.Equal(8, _config.OfferwallLevel);
        _host.Run(TimeSpan.FromSeconds(20));

        // The next start finds what was active, even without a network.
        var next = new LocalRemoteConfig(StandIns.Surroundings) { Conduct = { IsOffline = true } };
        var config = new PexilRemoteConfig(next);
        _host.Await(config.InitializeAsync(clearCache: true, timeout: 10));
        Assert.Equal(8, config.OfferwallLevel);
    }

    [Fact]
    public void A_damaged_copy_of_the_values_counts_as_none()
    {
        // The text is well-formed JSON, but "a" comes twice, which a mere check of the syntax lets
        // through.
        File.WriteAllText(Path.Combine(App.DataFolder, "remote_config.json"), """{ "values": { "a": "1", "a": "2" } }""");
        Assert.Empty(new LocalRemoteConfig(StandIns.Surroundings).Keys);
    }

    [Theory]
    [InlineData(43200, -1, true)]
    [InlineData(43201, -1, false)]
    [InlineData(100, 0, true)]
    [InlineData(100, 1, false)]
    public void An_emergency_fetch_runs_for_a_recent_change_that_no_fetch_has_seen(int secondsAgo, int fetchedAfter, bool runs)
    {
        // The limits are inclusive: a change 43200 seconds old, or 12 hours, still counts as
        // recent, and a fetch at the very second of the announcement does not count as having seen
        // it. One second more turns either case round.
        var announced = Clock.UtcNow - TimeSpan.FromSeconds(secondsAgo);
        var service = new Recorder { LastFetchTime = announced + TimeSpan.FromSeconds(fetchedAfter) };

        _host.Await(new PexilRemoteConfig(service).EmergencyConfigFetch((announced - DateTime.UnixEpoch).TotalSeconds));

        // An expiry of zero demands a fresh fetch, however new the cached values are.
        Assert.Equal(runs ? [TimeSpan.Zero] : [], service.Fetches);
    }

    /// <summary>
    /// Notes the cache expiry of each fetch and completes at once. LastFetchTime is set by the
    /// test, since the decision to fetch depends on it.
    /// </summary>
    private sealed class Recorder : IRemoteConfigService
    {
        /// <summary>
        /// The interface asks for the event, but this service never raises it, so subscribers need
        /// not be kept.
        /// </summary>
        public event Action<IReadOnlyCollection<string>>? Updated
        {
            add { }
            remove { }
        }

        public List<TimeSpan> Fetches { get; } = [];

        public IReadOnlyCollection<string> Keys => [];

        public FetchStatus LastFetchStatus => FetchStatus.Success;

        public DateTime LastFetchTime { get; init; }

        public Task FetchAsync(TimeSpan cacheExpiration)
        {
            Fetches.Add(cacheExpiration);
            return Task.CompletedTask;
        }

        public Task<bool> ActivateAsync() => Task.FromResult(true);

        public ConfigValue GetValue(string key) => new("");
    }
}

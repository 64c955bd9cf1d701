/*
 * Checks how AnalyticsMediator hands events to several services and which names and parameters
 * AnalyticsPlatform builds for them. NewHost installs a mediator over two Sinks, which record each
 * event as a line of text together with its parameters. Tests that use Fire go through the
 * mediator and look at queueing, failures and one-time events; the others call _first directly and
 * look at a single event. NewHost has to come before Fire, since it puts that mediator in place.
 */
using Core;
using Core.Analytics;
using Platform.Ads;
using Platform.Store;
using Tests.Model.Economy;
using Veltrane;

namespace Tests.Services;

public class AnalyticsTests
{
    /// <summary>
    /// The test framework makes a new instance of the class for each test, so both sinks start out
    /// empty and ready.
    /// </summary>
    private readonly Sink _first = new(), _second = new();

    [Fact]
    public void A_service_that_is_not_ready_gets_later_what_may_wait()
    {
        using GameHost host = NewHost();
        _second.IsReady = false;
        Fire(sink => sink.OnGoalTapped("kept"), allowQueueing: true);
        Fire(sink => sink.OnGoalTapped("dropped"));
        _second.IsReady = true;
        // IsReady is a plain field that notifies nobody, so it is this next event that brings the
        // queue out. What was queued goes first, hence "kept" before "now".
        Fire(sink => sink.OnGoalTapped("now"));

        Assert.Equal(["goal_tapped: kept", "goal_tapped: dropped", "goal_tapped: now"], _first.Sent);
        Assert.Equal(["goal_tapped: kept", "goal_tapped: now"], _second.Sent);
    }

    [Fact]
    public void A_failing_service_stops_no_other()
    {
        using GameHost host = NewHost();
        _first.Failure = new IOException("no space");
        host.Expect("Exception in analytics platform Sink");
        host.Expect("no space");
        // The failing sink is the one listed first. Its exception is logged with the type name and
        // the message, and the second sink still gets its event.
        Fire(sink => sink.OnAppOpen());
        Assert.Equal(["app_open"], _second.Sent);
    }

    [Fact]
    public void One_time_events_reach_every_service_once_in_the_life_of_a_save()
    {
        using GameHost host = NewHost();
        // One-time events are remembered in the player's save, so the save state has to count as
        // initialized before the first one is fired.
        PlayerSaveState.Instance.Initialized = true;
        var mill = new EventCalendarItem(new EventCalendarItemParams
        {
            eventCalendarItemData = new EventCalendarItemData { id = "ev31" },
            updateManager = new SceneObject("Main").Add<EngineEventListener>(),
            actionManager = null!,
            eventContentManager = null!,
        });
        Fire(sink => sink.OnEventJoin(mill));
        Fire(sink => sink.OnEventJoin(mill));

        // The orders differ because the one-time event is fired to both sinks during the first
        // sink's turn. The first sink has its own event_join by then, while the second gets
        // first_event_join before its turn comes. The second join adds only event_join to each.
        Assert.Equal(["event_join: ev31, none", "first_event_join: ev31", "event_join: ev31, none"], _first.Sent);
        Assert.Equal(["first_event_join: ev31", "event_join: ev31, none", "event_join: ev31, none"], _second.Sent);
    }

    [Fact]
    public void Devices_of_the_test_lab_report_nothing()
    {
        using GameHost host = NewHost();
        App.Device = App.Device with { IsTestLab = true };
        Fire(sink => sink.OnAppOpen());
        Assert.Empty(_first.Sent);
    }

    [Fact]
    public void Parameters_keep_their_names_and_their_order()
    {
        using GameHost host = NewHost();
        var facts = new AdInfo("auction", "unit-id", "unit", "network", "instance", "instance-id", "CH", null, "exact", "B");
        _first.OnAdView("drone", "view", 2, facts);
        Assert.Equal(
            ["placement", "id", "adValue", "adInfoAuctionId", "adInfoAdUnit", "adInfoAdUnitId", "adInfoAdNetwork", "adInfoInstanceName",
                "adInfoInstanceId", "adInfoCountry", "adInfoRevenue", "adInfoPrecision", "adInfoAB"],
            _first.Parameters!.Keys);
        // The id of the ad unit is passed in before its name but reported after it, which makes
        // the two easy to swap. An unknown revenue keeps its key with a null value instead of
        // being left out.
        Assert.Equal(("unit", "unit-id", null), (_first.Parameters["adInfoAdUnit"], _first.Parameters["adInfoAdUnitId"], _first.Parameters["adInfoRevenue"]));

        _first.OnAppOpen();
        // An event without parameters passes null, one with an empty set passes an empty
        // dictionary, and the two must stay distinct.
        Assert.Null(_first.Parameters);
        _first.OnAnimationCashOffered();
        Assert.Empty(_first.Parameters!);

        // Rewards with the same id are added up under one key, in the order they first appear: X
        // gives 1 + 2 = 3 and Y gives 3.
        _first.OnOpenGacha("crate", "gold", [new("X", 1, false), new("Y", 3, false), new("X", 2, false)]);
        Assert.Equal("open_gacha: crate, gold, 3, 3", _first.Sent[^1]);
        Assert.Equal(["type", "sub_type", "reward_X", "reward_Y"], _first.Parameters!.Keys);

        // The price sent is the product's own 4.5, not the 5 passed beside it.
        _first.OnInAppPurchase(new StoreProduct("gems", 4.5m, "CHF") { TransactionId = "t7" }, 5m, null);
        Assert.Equal("in_app_purchase: gems, 4.5, CHF, t7, 0, 0, 0", _first.Sent[^1]);

        // A text of 150 characters is cut to its first 99.
        _first.OnAdLoadFailed("ad", 509, new string('x', 150));
        Assert.Equal(new string('x', 99), _first.Parameters!["error_string"]);
    }

    [Fact]
    public void Amounts_are_counted_as_missing_while_no_game_is_loaded()
    {
        using GameHost host = NewHost();
        // Without a loaded game the ticket count cannot be read. That is logged, and the event
        // goes out all the same with False.
        host.Expect("Error getting ad tickets count");
        _first.OnAdOffer("drone");
        Assert.Equal("ad_offer: drone, False", _first.Sent[^1]);

        host.Expect("Error getting ad tickets count");
        _first.OnSessionStarted();
        // The blanks between the commas are null or empty values, which string.Join writes as
        // nothing.
        Assert.Equal("session_started: 0, 0, 0, 0, 0, 0, , , -1, , , ", _first.Sent[^1]);
    }

    [Fact]
    public void The_end_of_a_stage_tells_what_was_reached_and_starts_the_earnings_over()
    {
        using GameHost host = NewHost();
        Town town = host.NewTown();
        PlayerSaveState.Instance.Initialized = true;
        town.AddCurrency("soft");
        Generator mill = town.AddOwnedBusiness("mill", units: 3);
        UpgradeableCurrency card = town.AddCard("baker", [2, 5], town.PayoutModifier("mill", 1, 2, 3));
        town.Give("baker", 9);
        town.Open();
        card.Upgrade(town.Content, null!, 0);
        DependencyContainer services = town.Container;
        // The test checks none of the amounts behind these ids, so all five may name the same
        // currency.
        services.Bind<ISharedContent>(new SharedContent(Town.Author<SharedContentData>(new
        {
            id = "shared",
            hardCurrencyId = Town.Cash,
            adTicketsCurrencyId = Town.Cash,
            timeskip1HourCurrencyId = Town.Cash,
            timeskip4HourCurrencyId = Town.Cash,
            timeskip24HourCurrencyId = Town.Cash,
        })));
        PexilLoader.Instance.CurrentStage = town.Stage;
        var stats = new SceneObject("app").Add<EntityStats>();
        stats.Initialize(services);
        services.Bind(stats);
        // Read after the upgrade, because the card modifies the mill's payout and the event must
        // report the rate that is in force.
        double earned = mill.payoutCurrencyPerSecond;

        _first.OnLevelStart(0, "mg01", "stage_001");
        // These 30 seconds between start and end are the completion time expected below.
        host.Run(TimeSpan.FromSeconds(30));
        _first.OnLevelEnd("mg01:stage_001", 4);

        Assert.Equal((earned, 30.0), (_first.Parameters!["cash_earn_rate"], _first.Parameters["real_time_to_complete_seconds"]));
        CurrencyInfo baker = Assert.Single((List<CurrencyInfo>)_first.Parameters["business_cards"]!);
        // Nine cards were given and the first upgrade cost 2 of them, so 7 are left at level 1,
        // while the total earned stays 9.
        Assert.Equal(("baker", 1, 7, 9), (baker.id, baker.lvl, baker.qty, baker.total_earned));
        BusinessInfo business = Assert.Single((List<BusinessInfo>)_first.Parameters["business_progress"]!);
        Assert.Equal(("mill", 3, earned), (business.business_id, business.customers, business.cash_earn_rate));

        // A bonus for a business that the stats no longer hold must still go out, with 0 in the
        // last place.
        stats.StageGenerators.Clear();
        _first.OnBusinessBonus("mill", 3, []);
        Assert.Equal("business_bonus: mill, 3, 0", _first.Sent[^1]);
    }

    /// <summary>
    /// Zero does not count although it is a multiple of every step. 15 counts but 125 does not, so
    /// the steps are wider than five by then.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(10, true)]
    [InlineData(11, false)]
    [InlineData(15, true)]
    [InlineData(120, true)]
    [InlineData(125, false)]
    public void Finished_stages_count_in_steps(int stage, bool counts) => Assert.Equal(counts, _first.ShouldCompletedStageBeTracked(stage));

    /// <summary>
    /// Queueing is off unless asked for, so an event fired without it is lost to a service that is
    /// not ready.
    /// </summary>
    private static void Fire(Action<AnalyticsPlatform> fire, bool allowQueueing = false) =>
        AnalyticsMediator.Instance.FireEvent(fire, allowQueueing);

    private GameHost NewHost()
    {
        var host = new GameHost();
        // The factory returns the same two sinks whenever it is called, so the test's fields see
        // everything the mediator sends. The caller has to dispose of the host.
        ProcessState.Set(new AnalyticsMediator(() => [_first, _second]));
        return host;
    }

    private sealed class Sink : AnalyticsPlatform
    {
        public readonly List<string> Sent = [];
        public OrderedDictionary<string, object?>? Parameters;
        public bool IsReady = true;
        public Exception? Failure;

        public override bool Ready => IsReady;

        public override void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters)
        {
            // Throws before anything is recorded, so a failing sink keeps its earlier Sent and
            // Parameters.
            if (Failure is not null) throw Failure;
            Parameters = parameters;
            Sent.Add(parameters is null ? eventName : $"{eventName}: {string.Join(", ", parameters.Values)}");
        }
    }
}

/*
 * Compares what happens in the game with what ends up in the log each service keeps in the
 * analytics folder. One test plays a full day, two hand events straight to a sink to see its
 * limits and its choice, and the last moves the clock to count sessions. Lines parses a log and
 * Events takes the names from it. The game_server log keeps its names under "EventName", so it is
 * read through Lines alone.
 */
using System.Text.Json.Nodes;
using Core.Analytics;
using Platform.Ads;
using Platform.Store;
using Tests.Ui.Main;
using Veltrane;

namespace Tests.Services;

/// <summary>What each analytics service gets of the game, read from its log.</summary>
public class SinkTests
{
    [Fact]
    public void After_the_first_day_each_service_has_its_share_and_a_start_anew_doubles_nothing()
    {
        using var game = new WholeGame();
        FacebookAppEvents.Service.Initialize();
        // Loads the game a second time before anything is played. Listeners left over from the
        // first load would send events twice, which the checks for single events below would
        // catch.
        Scenes.Load("scene_loading");
        game.Host.Run(0.2);
        game.Host.AwaitGame();
        GameTime.TargetFrameRate = 10;
        var player = new Player(game.Host);
        // Stops as soon as the button is seen and fails after an hour of game time without it.
        Assert.True(player.PlayUntil(() => player.Sees("GiverButton"), TimeSpan.FromHours(1)));
        game.EndTheDay();
        game.PlayEvening();
        // Leaving the foreground sends the events still waiting for a batch, so the logs are
        // complete before they are read.
        game.Host.Focus(false);
        game.Host.Run(1);

        AssertOnce(Events("hosted"), "session_started", "level_end", "COMPLETE_LEVEL_1");
        AssertOnce(Events("social"), "fb_mobile_level_achieved", "COMPLETE_LEVEL_1");
        AssertOnce(Events("attribution"), "vuxo_app_install", "af_level_achieved", "COMPLETE_LEVEL_1");
        Assert.DoesNotContain("business_collected", Events("hosted"));
        Assert.Contains("earn_virtual_currency", Events("hosted"));
        Assert.Single(Lines("attribution"), line => line.ContainsKey("start"));

        JsonObject[] stream = Lines("game_server");
        AssertOnce([.. stream.Select(line => (string)line["EventName"]!)], "session_start", "session_started", "level_end");
        // The numbers must run from 0 without a gap or a repeat: three lines have 0, 1 and 2. They
        // are sorted first, so the order of the lines does not matter.
        Assert.Equal(Enumerable.Range(0, stream.Length), stream.Select(line => (int)line["Parameters"]!["event_seq"]!).Order());
        JsonNode end = stream.Single(line => (string?)line["EventName"] == "level_end")["Parameters"]!;
        Assert.Equal(("mg01:mg01_season001", 1, "ANDROID"), ((string?)end["stage_name"], (int)end["lifetime_event_count"]!, (string?)end["platform"]));
        // The upload token must not get into the log along with the events.
        Assert.DoesNotContain(GamePlatformSettings.Instance.AnalyticsUploadToken, string.Concat(stream.Select(line => line.ToJsonString())));

        static void AssertOnce(string[] sent, params string[] names) => Assert.All(names, name => Assert.Single(sent, name));
    }

    [Fact]
    public void The_hosted_service_gets_nothing_beyond_its_limits()
    {
        using var host = new GameHost();
        OrderedDictionary<string, object?> parameters = new() { ["flag"] = true, ["none"] = null, ["text"] = new string('t', 150) };
        for (int i = 0; i < 30; i++) parameters["n" + i] = i;
        var sink = new FirebaseAnalyticsPlatform();
        sink.OnEventDictionary("ls_main_plotpoint_data_loading_stage_1", null);
        // The first event is held back although its name has only 38 characters. This one has 41
        // and is cut to 39 plus a "!", which makes 40.
        sink.OnEventDictionary(new string('e', 41), parameters);

        Assert.Equal([new string('e', 39) + "!"], Events("hosted"));
        JsonObject sent = Lines("hosted")[^1]["value"]!.AsObject();
        // Of the 33 parameters 25 arrive: the text and n0 to n23. The flag and the null are
        // therefore dropped without using up a place. The text is cut to 99 characters plus the
        // mark.
        Assert.Equal((25, new string('t', 99) + "!", "n23"), (sent.Count, (string?)sent["text"], sent.Last().Key));
    }

    [Fact]
    public void The_attribution_service_hears_only_of_what_a_player_is_worth()
    {
        using var game = new WholeGame();
        // The start of the game has already logged events, so only those after this count belong
        // to the test.
        int before = Events("attribution").Length;
        var sink = new AppsFlyerAnalytics();
        sink.OnGoalTapped("any");
        sink.OnGamePassTierCollect("spring", "9", 0, "", 1, "free", 0);
        sink.OnGamePassTierCollect("spring", "10", 0, "", 1, "free", 0);
        sink.OnGamePassPremiumUnlocked("spring", "1", true, 1, 0, "gift");
        sink.OnInAppPurchase(new StoreProduct("pearls", 1.5m, "EUR"), 1.6m, null);
        sink.OnImpressionDataReady(new AdImpression("APPLOVINMAX", "unit", "", "", 0.25));
        // Tier 9, the tapped goal and the premium track received as a gift leave no trace; tier
        // 10, the purchase and the ad impression do.
        Assert.Equal(["battle_pass_tier_10_claim", "af_purchase", "ad_impression"], Events("attribution")[before..]);
        Assert.Equal(3, (int)Lines("attribution")[^1]["value"]!["mediationNetwork"]!);
    }

    /// <summary>
    /// The rows lie on both sides of the limit: 1795 seconds away continue session 1, 1801 begin
    /// session 2.
    /// </summary>
    [Theory]
    [InlineData(30 * 60 - 5, 1)]
    [InlineData(30 * 60 + 1, 2)]
    public void A_new_session_begins_after_half_an_hour_in_the_background(int seconds, int session)
    {
        using var game = new WholeGame();
        game.Host.Focus(false);
        game.Host.Clock.Advance(TimeSpan.FromSeconds(seconds));
        game.Host.Focus(true);
        Assert.Equal((session, session), (PexilInstallAnalytics.Instance.DeviceSessionID, AnalyticsSaveData.Instance!.accountSessionId));
        game.Restart();
        // A restart begins a new session however short the break was, so the count goes to 2 or 3,
        // while the launches stand at 2 in both cases.
        Assert.Equal((session + 1, 2), (PexilInstallAnalytics.Instance.DeviceSessionID, PexilInstallAnalytics.Instance.DeviceAppLaunchID));
    }

    /// <summary>
    /// Throws if the log does not exist, so the service must have written something before this is
    /// called.
    /// </summary>
    internal static JsonObject[] Lines(string service) =>
        [.. File.ReadLines(Path.Combine(Lantern.App.DataFolder, "analytics", service + ".jsonl")).Select(line => JsonNode.Parse(line)!.AsObject())];

    /// <summary>
    /// Lines without an "event", such as the attribution service's "start", give null and are
    /// dropped by OfType.
    /// </summary>
    private static string[] Events(string service) => [.. Lines(service).Select(line => (string?)line["event"]).OfType<string>()];
}

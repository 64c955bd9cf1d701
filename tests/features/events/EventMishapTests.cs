/*
 * Puts timed events through what can go wrong around them: too early a day, a paused or cancelled
 * event, slow or failing downloads, a failing loader and links that come before there is an event.
 * Trouble is made through three hooks: Delivery for sizes, delays and failures of assets, Tell for
 * what the calendar says, and PexilLoader.OnProgress for the loader. A test that breaks an entry
 * lifts the trouble again, expects to land at home, and then enters the event to show that nothing
 * stays broken. The first test needs no game and reads only the authored data.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Core;
using Core.Json;
using Platform;
using Platform.AssetDelivery;
using Platform.GameServer;
using Services.AssetBundles;
using UI.Modals;
using UI.Modals.EventModals;
using UI.Screens;
using Veltrane;
using static Tests.Festivities;

namespace Tests.Features.Events;

public class EventMishapTests
{
    /// <summary>
    /// The cast holds only while the tests' local delivery is installed in AssetManager.
    /// </summary>
    private static LocalAssetDelivery Delivery => (LocalAssetDelivery)AssetManager.Delivery;

    /// <summary>
    /// Parsed anew at each use, so no caller sees what another has done to the nodes.
    /// </summary>
    private static JsonArray Entries => ServerJson.Parse(ContentPack.Default.ReadText("server/events.json"))!.AsArray();

    [Fact]
    public void At_any_hour_exactly_one_event_runs_or_is_announced_and_each_has_its_tip()
    {
        // Looks at 360 hours one by one. An entry counts if it runs or if its start, less its
        // announcedHours, has come: with 12 announced hours a start 10 hours off counts, and one
        // 24 hours off does not. Single fails on a gap as well as on an overlap.
        for (DateTimeOffset now = Regatta; now < Regatta.AddDays(15); now = now.AddHours(1))
            Assert.Single(Entries, entry => Recurrence.Read(entry!).RunningOrNext(now).Start.AddHours(-(double)entry!["announcedHours"]!) <= now);
        var tips = AuthoredData.Game.Load<EventProTips>("event_tips");
        // The tip itself is dropped here; the check is that TipFor does not throw for the id.
        Assert.All(Entries, entry => tips.TipFor((string)entry!["event"]!["id"]!));
    }

    [Fact]
    public void Before_its_day_an_event_can_only_be_looked_at()
    {
        using var game = new WholeGame(day: 4, at: Regatta);
        game.TapEventButton("Unlock");
        game.Look(game.Dialog<EventComingSoonModal>(), "event_locked");
        Assert.Contains("day 5", game.Text("Content/Locked"));
    }

    [Fact]
    public void An_event_that_is_paused_too_new_or_cancelled_says_so()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.Host.Run(1);
        Tell(game, item => (item.paused, item.announcement) = (true, "The lake is being refilled."));
        game.TapEventButton("Announcement");
        game.Look(game.Dialog<EventAnnouncementModal>(), "event_paused");
        game.Tap("Fine");
        Assert.True(game.Event.Paused);

        // Tell starts from a fresh copy of the entry, so the pause set above is gone and only the
        // update is asked for.
        Tell(game, item => item.requiresUpdate = true);
        game.TapEventButton("Update");
        game.Look(game.Dialog<UpdateRequiredEventModal>(), "event_update");

        Tell(game, item => item.cancelled = true);
        game.TapEventButton("Announcement");
        game.Tap("Fine");
        Assert.False(game.Sees("Event/Views"));
    }

    [Fact]
    public void A_large_download_is_asked_about_and_a_slow_one_can_be_given_up()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        // Exactly the limit, so the question must come at the limit and not just above it. A limit
        // of 10 MB makes 10,485,760 bytes.
        Delivery.Sizes["ev01"] = GameSettings.Instance.PromptToDownloadLimitMB * 1024L * 1024;
        game.TapEventButton("InProgress");
        game.Tap("Enter");
        game.Look(game.Dialog<EventDownloadRequiredModal>(), "event_download");
        Assert.EndsWith("MB", game.Text("Content/Size"));

        game.Host.Tolerate("The operation was canceled");
        // Longer than the 14 seconds allowed below, so the way to cancel has to appear while the
        // first delayed request is still open.
        Delivery.Conduct.Delay = TimeSpan.FromSeconds(15);
        game.Tap("Enter");
        Assert.True(game.Host.RunUntil(() => game.Sees("CancelFooter"), TimeSpan.FromSeconds(14)));
        // Lifted before the tap, so that the way home is not slowed as well.
        Delivery.Conduct.Delay = TimeSpan.Zero;
        game.Tap("CancelFooter/Cancel");
        game.Host.Run(10);
        game.AwaitContent(inEvent: false);
        Assert.Empty(game.Host.Dialogs);
        // Without this the next entry would stop at the question about the size, which EnterEvent
        // does not answer.
        Delivery.Sizes.Clear();
        game.EnterEvent();
    }

    [Fact]
    public void An_entry_that_fails_leads_home_without_the_tips()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.Host.Tolerate("The ferry has sunk");
        game.TapEventButton("InProgress");
        game.Host.Tap("Enter");
        // The failure is set only once the loading screen is up, so that it strikes the entry and
        // not the dialog before it.
        game.Host.RunUntil(() => SceneObject.FindAny<EventLoadingScreen>() is not null);
        Delivery.Conduct.Failure = new IOException("The ferry has sunk");
        Assert.True(game.Host.RunUntil(() => game.Host.Dialogs.Count == 1, TimeSpan.FromMinutes(2)));
        // Has to be lifted before the answer, or the way home would fail too.
        Delivery.Conduct.Failure = null;

        game.Host.Answer("Try again");
        game.AwaitContent(inEvent: false);
        Assert.IsNotType<EventTipsModal>(game.Screens.ActiveModal);
        game.EnterEvent();
    }

    [Fact]
    public void After_a_restart_that_fails_the_game_recovers_once()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.Host.Tolerate("The plug is out");
        game.Host.Tolerate("Start event content loading stage failed");
        // A named function rather than a lambda at each place, so that the removal below matches
        // what was added. The event is static and would otherwise outlive this game.
        static void Fail(float progress) => throw new IOException("The plug is out");
        PexilLoader.OnProgress += Fail;
        game.TapEventButton("InProgress");
        game.Tap("Enter");
        Assert.True(game.Host.RunUntil(() => game.Host.Dialogs.Count == 2));
        PexilLoader.OnProgress -= Fail;

        // One answer for each of the two dialogs that are open.
        game.Host.Answer("Try again");
        game.Host.Answer("Try again");
        game.AwaitContent(inEvent: false);
        Assert.Empty(game.Host.Dialogs);
        game.EnterEvent();
    }

    [Fact]
    public void A_link_taps_the_button_and_each_link_has_its_own_retries()
    {
        using var game = new WholeGame(day: 6, at: Regatta.AddHours(-25));
        var bus = game.Get<IActionManager>();
        void Follow() => bus.DispatchEventImmediate(bus.GetEvent<DeepLinkEventButtonInvocationEvent>());
        game.Host.Expect("The event button failed to manually invoke");
        Follow();
        game.Host.Run(7);
        game.Dialog<DeepLinkNoEventModal>().Close();

        // The first link has used up its tries by now. This one must wait with tries of its own,
        // so nothing is shown after 2 seconds, and it still finds the event that Tell brings
        // afterwards.
        Follow();
        game.Host.Run(2);
        Assert.Null(game.Screens.ActiveModal);
        game.Host.ServerFaults.Add(new ServerFault { Delay = TimeSpan.FromSeconds(4) });
        Tell(game, _ => { });
        game.Host.Run(7);
        game.Dialog<EventComingSoonModal>().Close();
        // Time for a leftover try to open the dialog a second time, which it must not do.
        game.Host.Run(1);
        Assert.Null(game.Screens.ActiveModal);
    }

    /// <summary>Tells the game of the first regatta as the server would, with a change.</summary>
    private static void Tell(WholeGame game, Action<EventCalendarItemData> change)
    {
        // The entry describes an event that recurs, so the ids and times of its first round are
        // filled in below.
        var item = Entries[0]!["event"].Deserialize<EventCalendarItemData>(JsonForms.Wire)!;
        (item.id, item.contentInfo.id) = ("ev31_0", "ev01_0");
        (item.startTimestamp, item.endTimestamp) = (Regatta.ToUnixTimeSeconds(), Regatta.AddDays(3).ToUnixTimeSeconds());
        // Comes last, so that a test can override anything set above.
        change(item);
        game.Get<IEventCalendar>().SetCalendarItem(item);
    }
}

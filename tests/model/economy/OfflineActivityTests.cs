/*
 * Checks what a town earns while the game does not run, and what it stores when it is paused.
 * host.Clock.Advance lets time pass unseen; opening a town, OnApplicationPaused(false) or
 * EvaluateOfflineActivity then catches up, while OnApplicationPaused(true) writes the forecast for
 * milestones. The default business pays 10 cash for a cycle of 10 seconds, so the expected sums
 * are numbers of cycles times payout, split where a boost ends. SetCap and HoldEvent prepare the
 * two special settings, a limit on offline time and an event with milestones.
 */
using Core;
using Platform.RemoteConfig;
using Services;
using Veltrane;

namespace Tests.Model.Economy;

public class OfflineActivityTests
{
    [Fact]
    public void With_the_cap_on_nothing_beyond_it_is_paid_not_even_later()
    {
        using var host = new GameHost();
        // The cap has to be in place before a town opens and reckons its time away.
        SetCap(host, hours: 2);
        Town town = host.NewTown();
        town.AddOwnedBusiness("bakery");
        TimedBoost festival = town.AddBoost("festival", 3 * 3600, 3 * 3600, town.PayoutModifier(null, 2));
        town.Open();
        festival.IncrementDuration();
        host.Run(seconds: 4);
        string save = town.Close();

        host.Clock.Advance(TimeSpan.FromHours(5));
        // The save carries progress, not definitions, so the business and the boost are added
        // again with the same values. The listener must also stand before Open, which is where the
        // catching up happens.
        town = host.NewTown(save);
        Generator bakery = town.AddOwnedBusiness("bakery");
        town.AddBoost("festival", 3 * 3600, 3 * 3600, town.PayoutModifier(null, 2));
        long timeOffline = 0;
        town.Bus.SubscribeEventListener<OfflineProgressEvent>(progress => timeOffline = progress.timeOffline);
        town.Open();

        Assert.Equal(TimeSpan.FromHours(2).TotalMilliseconds, timeOffline);
        // Two hours hold 7200 / 10 = 720 cycles, doubled to 20 each. The boost would have lasted
        // for a third hour, but that lies beyond the cap.
        Assert.Equal(720 * 20, town.CashHeld);
        // The 4 seconds run before closing are kept, so the next cycle ends after 6 more: not yet
        // at 5.8, but at 6.2. It pays 10, because the boost ran out during the five real hours.
        host.Run(seconds: 5.8);
        Assert.Equal(720 * 20, town.CashHeld);
        host.Run(seconds: 0.4);
        Assert.Equal(720 * 20 + 10, town.CashHeld);
        Assert.Single(town.TimersOf(bakery));
    }

    [Fact]
    public void A_refresh_in_the_middle_of_a_collection_pays_nothing_twice()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddOwnedBusiness("bakery");
        town.Open();
        // The first payment itself triggers the refresh, so the business is reset while its
        // collection is still under way. The hour must still pay 360 cycles once and leave a
        // single timer.
        town.Bus.SubscribeOnce<CurrencyChangedEvent>(_ => bakery.RefreshCache());

        host.Clock.Advance(TimeSpan.FromHours(1));
        town.Offline.EvaluateOfflineActivity();

        Assert.Equal(3600, town.CashHeld);
        Assert.Single(town.TimersOf(bakery));
    }

    [Fact]
    public void A_clock_that_is_corrected_by_decades_costs_no_cash()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddOwnedBusiness("bakery", new { baseSpeed = 0.5 });
        town.Open();

        // 56 years of half-second cycles are about 3.5 billion, more than an int can hold. The
        // count stops at int.MaxValue instead of wrapping into a negative payment.
        host.Clock.Advance(TimeSpan.FromDays(56 * 365));
        town.Offline.EvaluateOfflineActivity();

        Assert.Equal(10.0 * int.MaxValue, town.CashHeld);
    }

    [Theory]
    [InlineData(long.MaxValue)]
    [InlineData(long.MinValue)]
    public void A_stamp_that_is_no_date_counts_as_none(long stamp)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddOwnedBusiness("bakery");
        // Neither extreme can be turned into a date. The town must open without a catch-up, so the
        // 11 seconds pay one ordinary cycle.
        town.Content.contentSavedData.timeModified = stamp;
        town.Open();

        host.Run(seconds: 11);

        Assert.Equal(10, town.CashHeld);
    }

    [Fact]
    public void A_boost_counts_to_its_very_end_for_every_business()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        TimedBoost festival = town.AddBoost("festival", 60, 120, town.PayoutModifier(null, 2));
        festival.IncrementDuration();
        town.AddOwnedBusiness("bakery");
        town.AddOwnedBusiness("florist");
        town.Open();
        // Extended for 89.9 seconds from now, it has a timer of whole seconds, which ends first.
        host.Run(seconds: 30.1);
        festival.IncrementDuration();
        // Give sets the amount and does not add to it. This removes the 120 cash that the two
        // businesses earned in three doubled cycles, so that the sum below covers just the time
        // away.
        town.Give(Town.Cash, 0);

        host.Clock.Advance(TimeSpan.FromHours(1));
        town.Offline.OnApplicationPaused(false);

        // Of the 360 cycles since then, 8 ended during the festival, and the ninth with it.
        Assert.Equal(2 * (8 * 20 + 352 * 10), town.CashHeld);
        Assert.False(festival.canBeApplied);
    }

    [Fact]
    public void Boosts_that_ran_out_end_one_after_the_other()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        TimedBoost parade = town.AddBoost("parade", 1800, 1800, town.PayoutModifier(null, 5));
        TimedBoost festival = town.AddBoost("festival", 600, 600, town.PayoutModifier(null, 2));
        town.AddOwnedBusiness("bakery");
        town.Open();
        // Both boosts start together, but the one added first ends last, so they have to be worked
        // off by their ends and not by their order in the town.
        parade.IncrementDuration();
        festival.IncrementDuration();
        host.Run(seconds: 5);

        host.Clock.Advance(TimeSpan.FromHours(1));
        town.Offline.OnApplicationPaused(false);

        // The cycle that ends with a boost is no longer boosted.
        Assert.Equal(59 * 100 + 120 * 50 + 181 * 10, town.CashHeld);
    }

    [Fact]
    public void Without_a_time_stamp_there_is_no_time_away()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddOwnedBusiness("bakery");
        town.Content.contentSavedData.timeModified = 0;
        // The event before a catch-up must not even be raised, so the listener fails the test by
        // being called.
        town.Bus.SubscribeEventListener<OfflineProgressEventBefore>(_ => Assert.Fail("There is nothing to catch up with."));
        town.Open();
        host.Run(seconds: 10.1);
        Assert.Equal(10, town.CashHeld);
    }

    [Fact]
    public void A_device_clock_that_went_back_takes_nothing_and_the_game_goes_on()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddOwnedBusiness("bakery");
        town.Open();
        host.Run(seconds: 15);
        long timeOffline = 0;
        town.Bus.SubscribeEventListener<OfflineProgressEvent>(progress => timeOffline = progress.timeOffline);
        // The negative time is passed on to listeners as it is, but it takes back none of the 10
        // cash earned before. The timers must follow the clock backwards, or they would stand
        // still for an hour.
        host.Clock.SetUtcNow(host.Clock.GetUtcNow().AddHours(-1));
        town.Offline.OnApplicationPaused(false);

        Assert.Equal(-3_600_000, timeOffline);
        Assert.Equal(10, town.CashHeld);
        Assert.Equal(TimerUtil.ToTimestampMs(Clock.UtcNow), town.Timers.timestampInMilliseconds);
    }

    [Fact]
    public void Milestones_are_foretold_one_after_the_other_from_the_automated_income()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddOwnedBusiness("bakery", new { basePayout = 1000, baseSpeed = 1 });
        TimedBoost festival = town.AddBoost("festival", 60, 60, town.PayoutModifier(null, 2));
        EventSettings settings = HoldEvent(
            town, ["first", "second", "third"],
            new("first", Town.Cash, 150_000), new("unknown", Town.Cash, 50_000), new("second", Town.Cash, 50_000), new("third", Town.Cash, 1e300));
        town.Open();
        festival.IncrementDuration();

        host.Expect("Milestone Completion Info for Milestone Id unknown not found");
        town.Offline.OnApplicationPaused(true);

        // Twice the income for a minute, then 1 a millisecond.
        long now = town.Timers.timestampInMilliseconds;
        // 1000 cash a second is 1 a millisecond. The boosted minute brings 120,000, and the
        // missing 30,000 take 30 seconds more, so the first is due at 90,000. The second starts
        // from there and adds 50,000, and 1e300 would exceed a long, so it becomes long.MaxValue.
        Assert.Equal(
            [now + 90_000, now + 140_000, long.MaxValue],
            settings.eventSettingsSavedData.milestoneCompletionInfo!.Select(info => info!.completionTime));
        // The projection has two parts, the boosted minute and the time after it.
        Assert.Equal(2, PlayerSaveState.Instance.Root.EventSave.ContentSavedData.payoutProjection!.Length);
    }

    [Fact]
    public void Without_an_income_the_stored_projection_stays_when_no_milestone_is_left()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        HoldEvent(town, []);
        town.Open();
        town.Offline.OnApplicationPaused(true);
        // There is neither a business nor a milestone here, so pausing must leave the empty
        // projection untouched.
        Assert.Null(PlayerSaveState.Instance.Root.EventSave.ContentSavedData.payoutProjection);
    }

    private static void SetCap(GameHost host, double hours)
    {
        var service = new LocalRemoteConfig(StandIns.Surroundings);
        // The values are published before Initialize, which is awaited so that they are known when
        // a town asks for them.
        service.Publish("MaximumOfflineEarning", "true");
        service.Publish("OfflineEarningTimeCapInHours", $"{hours}");
        ProcessState.Set(new PexilRemoteConfig(service));
        host.Await(PexilRemoteConfig.Instance.Initialize());
    }

    /// <summary>Makes the town an event whose settings know these milestones.</summary>
    private static EventSettings HoldEvent(Town town, string[] rewarded, params MilestoneData[] milestones)
    {
        // The rewarded ids and the milestones are separate lists, so a test can leave out a
        // milestone on purpose. The rewards decide which completion infos exist.
        var settingsData = new EventSettingsData("settings", "town", "main", Array.ConvertAll(rewarded, id => new MilestoneRewardTarget(id, Town.Cash, 1)));
        var settings = new EventSettings(new EventSettingsParameters
        {
            eventSettingsData = settingsData,
            eventSettingsSavedData = (EventSettingsSavedData)settingsData.CreateSavedData(),
            eventManager = town.Bus,
            currencyManager = town.Currencies,
            timerService = town.Timers,
        });
        var events = town.Container.Resolve<IEventContentManager>();
        events.RegisterEventSettings(settings);
        // Replaces the content of the town, so call this before Open. Its saved data is the object
        // in the player's save, which is where the tests read the stored projection.
        town.Content = new EventContent(new EventContentParameters
        {
            contentData = new EventContentData("town", ["town001"], [], Array.ConvertAll(milestones, milestone => milestone.id)),
            contentSavedData = PlayerSaveState.Instance.Root.EventSave.ContentSavedData,
            contentInfo = new EventContentInfo { id = "town" },
            actionManager = town.Bus,
            timerService = town.Timers,
            eventContentManager = events,
            milestones = Array.ConvertAll(milestones, data => new Milestone(new MilestoneParameters
            {
                milestoneData = data,
                milestoneSavedData = new MilestoneSavedData(),
                eventManager = town.Bus,
            })),
        });
        return settings;
    }
}

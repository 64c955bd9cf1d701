/*
 * Plays the season pass through the whole game and checks its calendar, tasks, points and tiers. A
 * test starts a PassPlay, moves the game by cards, lanterns, claims or time, and then reads Pass,
 * State or the player's balance. Claiming a task here pays even when its goal is not met, which is
 * how the tests gather points quickly. Most changes show only after some frames or seconds, so the
 * runs and waits before an assertion belong to the test.
 */
using System.Runtime.CompilerServices;
using Features.GamePass;
using UI;
using Veltrane;
using TaskStatus = Features.GamePass.TaskStatus;

namespace Tests.Features.SeasonPass;

public class PassRulesTests
{
    private static readonly TimeSpan Day = TimeSpan.FromDays(1), Hour = TimeSpan.FromHours(1);

    [Fact]
    public void The_pass_begins_on_the_morning_of_the_seventh_day()
    {
        // The introductions are skipped with null checks, so this start works although there is no
        // pass yet.
        using var play = new PassPlay(day: 6);
        Assert.Null(GamePassFacade.Instance);
        Assert.False(play.Game.Sees("SeasonPass"));
        play.Game.EndTheDay();
        play.Game.PlayEvening();
        Assert.True(play.Host.RunUntil(() => play.Game.Sees("SeasonPass")));
        Assert.NotNull(play.Offered("DefaultA")!.GetTaskObject());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(14)]
    public void Every_task_of_a_pass_gets_a_goal_that_is_not_yet_met(int daysLater)
    {
        // Fourteen days after Monday 2 March is 16 March, which lies in the next pass, "apples_2".
        using var play = new PassPlay(at: PassPlay.Monday.AddDays(daysLater));
        for (int day = 0; day < 5; day++)
        {
            List<ITask> tasks = play.Pass.TaskScheduler.CurrentActiveTasks;
            // The count has to hold again on each of the five days, after all tasks were claimed
            // and a night has gone by.
            Assert.Equal(6, tasks.Count(task => task.GetTaskObject() is GoalTaskObject { Goal.canClaim: false }));
            tasks.ForEach(task => play.Facade.GamePassRunner.ClaimTask(task.GetState()));
            play.Wait(Day);
        }
    }

    [Fact]
    public void The_free_crate_counts_for_its_task()
    {
        using var play = new PassPlay();
        // One grant meets the whole goal, but the task only becomes ready; its points wait for the
        // claim.
        play.Game.Stats.StoreCoolerTimedReward!.GrantRewards(friendBonus: false, SprayVisuals.Disabled, ParticleCount.Default);
        Assert.Equal(TaskStatus.ReadyForClaim, play.Offered("Daily01")!.Status);
    }

    [Fact]
    public void Playing_moves_a_task_and_its_claim_reaches_tiers_on_both_tracks()
    {
        using var play = new PassPlay();
        // Monday 09:00 is 2 days and 15 hours after the start on Friday at 18:00. That is the
        // third day, as the first counts as 1.
        Assert.Equal(("lanterns_2", GamePassStatus.Started, 3), (play.Pass.Id, play.Pass.Status, play.Pass.UserStartDay));
        Assert.NotNull(play.Pass.Theming!.BackgroundImage);

        ITask cards = play.Offered("Daily11")!;
        play.Game.Give("mg01_hazel_card", 14);
        // 14 cards fall short and 17 are enough, so the cards of both characters must go into one
        // sum.
        Assert.Equal((14, false), (play.Progress("Daily11"), cards.Status == TaskStatus.ReadyForClaim));
        play.Game.Give("mg01_basil_card", 3);
        Assert.Equal(TaskStatus.ReadyForClaim, cards.Status);
        play.Claim(cards);

        Assert.Equal(25, play.Points);
        Assert.Null(play.Offered("Daily11"));
        // 25 points reach the first tier but not the second. On the first track the tier being
        // worked on is Active, while on the second track it stays Locked.
        Assert.Equal([TrackRewardStatus.ReadyToClaim, TrackRewardStatus.Active, TrackRewardStatus.Locked], Statuses(0));
        Assert.Equal([TrackRewardStatus.ReadyToClaim, TrackRewardStatus.Locked, TrackRewardStatus.Locked], Statuses(1));
        // Read after the task was claimed, so that the difference is the prize of the tier alone.
        double pearls = play.Game.Stats.HardCurrencyAmount;
        play.ClaimTier(1);
        Assert.Equal(pearls + 5, play.Game.Stats.HardCurrencyAmount);

        IEnumerable<TrackRewardStatus> Statuses(int track) => play.State.Tracks[track].Rewards.Take(3).Select(reward => reward.Status);
    }

    [Fact]
    public void Daily_slots_go_through_the_groups_in_the_order_of_their_names()
    {
        // Group names are compared as text, so "10" comes before "2" and "3". The first slot takes
        // the first row of each group in turn: a, b, c, and a again. Only group "2" has a second
        // row, so the other slot gets d every day. The 3.9 days make four tasks a slot, and the
        // number after the id is the day, from 0.
        var data = new DailyTasksData { DailyTasks = [Row("2", "b"), Row("10", "a"), Row("2", "d"), Row("3", "c")] };
        List<ITask> tasks = DailyTasksBuilder.CreateTasks(data, DateTime.UnixEpoch, DateTime.UnixEpoch.AddDays(3.9));
        Assert.Equal(
            ["Daily01: a_0 b_1 c_2 a_3", "Daily11: d_0 d_1 d_2 d_3"],
            tasks.GroupBy(task => task.GroupId, task => task.TaskId).Select(slot => $"{slot.Key}: {string.Join(' ', slot)}"));

        static DailyTask Row(string group, string id) => new() { Group = group, ID = id };
    }

    [Fact]
    public void A_default_task_repeats_and_a_chain_of_quests_ends()
    {
        using var play = new PassPlay();
        play.Earn(30);
        // Three claims of 10 points each; after each one the same task is Started again.
        Assert.Equal((30, 3, TaskStatus.Started), (play.Points, play.Offered("DefaultA")!.NumberOfTimesClaimedBefore, play.Offered("DefaultA")!.Status));

        // The claim puts the next quest of the chain into the slot, and only cards given from then
        // on count for it.
        play.Claim(play.Offered("QuestA")!);
        play.Game.Give("mg01_hazel_card", 4);
        Assert.Equal(("quest_a2_cards_1", 4), (play.Offered("QuestA")!.TaskId, play.Progress("QuestA")));
        while (play.Offered("QuestA") is { } quest) play.Claim(quest);
        // Restarted to show that a finished chain stays finished once loaded. The 280 points are
        // 30 from the default task and 250 from the chain.
        play.Restart();
        Assert.Equal((280, null), (play.Points, play.Offered("QuestA")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_midnight_a_resting_slot_offers_a_task_that_counts(bool isRestarted)
    {
        using var play = new PassPlay();
        // Claimed without its goal being met; the slot then rests until the day changes.
        play.Claim(play.Offered("Daily11")!);
        if (isRestarted) play.Restart(Day);
        else play.Wait(Day);

        // The lanterns are given and taken away again, so only the spending counts and the balance
        // stays as it was.
        play.SpendLanterns(40);
        Assert.Equal(("daily_b_spend_1", 40), (play.Offered("Daily11")!.TaskId, play.Progress("Daily11")));
        // One midnight may open the tasks with index 1, but none of the days after that.
        Assert.All(play.Pass.Tasks.Where(task => task is { TaskType: TaskType.Daily, InternalIndex: > 1 }), task => Assert.Equal(TaskStatus.NotStarted, task.Status));
    }

    [Fact]
    public void Claiming_what_was_done_yesterday_leaves_the_task_of_today()
    {
        using var play = new PassPlay();
        // Kept from before midnight, because the slot will offer another task by the time this one
        // is claimed.
        ITask yesterday = play.Offered("Daily11")!;
        play.Game.Give("mg01_hazel_card", 15);
        play.Wait(Day);
        play.Claim(yesterday);
        Assert.Equal((25, "daily_b_spend_1"), (play.Points, play.Offered("Daily11")?.TaskId));
    }

    /// <summary>
    /// In New York it is 01:00 on a day of 23 hours, so midnight is 22 hours away and not 23. In
    /// Havana it is noon, and the clocks go from 00:00 straight to 01:00, so the coming day has no
    /// midnight on the clock.
    /// </summary>
    [Theory]
    [InlineData("UTC", "2026-02-27T20:00Z")]
    // Here summer time begins an hour later, and there at midnight.
    [InlineData("America/New_York", "2026-03-08T06:00Z")]
    [InlineData("America/Havana", "2026-03-07T17:00Z")]
    public void A_day_lasts_until_its_tasks_change(string zone, string at)
    {
        using var play = new PassPlay(at: DateTimeOffset.Parse(at, System.Globalization.CultureInfo.InvariantCulture));
        play.Host.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        // The zone changes while the game runs, so it gets a frame before its tasks are read.
        play.Host.Step();
        string first = play.Offered("Daily11")!.TaskId;
        TimeSpan left = play.Facade.TimerService.GetRemainingTimeTillTheEndOfDay();
        // Looks on both sides of the boundary: a minute before it the task must be the same, and
        // at it another. An error of an hour in the remaining time fails one of the two.
        play.Wait(left - TimeSpan.FromMinutes(1));
        Assert.Equal(first, play.Offered("Daily11")!.TaskId);
        play.Wait(TimeSpan.FromMinutes(1));
        Assert.NotEqual(first, play.Offered("Daily11")!.TaskId);
    }

    [Fact]
    public void A_claimed_tier_is_not_paid_again_when_its_points_are_lost()
    {
        using var play = new PassPlay();
        ITask task = play.Offered("QuestA")!;
        play.Claim(task);
        play.ClaimTier(1);
        double pearls = play.Game.Stats.HardCurrencyAmount;
        // As if the pass had the task no longer.
        task.ForceSetStatus(TaskStatus.Started);
        // Points follow from the tasks that are claimed, so resetting the quest took its points
        // away. Had they stayed, there would now be more than 10.
        play.Earn(10);
        Assert.Equal((10, TrackRewardStatus.Claimed, TrackRewardStatus.Active), (play.Points, play.State.Tracks[0].Rewards[0].Status, play.State.Tracks[0].Rewards[1].Status));
        // Finalizing pays tiers that are still open; the first was paid already, so the pearls
        // must not move.
        play.Facade.GamePassRunner.FinalizeGamePass(1, 1, 0);
        Assert.Equal(pearls, play.Game.Stats.HardCurrencyAmount);
    }

    [Fact]
    public void Changes_are_told_once_a_frame_even_when_somebody_has_read_them()
    {
        using var play = new PassPlay();
        List<bool> told = [];
        play.Pass.GamePassStateChanged += told.Add;
        GamePassState before = play.State;
        // Reading twice without a change gives the same object, and the read must not use up the
        // notice that is due.
        Assert.Same(before, play.State);
        // Two changes in one frame raise the version by two but are told together. The critical
        // one comes first, to show that a later harmless one does not hide it.
        play.Pass.SetGamePassStateChanged(critical: true);
        play.Pass.SetGamePassStateChanged(critical: false);
        Assert.Equal(before.StateVersion + 2, play.State.StateVersion);
        play.Host.Step(3);
        Assert.Equal([true], told);
    }

    [Fact]
    public void An_ended_pass_waits_for_the_player_then_pays_the_open_track_and_makes_way()
    {
        using var play = new PassPlay();
        play.Earn(30);
        // This is 14 March. The pass ended on the 12th at 18:00 and the next began on the 13th at
        // 18:00, yet the old one stays until it is finalized.
        play.Restart(12 * Day);
        Assert.Equal(("lanterns_2", GamePassStatus.EndedNotClaimed), (play.Pass.Id, play.Pass.Status));
        (double pearls, double lanterns) = (play.Game.Stats.HardCurrencyAmount, play.Game.Stats.SoftCurrencyAmount);

        play.Facade.GamePassRunner.FinalizeGamePass(2, 2, 2);
        play.Host.Run(0.2);
        // The 30 points reached two tiers of the first track: 5 pearls for the first and 300
        // lanterns for the second.
        Assert.Equal((pearls + 5, lanterns + 300), (play.Game.Stats.HardCurrencyAmount, play.Game.Stats.SoftCurrencyAmount));
        // The next pass does not come at once; eleven seconds are enough for the game to look for
        // it.
        play.Wait(TimeSpan.FromSeconds(11));
        Assert.Equal(("apples_2", GamePassStatus.Started, 0), (play.Pass.Id, play.Pass.Status, play.Points));
    }

    /// <summary>A pass that has ended, and one of next year that a newcomer began.</summary>
    [Theory]
    [InlineData(12, false)]
    [InlineData(12, true)]
    [InlineData(366, false)]
    [InlineData(366, true)]
    public void A_pass_goes_on_when_a_clock_that_was_ahead_is_set_right(int days, bool isClosed)
    {
        // 12 days lead past the end of the pass that was begun on Monday. 366 days start a new
        // player in a later pass, who has never had "lanterns_2".
        bool isNew = days > 300;
        using var play = new PassPlay(at: isNew ? PassPlay.Monday + (days * Day) : null);
        if (!isNew) play.Wait(days * Day);
        Assert.Equal((isNew, isNew ? GamePassStatus.Started : GamePassStatus.EndedNotClaimed), (play.Pass.Id != "lanterns_2", play.Pass.Status));

        // When the game is closed, it starts with the clock already right; otherwise it has to
        // notice the change while running.
        if (isClosed) play.Restart(prepare: () => play.Host.Clock.SetUtcNow(PassPlay.Monday.AddHours(1)));
        else play.Host.Clock.SetUtcNow(PassPlay.Monday.AddHours(1));
        play.Host.Run(12);

        Assert.Equal(("lanterns_2", GamePassStatus.Started, 3), (play.Pass.Id, play.Pass.Status, play.Pass.UserStartDay));
        play.CloseDialogs();
        // Spending has to move the quest, which shows that the tasks of the returned pass listen
        // to the game again.
        play.SpendLanterns(10);
        Assert.Equal(10, play.Progress("QuestA"));
    }

    [Fact]
    public void A_pass_goes_on_when_a_clock_that_was_behind_is_set_right_and_the_earlier_pass_is_closed()
    {
        using var play = new PassPlay();
        play.Earn(30);
        // Four weeks back, on 2 February, an earlier pass is running, and the player begins it
        // with no points.
        play.Host.Clock.SetUtcNow(PassPlay.Monday - (28 * Day));
        play.Host.Run(12);
        Assert.Equal((false, GamePassStatus.Started, 0), (play.Pass.Id == "lanterns_2", play.Pass.Status, play.Points));

        play.Host.Clock.SetUtcNow(PassPlay.Monday.AddHours(1));
        // With the clock right, the earlier pass is over but still holds the place. Only
        // finalizing it lets "lanterns_2" return, with the 30 points it was left with.
        play.Host.Run(1);
        play.Facade.GamePassRunner.FinalizeGamePass(0, 0, 0);
        play.Host.Run(12);
        Assert.Equal(("lanterns_2", GamePassStatus.Started, 30), (play.Pass.Id, play.Pass.Status, play.Points));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Milestones_that_an_event_reaches_while_the_player_is_away_count(bool isClosed)
    {
        using var play = new PassPlay(at: Festivities.Regatta.AddDays(28));
        // Three claims lead to the fourth quest of the chain, the one that counts milestones.
        for (int i = 0; i < 3; i++) play.Claim(play.Offered("QuestB")!);
        Assert.Equal("quest_b4_milestones", play.Offered("QuestB")!.OriginalTaskId);
        play.EnterEvent();
        play.Game.AutomateFirstShop(customers: 20, price: 4000);
        play.Host.Run(2);
        // No milestone has been reached yet, so what counts below was earned during the eight
        // hours away.
        Assert.Equal(0, play.Progress("QuestB"));
        play.LeaveEvent();

        if (isClosed) play.Restart(8 * Hour);
        else play.Wait(8 * Hour);
        play.EnterEvent();

        // A copy of the number, still 1 at the end, when a second milestone has been counted after
        // the return.
        int reached = PlayerSaveState.Instance.Root.EventSave.ContentSavedData.milestoneIndex;
        Assert.Equal(reached, play.Progress("QuestB"));
        play.Host.Run(20);
        play.LeaveEvent();
        play.Wait(play.Game.UntilTheEventEnds);
        play.Game.ClaimEvent();
        Assert.Equal((1, 2), (reached, play.Progress("QuestB")));
    }

    [Fact]
    public void Between_two_passes_there_is_none_until_the_next_begins()
    {
        using var play = new PassPlay(at: new DateTimeOffset(2026, 3, 13, 12, 0, 0, TimeSpan.Zero));
        // The pass object is there even now, between the end on the 12th and the start at 18:00 on
        // the 13th; only its status says that none is running. Seven hours later it is 19:00, the
        // first day of the next.
        Assert.Equal(GamePassStatus.NotScheduled, play.Pass.Status);
        play.Wait(TimeSpan.FromHours(7));
        Assert.Equal(("apples_2", GamePassStatus.Started, 1), (play.Pass.Id, play.Pass.Status, play.Pass.UserStartDay));
    }

    [Fact]
    public void After_the_application_has_started_anew_tasks_count_and_tiers_pay_in_the_new_town()
    {
        using var play = new PassPlay();
        GamePassFacade facade = play.Facade;
        play.Earn(10);
        play.Wait(TimeSpan.FromDays(5));
        // A weak reference to the action manager of the old game. If the pass, which outlives that
        // game, still held on to it, the collection below could not free it.
        WeakReference oldGame = WatchBus(play);
        Scenes.Load("scene_loading");
        play.Host.Run(0.3);
        play.Host.AwaitGame();
        play.Host.Run(0.5);

        // The facade lives on through the new start, so it must turn from the old game's services
        // to the new ones. The claim and the cards below show that it did.
        Assert.Same(facade, play.Game.Get<IGamePassFacade>());
        double pearls = play.Game.Stats.HardCurrencyAmount;
        play.ClaimTier(1);
        play.Game.Give("mg01_hazel_card", 2);
        Assert.Equal((pearls + 5, 2), (play.Game.Stats.HardCurrencyAmount, play.Progress("Daily11")));
        play.Host.Run(1);
        GC.Collect();
        Assert.False(oldGame.IsAlive);
    }

    [Fact]
    public void Developers_can_reset_the_pass_and_try_the_sheets_without_harm()
    {
        using var play = new PassPlay();
        play.Earn(50);
        // Trying a sheet must not write over the player's own pass, which comes back with its 50
        // points.
        play.Host.Await(play.Facade.SwitchGamePassToPrevious());
        play.Host.Run(0.3);
        Assert.Equal(("sheet_apples", 20), (play.Pass.Id, play.Pass.Tracks[1].Rewards.Count));
        play.Host.Await(play.Facade.SwitchGamePassToCurrentScheduled());
        Assert.Equal(("lanterns_2", 50), (play.Pass.Id, play.Points));

        play.Host.Await(play.Facade.ResetUserSaveCheat());
        play.Host.Run(0.3);
        // Loaded anew, because a reset in memory alone would bring the old points back here.
        play.Restart();
        Assert.Equal((GamePassStatus.Started, 0), (play.Pass.Status, play.Points));
    }

    // In a method of its own, so that the test holds on to nothing.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference WatchBus(PassPlay play) => new(play.Game.Get<IActionManager>());
}

/*
 * Drives the fair of the test village through a GameHost and checks its milestones, its rewards
 * and what is saved of them. A test builds a Game from Village.Data, then plays Village.FairInfo
 * for the event itself, or Village.Main with the fair put on the calendar. Gained tokens move the
 * milestones on, and the results are read back from the content, the event settings, the calendar
 * or PlayerSaveState.Instance. ComeBackFromTheFair prepares the case of a player who has left the
 * event with progress in it and nothing claimed.
 */
using System.Runtime.CompilerServices;
using Core.Services.EventLeaderboards;
using Veltrane;

namespace Tests.Model.Content;

public class EventTests
{
    [Fact]
    public void One_gain_completes_every_milestone_that_it_reaches()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.FairInfo);
        List<(int, double)> completed = [];
        game.Bus.SubscribeEventListener<MilestoneCompleteEvent>(complete => completed.Add((complete.milestoneIndex, complete.extraProgress)));
        // Ribbons are no progress at all, and 99 tokens stay one short of the first milestone,
        // which takes 100.
        game.Give("ribbons", 500);
        game.Give("tokens", 99);
        // Spending must not undo progress. If it did, the next gain would bring the total to 300
        // instead of 350, and nothing would be left over after the second milestone.
        game.Currencies.RemoveCurrencyAmount("tokens", 50, "test");
        Assert.Empty(completed);

        // 99 + 251 makes 350. The first milestone takes 100 and passes on 250, the second takes
        // 200 of these and passes on 50, so one gain raises two events, each with its own
        // remainder.
        game.Give("tokens", 251);
        Assert.Equal([(0, 250), (1, 50)], completed);
        EventSaveData save = PlayerSaveState.Instance.Root.EventSave;
        Assert.Equal((2, 2f / 3), (save.CurrentMilestoneIndex, save.CurrentMilestonePercentComplete));
        Assert.Equal([true, true, false], save.MilestoneLookup.Values.Select(milestone => milestone.completed));
        var fair = (EventContent)game.Content;
        // The remaining 50 already count for the third milestone, which takes 400: 50 / 400 =
        // 0.125.
        Assert.Equal(("third", 0.125f), (fair.activeMilestone!.milestoneData.id, fair.activeMilestone.normalizedProgress));

        game.Give("tokens", 1000);
        // The gift before this one completes the last milestone. This one raises no further event
        // but is still added to the record: 50 + 1000 + 1000 = 2050.
        game.Give("tokens", 1000);
        Assert.True(fair.allMilestonesComplete);
        Assert.Equal(3, completed.Count);
        Assert.Equal(2050, save.MilestoneLookup["third"].progress);
    }

    [Fact]
    public void The_milestones_stop_at_one_whose_record_is_missing()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.FairInfo);
        var fair = (EventContent)game.Content;
        // Only the data is missing; the saved part and the bus are there. The 1000 tokens would be
        // enough for all three milestones, yet the index stops at 1 and the active milestone
        // remains the first instead of becoming one without data.
        fair.milestones[1] = new Milestone(new MilestoneParameters { milestoneData = null!, milestoneSavedData = new(), eventManager = game.Bus });

        game.Give("tokens", 1000);

        Assert.Equal((1, "first"), (fair.eventContentSavedData.milestoneIndex, fair.activeMilestone!.milestoneData.id));
    }

    [Fact]
    public void A_collector_of_an_event_is_paid_for_once()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.FairInfo);
        // One of the three coins goes to the collector. A second payment for it would leave 1
        // instead of 2.
        game.Give("coins", 3);
        Assert.Equal(2, game.Held("coins"));
    }

    [Fact]
    public void An_event_is_played_and_its_rewards_are_claimed_back_in_the_main_game()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        game.Calendar.SetCalendarItem(Village.Fair(hours: 2));
        IEventCalendarItem fair = game.Calendar.CurrentEventCalendarItem!;
        Assert.True(fair.Running);
        game.Play(fair.ContentInfo);
        // Enough for two milestones, but as long as the event runs the calendar reports nothing to
        // claim.
        game.Give("tokens", 310);
        Assert.False(game.Calendar.HasRewardsToClaim());

        // It ends while it is being played, and is even loaded once more: that must not cost the player anything.
        host.Clock.Advance(TimeSpan.FromHours(2));
        host.Step(2);
        Assert.True(fair.Ended);
        game.Play(fair.ContentInfo);
        game.Play(Village.Main);
        Assert.True(game.Calendar.HasRewardsToClaim());

        // The 310 tokens have earned 5 and 10 gems, on top of 3 that the player holds anyway. As
        // flour they would be 155, which the limit cuts to 100.
        fair.ClaimRewards();
        // Two milestones, and half a sack of flour for each token up to the limit.
        Assert.Equal((3 + 5 + 10, 100), (game.Held("gems"), game.Held("flour")));
        Assert.True(fair.Claimed);
        // The second claim is reported and pays nothing, which the 18 gems at the end confirm.
        host.Expect("Tried to claim event rewards after they had already been claimed!");
        fair.ClaimRewards();

        // Clearing resets the milestone index and the claimed flag, so the event could be played
        // afresh, but takes back nothing that was paid out.
        game.Calendar.ClearEventSaveData();
        Assert.Equal(0, PlayerSaveState.Instance.Root.EventSave.CurrentMilestoneIndex);
        Assert.False(game.Container.Resolve<IEventContentManager>().GetEventSettings("ev01").eventSettingsSavedData.rewardsClaimed);
        Assert.Equal(18, game.Held("gems"));
    }

    [Fact]
    public void Progress_is_kept_for_the_event_it_was_made_in_and_makes_room_for_another()
    {
        using var host = new GameHost();
        Game game = ComeBackFromTheFair(host);
        EventSaveData played = PlayerSaveState.Instance.Root.EventSave;
        // The same event arriving again, as from a repeated answer of the server, has to keep the
        // very same save object.
        game.Calendar.SetCalendarItem(Village.Fair());
        Assert.Same(played, PlayerSaveState.Instance.Root.EventSave);

        EventCalendarItemData market = Village.Fair();
        // Only the id of the content info differs. That alone makes it another event, which gets a
        // new save.
        market.contentInfo.id = "market";
        game.Calendar.SetCalendarItem(market);
        Assert.NotSame(played, PlayerSaveState.Instance.Root.EventSave);
    }

    [Fact]
    public void An_event_that_ended_with_nothing_to_claim_makes_room()
    {
        using var host = new GameHost();
        Game game = ComeBackFromTheFair(host);
        // The claimed flag is set by hand, so that two milestones are on record but nothing is
        // left to claim. An event that ended an hour ago then clears the index from 2 to 0.
        game.Container.Resolve<IEventContentManager>().GetEventSettings("ev01").eventSettingsSavedData.rewardsClaimed = true;
        host.Expect("Event was in a bad state!");
        game.Calendar.SetCalendarItem(Village.Fair(hours: -1));
        Assert.Equal(0, PlayerSaveState.Instance.Root.EventSave.CurrentMilestoneIndex);
    }

    [Fact]
    public void Progress_in_an_event_that_this_version_does_not_know_is_kept()
    {
        using var host = new GameHost();
        Game game = ComeBackFromTheFair(host);
        EventCalendarItemData parade = Village.Fair(hours: -1);
        // Here the id differs as well, as for the market above, but "ev99" has no content data.
        // The event is over and offers no rewards, and the index stays at 2.
        parade.contentInfo = new EventContentInfo { id = "parade", contentDataId = "ev99" };
        game.Calendar.SetCalendarItem(parade);
        Assert.False(game.Calendar.HasRewardsToClaim());
        Assert.Equal(2, PlayerSaveState.Instance.Root.EventSave.CurrentMilestoneIndex);
    }

    [Fact]
    public void The_server_says_what_milestones_pay_also_when_it_knows_more_or_fewer_of_them()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        EventCalendarItemData fair = Village.Fair();
        // The server names a reward for the first milestone only. It replaces the authored one,
        // while the second keeps its 10 gems.
        fair.rewards = [new() { milestoneId = "first", currencyId = "flour", amount = 8 }];
        game.Calendar.SetCalendarItem(fair);
        IEventSettings settings = game.Calendar.CurrentEventCalendarItem!.EventSettings;
        Assert.Equal("8 flour", settings.eventSettingsData.GetMappedCurrencyReward("first").ToString());
        Assert.Equal("10 gems", settings.eventSettingsData.GetMappedCurrencyReward("second").ToString());
        Assert.Equal("flour", settings.GetMilestoneRewardPair("first").rewardCurrencies.Single().currency!.currencyData.id);

        // Nine rewards for a fair of three milestones: the surplus must not fail, and a reward is
        // found by the id that the server gave it.
        settings.SetMilestoneRewards([.. Enumerable.Range(1, 9).Select(i => new MilestoneReward { milestoneId = $"m{i}", currencyId = "gems", amount = i })]);
        Assert.Equal("3 gems", settings.eventSettingsData.GetMappedCurrencyReward("m3").ToString());
    }

    /// <summary>
    /// Two tokens buy one flour and halves round to the even number: 7 gives 3.5 and so 4, 5 gives
    /// 2.5 and so 2. 1000 would give 500 and is cut to the limit of 100.
    /// </summary>
    [Theory]
    [InlineData(7, 4)]
    [InlineData(5, 2)]
    [InlineData(1000, 100)]
    public void Event_currency_is_exchanged_for_whole_amounts_up_to_a_limit(double tokens, double flour)
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.FairInfo);
        game.Give("tokens", tokens);
        Assert.Equal(flour, game.Container.Resolve<IEventContentManager>().GetEventSettings("ev01").GetCurrencyRewardAmount("flour"));
    }

    [Fact]
    public void Milestones_count_until_the_event_ends_also_those_foretold()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.FairInfo);
        IEventSettings settings = game.Container.Resolve<IEventContentManager>().GetEventSettings("ev01");
        // The times are set in advance, without a token being gained. GetRewards counts a
        // milestone whose time is at or before the one asked for: 4999 reaches the first only,
        // 5000 also the second.
        settings.SetMilestoneCompletionTime("first", 1000);
        settings.SetMilestoneCompletionTime("second", 5000);
        Assert.Single(settings.GetRewards(4999));
        Assert.Equal(2, settings.GetRewards(5000).Length);

        // The server has put another in the place of the first.
        settings.SetMilestoneRewards([new() { milestoneId = "other", currencyId = "gems", amount = 1 }]);
        Assert.Equal("10 gems", Assert.Single(settings.GetRewards(5000)).ToString());
    }

    [Fact]
    public void Milestones_that_are_newer_than_the_players_record_pay_too()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        // A record that knows the first milestone only, as if the second had been added later.
        // Completing the second must still enter it, or its 10 gems would be missing.
        PlayerSaveState.Instance.Root.SharedSave.EventSettingsLookup["fair_rewards"]._milestoneCompletionInfo = [new("first")];
        game.Play(Village.FairInfo).Give("tokens", 310);
        IEventSettings settings = game.Container.Resolve<IEventContentManager>().GetEventSettings("ev01");
        Assert.Equal(["5 gems", "10 gems"], Earned());

        settings.SetMilestoneRewards([new() { milestoneId = "other", currencyId = "gems", amount = 1 }]);
        settings.CompleteMilestone("other");
        Assert.Equal(["10 gems", "1 gems"], Earned());

        // The limit takes in any completion time except long.MaxValue itself.
        IEnumerable<string> Earned() => settings.GetRewards(long.MaxValue - 1).Select(reward => reward.ToString());
    }

    [Fact]
    public void A_rank_without_a_reward_counts_as_claimed_too()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        game.Calendar.SetCalendarItem(Village.Fair());
        // An entry without a reward pays nothing but must still set the flag.
        Claim(new());
        Assert.True(PlayerSaveState.Instance.Root.EventSave.LeaderboardsSaveData.RewardsClaimed);

        // The flag set by the first claim does not hold this action back: 30 gems join the 3
        // already held.
        Claim(new() { Rank = 1, RewardIndex = 0, Reward = new() { rewards = [new() { currencyId = "gems", currencyAmount = 30 }] } });
        Assert.Equal(33, game.Held("gems"));

        void Claim(EventLeaderboardsManager.LeaderboardEntry entry)
        {
            var action = game.Bus.GetAction<ClaimEventLeaderboardRewardsAction>();
            // The entry has to be loaded before the action is queued, as the asserts right after
            // the call expect its effect.
            action.Load(entry);
            game.Bus.QueueAction(action);
        }
    }

    [Fact]
    public void Whoever_leaves_a_content_takes_nothing_of_it_along()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        // The elements are evaluated in order: the main game is watched first, then the fair once
        // it has been loaded. Both have been left when the main game is played again.
        WeakReference[] left = [.. Watch(game), .. Watch(game.Play(Village.FairInfo))];
        game.Play(Village.Main);
        host.Step(2);
        GC.Collect();
        Assert.DoesNotContain(left, watched => watched.IsAlive);
        // Keeps the game itself alive beyond the collection. Otherwise the contents could vanish
        // along with it, and the test would pass even if the game still held them.
        GC.KeepAlive(game);
    }

    // In a method of its own, so that the test itself holds on to nothing.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference[] Watch(Game game) => Array.ConvertAll(
        [game.Content, game.Stage, .. game.Stage.activeGoals.OfType<IGoal>(), .. game.Stage.generators, .. game.Currencies.GetAllCurrencies()],
        (object watched) => new WeakReference(watched));

    /// <summary>A game in the village, after two milestones of the fair.</summary>
    private static Game ComeBackFromTheFair(GameHost host)
    {
        // 310 tokens complete the milestones of 100 and 200 and leave 10 for the third, so the
        // saved index is 2.
        Game game = host.NewGame(Village.Data).Play(Village.FairInfo);
        game.Give("tokens", 310);
        return game.Play(Village.Main);
    }
}

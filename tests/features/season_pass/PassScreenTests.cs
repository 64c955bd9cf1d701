using Features.GamePass;
using Tests.Services;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Features.SeasonPass;

public class PassScreenTests
{
    private const string Pearls = "shrd_currency_hard";
    private const string Lanterns = "mg01_currency_soft";

    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    [Fact]
    public void A_newcomer_is_shown_round_and_can_leave()
    {
        using var play = new PassPlay(introduced: false);
        WholeGame game = play.Game;
        play.AllowIntroductions();
        game.Give("mg01_hazel_card", 15);
        play.AwaitDialog<GamePassMapIntroModal>("pass_map_intro");
        game.Tap("ButtonContinue", "Anywhere");
        play.Host.Picture("pass_map_pointer");
        game.Tap("SeasonPass");

        play.AwaitDialog<TaskCompleteModal>("pass_task_done");
        double pearls = game.Amount(Pearls);
        game.Tap("ButtonContinue");
        play.AwaitDialog<GamePassIntroModal>("pass_intro");
        game.Tap("ButtonContinue", "ButtonContinue", "ButtonContinue");
        play.Host.Run(2);
        play.Host.Picture("pass_intro_claim");
        // A change of the pass must not take the introduction's listener from the button.
        play.SpendLanterns(1);
        game.Give("mg01_hazel_card", 1);
        play.Tap(play.Screen.FreeRewardButton);
        Assert.Equal(pearls + 5, game.Amount(Pearls));

        game.Tap("ButtonContinue", "ButtonContinue");
        play.Host.Run(2);
        game.Look(game.Dialog<GamePassIntroModal>(), "pass_intro_guest");
        Assert.Contains("Silas", game.Text("Speech"));
        game.Tap("ButtonContinue");
        play.Host.Picture("pass_intro_unlock");
        game.Tap("Unlock");
        play.AwaitDialog<PremiumTrackModal>("pass_premium");
        Assert.Equal(("105", "3800", "42", "6"), (game.Text("AllPearls"), game.Text("AllLanterns"), game.Text("AllCards"), game.Text("AllTickets")));
        game.Tap("Open");
        game.Look(play.Screen, "pass_screen");
        Assert.Contains(play.Screen.GetAllInChildren<GamePassRewardView>(), view => view.RewardName == "Film ticket");
        Assert.Single(SinkTests.Lines("hosted"), line => (string?)line["event"] == "bp_premium_unlocked");
        Assert.DoesNotContain(SinkTests.Lines("hosted"), line => (string?)line["event"] == "goal_earned");

        game.Tap("Back");
        Assert.Equal((GameScreen.Type.MainScreen, true, true), (game.Screens.CurrentScreen, play.State.HasSeenIntro, game.Screens.FooterScreen!.Canvas!.Enabled));
        play.Host.Run(2);
        Assert.Null(game.Screens.ActiveModal);
        game.Look(game.Screens.GetScreen(GameScreen.Type.MainScreen).GetInChildren<GamePassButton>()!.Button, "pass_button");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_introduction_lets_the_player_go_when_the_pass_is_taken_back(bool isPointing)
    {
        using var play = new PassPlay(introduced: false);
        play.AllowIntroductions();
        play.Game.Give("mg01_hazel_card", 15);
        play.AwaitDialog<GamePassMapIntroModal>("pass_map_intro");
        if (isPointing) play.Game.Tap("ButtonContinue", "ButtonContinue");

        // The device's clock was ahead.
        play.Host.Clock.SetUtcNow(PassPlay.Monday.AddDays(-5));
        play.Host.Run(1);
        if (!isPointing) play.Game.Tap("ButtonContinue", "ButtonContinue");
        play.Host.Run(1);
        Assert.Null(play.Game.Screens.ActiveModal);
    }

    [Fact]
    public void Nobody_is_shown_round_a_season_that_has_ended_meanwhile()
    {
        using var play = new PassPlay(introduced: false);
        play.Game.Tap("SeasonPass");
        play.AwaitDialog<GamePassIntroModal>("pass_intro");
        play.Host.Clock.Advance(20 * Day);
        play.Host.Run(1);
        while (play.Game.Screens.ActiveModal is { } other and not GamePassIntroModal)
        {
            other.Close();
            play.Host.Run(1);
        }
        Assert.Null(play.Game.Screens.ActiveModal);
    }

    [Fact]
    public void Markers_that_are_still_counting_do_not_carry_off_the_button_that_is_pointed_at()
    {
        using var play = new PassPlay(introduced: false);
        play.Facade.SetAllActiveTasksToReadyToClaim();
        play.Game.Tap("SeasonPass", "ButtonContinue", "ButtonContinue", "ButtonContinue", "ButtonContinue");
        Assert.True(play.Host.RunUntil(() => play.Screen.CloseButton!.Interactable));
        play.Tap(play.Screen.FreeRewardButton);
        Assert.StartsWith("The prizes on the left", play.Game.Text("Speech"));
    }

    [Fact]
    public void A_whole_pass_is_played_by_taps_and_nothing_is_lost_or_doubled()
    {
        using var play = new PassPlay();
        WholeGame game = play.Game;
        double pearls = game.Amount(Pearls);
        int points = 0;

        // Monday: a task of the day, and its first tier.
        game.Give("mg01_hazel_card", 15);
        play.Host.Step(2);
        Assert.Equal("1", game.Text("SeasonPass/Ready"));
        ClaimTasks(25);
        play.Tap(play.Screen.FreeRewardButton);
        game.Tap("Back");

        // Tuesday: a task of the day and the first of a chain. The server is away, and the program is killed.
        play.Wait(Day);
        Assert.True(game.Sees("SeasonPass/NewTasks"));
        play.Break("/gamepass/instance-lanterns-2/save");
        play.SpendLanterns(100);
        ClaimTasks(45);
        play.Restart(killed: true);
        Assert.Equal((points, pearls + 5), (play.Points, game.Amount(Pearls)));

        // Saturday: what counts everywhere goes on in the event, where no reward can be collected.
        play.Restart(4 * Day);
        play.EnterEvent();
        game.Give(game.Stats.AllGeneratorCards[0].currencyData.id, 15);
        play.CloseDialogs();
        ClaimTasks(25);
        game.Look(play.Screen, "pass_screen_in_event");
        Assert.All(play.Screen.GetAllInChildren<GamePassRewardView>(), reward => Assert.False(reward.ClaimButton.Interactable));
        Assert.False(play.Screen.PaidTrackButton!.Interactable);
        game.Tap("Back");
        play.LeaveEvent();
        Assert.Equal(points, play.Points);
        game.Tap("SeasonPass", "Unlock", "Open");

        // The week after: it ends while the game runs, on its own page.
        play.Wait(6 * Day);
        Assert.Equal("Over!", game.Text("TimeLeft/Text"));
        game.Tap("Back");
        Assert.Equal("Over!", game.Text("SeasonPass/Caption"));
        (double lanterns, double tickets) = (game.Amount(Lanterns), game.Amount("shrd_currency_skipits"));
        game.Tap("SeasonPass");
        play.AwaitDialog<GamePassEndScreenModal>("pass_end_rewards");
        game.Tap("ButtonContinue");
        Assert.False(game.Sees("SeasonPass"));
        play.Restart(killed: true);
        Assert.Equal((pearls + 5 + 15, lanterns + 300 + 200, tickets + 2), (game.Amount(Pearls), game.Amount(Lanterns), game.Amount("shrd_currency_skipits")));

        // The next one arrives.
        PlayerSaveState.Instance.Root.SharedSave.GamePassMapIntroSeen = true;
        play.AllowIntroductions();
        play.Wait(Day / 2);
        play.AwaitDialog<IntroScreenModal>("pass_splash");
        game.Tap("ButtonContinue");
        Assert.Equal(("apples_2", 0), (play.Pass.Id, play.Points));
        Assert.StartsWith("The apples are ripe", game.Text("Speech"));
        game.Tap("ButtonContinue", "ButtonContinue", "ButtonContinue");
        Assert.StartsWith("The prizes on the left", game.Text("Speech"));

        void ClaimTasks(int worth)
        {
            game.Tap("SeasonPass");
            Assert.Equal($"{worth}", game.Text("Ribbons/Amount"));
            game.Tap("ButtonContinue");
            Assert.Equal(points += worth, play.Points);
            Assert.True(play.Host.RunUntil(() => play.Screen.CloseButton!.Interactable));
            play.Screen.ScrollToProgress(1);
            play.Host.Run(0.6);
        }
    }

    [Fact]
    public void A_task_of_the_town_rests_in_an_event_and_counts_again_afterwards()
    {
        using var play = new PassPlay(at: PassPlay.Monday + 4 * Day);
        play.Wait(Day);
        play.SpendLanterns(30);
        play.EnterEvent();
        string soft = play.Game.Stats.SoftCurrencyId!;
        play.Game.Give(soft, 50);
        play.Game.Stats.RemoveCurrencyAmount(soft, 50, "test");
        play.LeaveEvent();
        play.SpendLanterns(5);
        Assert.Equal(35, play.Progress("Daily11"));
    }

    [Fact]
    public void When_the_last_day_has_no_goal_left_no_task_asks_for_any()
    {
        // Between two events, which have goals of their own.
        using var play = new PassPlay(day: 25, at: PassPlay.Monday + Day / 2);
        Assert.Contains("Finish 4 goals", Tasks());
        foreach (GoalSequenceSavedData? slot in play.Game.Stats.CurrentStage!.stageSavedData.goalSequenceSavedData) slot!.GoalIndex = 99;
        play.Restart();
        Assert.Equal(["Watch 3 films"], Tasks().Where(task => task.StartsWith("Finish") || task.StartsWith("Watch")));
        play.Game.Look(play.Screen, "pass_without_goals");

        string[] Tasks()
        {
            play.Game.Tap("SeasonPass");
            string[] tasks = [.. play.Screen.GetInChildren<GamePassTasksView>()!.GetAllInChildren<Label>().Select(label => label.Text)];
            play.Game.Tap("Back");
            play.Game.Tap("SeasonPass");
            return tasks;
        }
    }

    [Fact]
    public void When_every_shop_is_at_its_best_no_task_asks_to_renovate_any()
    {
        using var play = new PassPlay();
        for (int quest = 0; quest < 2; quest++) play.Claim(play.Offered("QuestA")!);
        play.Game.Tap("SeasonPass");
        Assert.Contains("Renovate shops 3 times", Tasks());
        play.Game.Tap("Back");
        foreach (IUpgradeableCurrency card in play.Game.Stats.AllGeneratorCards)
        {
            while (!card.isMaxLevel) card.upgradeableSavedData.Upgrade();
        }
        play.Game.Tap("SeasonPass");
        Assert.DoesNotContain("Renovate shops 3 times", Tasks());

        IEnumerable<string> Tasks() => play.Screen.GetInChildren<GamePassTasksView>()!.GetAllInChildren<Label>().Select(label => label.Text);
    }

    [Fact]
    public void Once_every_prize_is_won_the_badge_rests()
    {
        using var play = new PassPlay();
        play.Earn(1150);
        play.Game.Tap("SeasonPass", "Unlock", "Open", "Back");
        play.Facade.SetAllActiveTasksToReadyToClaim();
        play.Host.Run(0.2);
        Assert.True(play.Game.Sees("SeasonPass/Ready"));
        foreach (ITrackRewardState prize in play.State.Tracks.SelectMany(track => track.Rewards).ToArray()) play.Facade.GamePassRunner.ClaimReward(prize);
        play.Host.Run(0.2);
        Assert.Equal((true, false, false), (play.Game.Sees("SeasonPass"), play.Game.Sees("SeasonPass/Ready"), play.Game.Sees("SeasonPass/NewTasks")));

        GamePassState withoutPrizes = play.State;
        withoutPrizes.Tracks.ForEach(track => track.Rewards.Clear());
        play.Game.Screens.GetScreen(GameScreen.Type.MainScreen).GetInChildren<GamePassButton>()!.OnGamePassStateChanged(withoutPrizes);
        Assert.True(play.Game.Sees("SeasonPass/Ready"));
    }

    [Fact]
    public void A_tap_on_a_person_or_on_buckets_tells_about_them()
    {
        using var play = new PassPlay();
        play.Game.Tap("SeasonPass");
        play.Screen.ScrollToRewardTier();
        play.Host.Run(0.6);
        play.Tap(play.Screen.FeaturedRewardView.Get<GamePassRewardView>()!.InfoButton);
        play.AwaitDialog<CharacterInfoLockedModal>("pass_guest_info");
        play.Game.CloseDialogs();

        play.Screen.ScrollToProgress(8);
        play.Host.Run(0.6);
        play.Tap(play.Screen.GetAllInChildren<GamePassRewardView>().Single(view => view.RewardName == "Buckets").InfoButton);
        play.AwaitDialog<CollectorInfoModal>("pass_token_info");
    }

    [Fact]
    public void Markers_count_up_and_a_player_who_walks_out_on_them_can_come_back_and_leave()
    {
        using var play = new PassPlay();
        WholeGame game = play.Game;
        game.Tap("SeasonPass");
        Assert.Equal("0/10", game.Text("Tally"));
        play.Earn(40);
        Assert.False(play.Screen.CloseButton!.Interactable);
        play.Tap(play.Screen.Node.Find("Currencies/Pearls/Add")!.Object.Get<Button>()!);
        Assert.Equal((GameScreen.Type.StoreScreen, true), (game.Screens.CurrentScreen, game.Screens.FooterScreen!.Canvas!.Enabled));

        game.Screens.CurrentScreen = GameScreen.Type.GamePassScreen;
        Assert.True(play.Host.RunUntil(() => play.Screen.CloseButton.Interactable));
        Assert.Equal("10/30", game.Text("Tally"));
        game.Tap("Back");
        Assert.Equal(GameScreen.Type.MainScreen, game.Screens.CurrentScreen);
    }

    [Fact]
    public void The_screen_that_showed_one_pass_shows_the_next_from_its_start()
    {
        using var play = new PassPlay();
        play.Earn(200);
        play.Game.Tap("SeasonPass", "Back");
        play.Wait(12 * Day);
        play.Facade.GamePassRunner.FinalizeGamePass(0, 0, 0);
        play.Host.Run(0.2);
        play.Wait(TimeSpan.FromSeconds(11));
        play.SkipIntroductions();
        play.CloseDialogs();
        play.Game.Tap("SeasonPass");
        play.Host.Run(0.5);
        play.Game.Look(play.Screen, "pass_screen_apples");
        Assert.Equal(("Apple Days", "0/10"), (play.Game.Text("Head/Name"), play.Game.Text("Tally")));
        Assert.DoesNotContain(play.Screen.GetAllInChildren<Picture>(), picture => picture.Object.Name == "Complete");
    }

    [Fact]
    public void Tasks_that_are_offered_twice_are_claimed_once()
    {
        using var play = new PassPlay();
        play.Facade.SetAllActiveTasksToReadyToClaim();
        play.Game.Tap("SeasonPass");
        play.Game.Screens.CurrentScreen = GameScreen.Type.GamePassScreen;
        play.AwaitDialog<TaskCompleteModal>("pass_tasks_done");
        play.Game.Tap("ButtonContinue");
        Assert.Equal((110, null), (play.Points, play.Game.Screens.ActiveModal));
    }

    [Fact]
    public void Tasks_that_were_done_count_when_the_pass_has_ended()
    {
        using var play = new PassPlay();
        play.Facade.SetAllActiveTasksToReadyToClaim();
        play.Host.Run(0.2);
        double pearls = play.Game.Stats.HardCurrencyAmount;
        play.Wait(12 * Day);
        play.Game.Tap("SeasonPass");
        play.AwaitDialog<GamePassEndScreenModal>("pass_end_tasks");
        play.Game.Tap("ButtonContinue");
        Assert.Equal((110, pearls + 5), (play.Points, play.Game.Stats.HardCurrencyAmount));
    }

    [Fact]
    public void A_pass_without_anything_waiting_ends_with_a_summary()
    {
        using var play = new PassPlay();
        play.Game.Show<PremiumTrackUnlockedModal>().Close();
        play.Earn(20);
        play.ClaimTier(1);
        play.Wait(12 * Day);
        play.Game.Tap("SeasonPass");
        play.AwaitDialog<GamePassEndScreenModal>("pass_end_summary");
        Assert.Equal(("1", "20", "1"), (play.Game.Text("Steps/Value"), play.Game.Text("Ribbons/Value"), play.Game.Text("Prizes/Value")));
    }

    [Fact]
    public void A_currency_that_the_game_does_not_know_blocks_nothing()
    {
        using var play = new PassPlay();
        GamePassCompleteDataModel template = play.Facade.DataManager.GetData().GetData<GamePassCompleteDataModel>();
        template.RewardsData.Tiers[0].FreeReward.Reward = template.RewardsData.Tiers[0].PaidReward.Reward = "moonbeams";
        // Both rewards, each time that the pass is built and that they are paid.
        for (int i = 0; i < 4; i++) play.Host.Expect("moonbeams");
        play.Host.Await(play.Facade.ResetUserSaveCheat());
        play.Host.Step(2);
        play.SkipIntroductions();
        play.Earn(1170);
        play.Game.Tap("SeasonPass", "Unlock", "Open", "Back");
        play.Wait(12 * Day);
        play.Game.Tap("SeasonPass");
        play.AwaitDialog<GamePassEndScreenModal>("pass_end_all");
        play.Game.Tap("ButtonContinue");
        Assert.Equal(GamePassStatus.EndedClaimed, play.Pass.Status);
    }
}

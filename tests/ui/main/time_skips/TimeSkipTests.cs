/*
 * Checks time skips, called naps here: what they promise, what they pay, and what happens when
 * more are given than fit. Most tests automate a shop first so that skipped time earns something,
 * then open the nap dialog through the store or a market item and compare its texts with the
 * recorded gains. The limit behind several tests is nine naps of a kind; each surplus one is
 * turned into 200 soft currency. Every test builds and disposes of its own game.
 */
using Core;
using Localization;
using Services.StoreService;
using UI;
using UI.Modals;
using Veltrane;

namespace Tests.Ui.Main.TimeSkips;

public class TimeSkipTests
{
    private const string Siesta = "shrd_currency_timeskip_4_hour";

    [Theory]
    [InlineData("ButtonCollect", 3)]
    [InlineData("Close", 0)]
    public void A_nap_pays_once_and_the_header_shows_it_however_the_result_is_left(string button, int secondsOfFlight)
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        IGenerator runByHand = game.Stats.StageGenerators[1];
        // Giving exactly the price leaves nothing over after buying, so the header can later be
        // compared with the nap's earnings alone.
        game.Give(game.Stats.GameCurrencyId!, runByHand.costToBuy);
        runByHand.Buy();
        game.Give(Siesta, 2);
        var option = new SkipTimeOption { OfferId = "siesta", TimeAmount = 4 * 3600, Cost = 30 };
        // The recorder must exist before the nap is used. It collects each change booked under
        // this reason, for coins and naps alike.
        List<double> gains = game.Gains("time_skip_$siesta");
        CurrencyDataAsset nap = Assets.Load<CurrencyDataAsset>(Siesta);
        game.Get<Store>().OpenTimeSkip(option, nap, "2/9", shouldShowBuyModal: false);
        game.Host.Run(1);
        game.Look(game.Dialog<UseTimeSkipModal>(), "nap_question");
        Assert.True(game.Sees("Nap/Siesta") && !game.Sees("Nap/Catnap"));

        // This generator has no automation, so its change from not collectable to collectable
        // shows that the nap also finishes work that is started by hand.
        Assert.False(runByHand.CanCollect());
        game.Tap("Use");
        Assert.True(runByHand.CanCollect());
        game.Look(game.Dialog<TimeSkippedInterstitialModal>(), "nap_dream");
        game.Host.Run(2.5);
        game.Look(game.Dialog<TimeSkipCompleteModal>(), "nap_result");
        game.Tap(button);
        // Collecting sends coins flying to the header, which needs three seconds to show them.
        // Closing must show the sum at once, hence zero.
        game.Host.Run(secondsOfFlight);
        double earned = game.Stats.CalculateEarningsAt(option.TimeAmount);
        // The order counts: the earnings are booked first, then the one nap that was spent.
        Assert.Equal([earned, -1], gains);
        // Only the first two characters are compared, because the automated shop goes on earning
        // and can change the later digits.
        Assert.Equal(Translator.AbbreviateNumber(earned, 60, splitLines: true)[..2], game.Text("Coins/Amount")[..2]);
        Assert.Null(game.Screens.ActiveModal);
    }

    [Fact]
    public void A_nap_promises_no_more_than_it_pays_when_the_sunshine_ends_meanwhile()
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        game.Give(Siesta, 1);
        TimedBoost sunshine = game.Stats.VideoMultiplierTimedBoost!;
        sunshine.IncrementDuration();
        var option = new SkipTimeOption { OfferId = "siesta", TimeAmount = 4 * 3600, Cost = 30 };
        List<double> gains = game.Gains("time_skip_$siesta");
        game.Get<Store>().OpenTimeSkip(option, Assets.Load<CurrencyDataAsset>(Siesta), "1/9", shouldShowBuyModal: false);
        game.Host.Run(1);
        // The boost is still running here, so this is the doubled figure. It is kept for the check
        // below that the payment is half of it.
        double inSunshine = game.Stats.CalculateEarningsAt(option.TimeAmount);
        Assert.EndsWith(Translator.AbbreviateNumberShort(inSunshine), game.Text("Nap/Amount"));

        sunshine.Deactivate();
        game.Host.Run(2);
        // The text is read before the tap, because using the nap closes this question. The two
        // seconds before it give the dialog time to notice that the boost has ended.
        string promise = game.Text("Nap/Amount");
        game.Tap("Use");
        Assert.EndsWith(Translator.AbbreviateNumberShort(gains[0]), promise);
        Assert.Equal(inSunshine / 2, gains[0], 3);

        // The sun can come out again while the player dreams, and the result is what was paid.
        sunshine.IncrementDuration();
        game.Host.Run(2.5);
        Assert.EndsWith(Translator.AbbreviateNumberShort(gains[0]), game.Text("Earned/Amount"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_prize_of_too_many_naps_is_paid_for_in_town_and_in_an_event(bool inEvent)
    {
        using var game = new WholeGame(day: 6, at: Festivities.Regatta);
        if (inEvent) game.EnterEvent();
        game.CloseDialogs();
        double before = game.Stats.SoftCurrencyAmount;
        // Eleven naps are two more than the nine that fit, so 2 × 200 = 400 is paid. The same
        // amount is expected in an event, where the ordinary currency is a different one.
        game.Get<ICurrencyManager>().TryAddCurrencyAmount(Siesta, 11, "prize", default, SprayVisuals.Disabled, ParticleCount.Default);
        game.CloseDialogs();
        Assert.Equal(before + 400, game.Stats.SoftCurrencyAmount);
    }

    [Fact]
    public void A_goal_hands_over_its_nap_before_the_player_hears_that_the_pockets_are_full()
    {
        using var game = new WholeGame(day: 13);
        // Both kinds are filled to nine, so that the nap from the goal finds no room and the
        // conversion dialog has to follow.
        game.Give(Siesta, 9);
        game.Give("shrd_currency_timeskip_1_hour", 9);
        IStage stage = game.Stats.CurrentStage!;
        IGoal? napGoal;
        // Claiming a goal brings new ones into the active list, so goals are claimed until one
        // that rewards a nap turns up. If the list ran empty first, First would throw and fail the
        // test.
        while ((napGoal = stage.activeGoals.OfType<IGoal>().FirstOrDefault(goal => goal.goalData.rewardId.Contains("timeskip"))) is null)
            Claim(stage.activeGoals.OfType<IGoal>().First());
        game.CloseDialogs();
        Claim(napGoal);
        game.Host.Run(1);
        Assert.Contains("You earned 1", game.Text("Body"));
        // The conversion dialog is expected only once the goal's own dialog has been answered;
        // asking for it earlier would find the wrong one on top.
        game.Press(game.Dialog<GoalCompleteModal>().PositiveButton!);
        game.Host.Run(1);
        game.Dialog<CurrencyConversionModal>();

        void Claim(IGoal goal)
        {
            // The largest double completes a goal whatever its target is, so it can be claimed
            // straight away.
            goal.goalSequenceSavedData.Progress(double.MaxValue);
            stage.ClaimGoal(goal);
        }
    }

    [Fact]
    public void A_new_kind_of_nap_has_no_maximum_until_the_server_names_one()
    {
        using var game = new WholeGame(day: 2);
        game.AutomateFirstShop();
        const string novelty = "shrd_currency_skipits";
        // Giving the difference brings the holding to exactly twelve, whatever the game started
        // with. Twelve is above the usual nine, so a default limit would show.
        game.Give(novelty, 12 - game.Amount(novelty));
        // The known item only supplies the parent under which the new one is created.
        TimeSkipStoreItem known = game.OpenMarket().GetTimeSkipStoreItem(0);
        var nap = Lantern.Templates.Get("TimeSkipStoreItem").Create<TimeSkipStoreItem>(known.Node.Parent!);
        var held = CurrencyDataAsset.Of((CurrencyData)game.Stats.GetCurrency(novelty)!.currencyData);
        nap.Initialize(Assets.Load<Sprite>("film_ticket"), new SkipTimeOption { OfferId = "nap", TimeAmount = 7200 }, held, game.Stats, game.Get<Store>(), game.Get<ActionLayer>());
        // The message has to be announced before the pick that causes it.
        game.Host.Expect("No matching currency type found for: " + novelty);
        game.Pick(nap);
        game.Look(game.Dialog<UseTimeSkipModal>(), "nap_novelty");
        // The tally is the bare number, without the "/9" that a kind with a maximum would carry.
        Assert.Equal(("<color=green>12</color>", "film_ticket"), (game.Text("Held/Tally"), SceneObject.Find("Nap/Catnap")!.Get<Picture>()!.Sprite!.Name));
        game.Press(game.Dialog<UseTimeSkipModal>().PositiveButton!);
        Assert.Equal(11, game.Amount(novelty));
    }

    [Fact]
    public void Naps_that_do_not_fit_are_paid_for_even_if_the_dialog_is_never_closed()
    {
        using var game = new WholeGame(day: 3);
        double before = game.Stats.SoftCurrencyAmount;
        game.Give(Siesta, 11);
        game.Host.Run(1);
        game.Look(game.Dialog<CurrencyConversionModal>(), "nap_conversion");
        // The dialog is left open on purpose. Nine naps and the 400 must already be saved, so
        // payment can't depend on the dialog being closed.
        game.Restart();
        Assert.Equal((9, before + 400), (game.Amount(Siesta), game.Stats.SoftCurrencyAmount));
    }
}

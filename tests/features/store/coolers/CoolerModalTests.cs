/*
 * Plays the opening of a crate as a player sees it: the oar is swung, cards come one by one, and
 * an overview lets them be collected. Tests call Begin for a game on a given day, then Bring to
 * hand out rewards and show the crate, and move on by taps and by running the host's clock. The
 * waiting times matter, because the same tap does different things while the oar enters, while a
 * card turns and on the overview. The last tests open the list of a crate's chances through
 * ListChances instead.
 */
using System.Numerics;
using Core;
using Extensions;
using Features.Cards;
using Services;
using UI.Modals;
using Veltrane;
using static UI.Modals.HockeyStickController;

namespace Tests.Features.Store.Coolers;

public sealed class CoolerModalTests : IDisposable
{
    private const string Hazel = "mg01_hazel_card", Lanterns = "mg01_currency_soft", Bakery = "mg01_generator01_card";
    private static readonly Vector2 Middle = new(270, 480);

    /// <summary>
    /// Set by Begin, which each test must reach first, directly or through ListChances, since Host,
    /// the helpers and Dispose all use it unchecked.
    /// </summary>
    private WholeGame _game = null!;

    private GameHost Host => _game.Host;

    /// <summary>
    /// Inactive objects are searched too, so the state can still be read once the controller is
    /// switched off.
    /// </summary>
    private static HockeyStickState OarState => SceneObject.FindAny<HockeyStickController>(inactive: true)!.State;

    private static List<CoolerModalCard> Cards => SceneObject.FindAll<CoolerModalCard>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Cards_come_out_by_currency_and_count_on_from_what_was_held_and_then_lie_in_the_order_they_were_won()
    {
        Begin(day: 1);
        int collected = 0;
        CoolerModal crate = Bring("goal_complete", (Hazel, 2), (Lanterns, 40), (Hazel, 3), (Bakery, 4));
        crate.OnCoolerCollect += () => collected++;
        Host.Film("crate_arrives", 1.2, moments: 6);
        _game.Look(crate, "crate_waits");
        Host.Tap(Middle);
        Host.Film("crate_opens", 1.8, moments: 18);
        // Bring has already given all five Hazel cards, yet the crate counts from what was held
        // before: 0/2 now and 2/2 after the next 1.2 seconds. Of four rewards one is out, so three
        // are left.
        Assert.Equal(("0/2", "x2", "3", true), (_game.Text("Total"), _game.Text("Added"), _game.Text("Left/Number"), _game.Sees("Person/New")));
        Host.Run(1.2);
        _game.Look(crate, "crate_person");
        Assert.Equal("2/2", _game.Text("Total"));
        Assert.False(_game.Sees("RevealAll"));

        NextCard();
        // The second pile of the same card comes next although lanterns were won in between. It
        // counts on from 2 to 2 + 3 = 5 and is no longer marked as new.
        Assert.Equal(("5/2", "x3", false), (_game.Text("Total"), _game.Text("Added"), _game.Sees("Person/New")));
        NextCard();
        Assert.Equal("x40", _game.Text("Thing/Amount"));
        NextCard();
        _game.Look(crate, "crate_shop");
        Assert.False(_game.Sees("Person/Sticker"));

        NextCard();
        _game.Look(crate, "crate_overview");
        // The overview goes back to the order in which the rewards were passed to Bring, so the
        // two Hazel piles are apart again.
        Assert.Equal(["x2", "x40", "x3", "x4"], Cards.Select(AmountOn));
        _game.Tap("ButtonComplete");
        Assert.Equal((1, false), (collected, crate.Exists()));
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 0.1, true)]
    [InlineData(250, 0.8, true)]
    [InlineData(60, 0.1, false)]
    [InlineData(0, 0.6, false)]
    public void A_click_or_a_whole_swipe_swings_the_oar_and_anything_else_lets_it_sink_back(float pixels, double seconds, bool opens)
    {
        Begin(day: 1);
        Bring("promo", (Lanterns, 1));
        // After a second the oar has come in and is idle, so the press that follows meets a
        // waiting oar and not an entering one.
        Host.Run(1);
        Host.Press(Middle);
        // With zero seconds no frame passes between press and release, which covers a click that
        // begins and ends within one frame. The other cases get a frame with the button held
        // before the pointer moves.
        if (seconds > 0) Host.Step();
        Host.Move(Middle + new Vector2(pixels, 0));
        Host.Run(seconds);
        Host.Release(Middle + new Vector2(pixels, 0));
        Host.Run(1);
        // Distance and time both count: 250 pixels in 0.8 seconds is a swipe and no movement for
        // 0.1 seconds is a click, but 60 pixels is too short for the one and 0.6 seconds without
        // movement too long for the other.
        Assert.Equal(opens ? HockeyStickState.Finished : HockeyStickState.Idle, OarState);
        Assert.Equal(!opens, _game.Sees("SwipeHint"));
    }

    [Fact]
    public void A_tap_before_the_oar_is_there_counts_and_a_double_click_skips_no_card()
    {
        Begin(day: 1);
        Bring("promo", (Hazel, 1), (Lanterns, 5), (Bakery, 2));
        Host.Run(0.2);
        Host.Tap(Middle);
        Assert.Equal(HockeyStickState.Entering, OarState);
        Assert.True(Host.RunUntil(() => _game.Sees("Left/Number"), TimeSpan.FromSeconds(4)));
        Host.Run(1);
        Host.Tap(Middle);
        Host.Run(0.2);
        Host.Tap(Middle);
        // Three rewards leave 2 after the first card. The two taps 0.2 seconds apart may bring
        // only one more card, so 1 is left; a 0 would mean that a card was skipped.
        Assert.Equal("1", _game.Text("Left/Number"));
    }

    [Fact]
    public void Who_taps_on_gets_a_card_for_each_tap_and_sees_all_of_them_before_they_are_collected()
    {
        // Slow enough for each tap to count by itself, unlike the 0.2 seconds of the double click
        // above.
        const double Pace = 0.4;
        Vector2 collects = new(270, 80);
        Begin(day: 1);
        CoolerModal crate = Bring("promo", (Hazel, 1), (Lanterns, 5), (Bakery, 2));
        Host.Run(1);
        Host.Tap(collects);
        Assert.True(Host.RunUntil(() => _game.Sees("Left/Number"), TimeSpan.FromSeconds(4)));
        foreach (string left in (string[])["1", "0"])
        {
            Host.Run(Pace);
            Host.Tap(collects);
            Assert.Equal(left, _game.Text("Left/Number"));
        }

        double seenFor = 0;
        // Time is added only when the overview's button is still there after a tap, so the sum
        // tells how long tapping on the same spot failed to collect.
        for (; crate.Exists(); seenFor += _game.Sees("ButtonComplete") ? Pace : 0)
        {
            Assert.True(seenFor < 3, "The crate can't be collected");
            Host.Run(Pace);
            Host.Tap(collects);
        }
        // A result of 0.8 or 1.2 seconds means that two or three taps were held back first, which
        // keeps a hasty player from closing the overview unseen.
        Assert.InRange(seenFor, 2 * Pace, 3 * Pace);
    }

    [Theory]
    [InlineData(0.5)]
    [InlineData(2)]
    public void Changing_windows_lays_the_cards_out_once_however_often_it_happens(double secondsAfterTheTap)
    {
        Begin(day: 1);
        Bring("promo", (Hazel, 1), (Lanterns, 5));
        Host.Run(1);
        ChangeWindows();
        // Losing and regaining focus before the tap must not start the opening by itself.
        Assert.Equal(HockeyStickState.Idle, OarState);

        Host.Tap(Middle);
        Host.Run(secondsAfterTheTap);
        for (int i = 0; i < 12; i++) ChangeWindows();
        _game.Away(TimeSpan.FromSeconds(5));
        // Twelve changes take 1.8 seconds, so they fall on different moments of the opening. Had
        // one of them laid the cards out again, there would be more than these two amounts.
        Assert.Equal(["x1", "x5"], Cards.Select(AmountOn));
        Assert.True(_game.Sees("ButtonComplete"));

        void ChangeWindows()
        {
            Host.Focus(false);
            Host.Focus(true);
            Host.Run(0.15);
        }
    }

    [Fact]
    public void A_dialog_that_pushes_in_at_any_moment_only_holds_the_opening_up()
    {
        Begin(day: 1);
        Bring("promo", (Hazel, 1), (Lanterns, 5));
        // Each turn lets the opening advance by only a few frames, so the other dialog cuts in a
        // little later every time until the overview is reached. The limit of 60 turns makes a
        // stuck opening fail instead of looping forever.
        for (int turn = 0; !_game.Sees("ButtonComplete"); turn++)
        {
            Assert.True(turn < 60, "The opening is stuck");
            Modal other = _game.Screens.ShowModal<CloseGameConfirmModal>(forceToTopOfQueue: true)!;
            Host.Step();
            other.Close();
            Host.Step(2);
            Host.Tap(Middle);
        }
        Assert.Equal(["x1", "x5"], Cards.Select(AmountOn));
    }

    [Fact]
    public void From_the_fifth_day_all_can_be_shown_at_once_and_many_cards_still_fit()
    {
        Begin(day: 5);
        string[] people = ["marmalade", "ottoline", "orla", "wren", "silas", "hazel", "finn"];
        CoolerModal crate = Bring("premium_cooler", [.. people.Select(name => ($"mg01_{name}_card", 12.0)), (Bakery, 60), (Lanterns, 2500), ("mg01_well_card", 1)]);
        Host.Run(1);
        Host.Tap(Middle);
        Host.Run(1.3);
        Host.Film("crate_legendary", 2.4);
        _game.Look(crate, "crate_legendary_card");
        _game.Tap("RevealAll");
        Host.Run(1.5);
        _game.Look(crate, "crate_overview_full");
        // Seven people, the bakery, the lanterns and the well make ten cards, and all must lie
        // fully within the camera's view.
        Assert.Equal(10, Cards.Count(card => card.Rect.IsFullyVisibleFrom(Camera.Main!)));
    }

    [Theory]
    [InlineData("free_cooler", 43, "x40 <color=white>+3</color>")]
    [InlineData("premium_cooler", 40, "x40")]
    public void Friends_add_to_the_lanterns_of_the_free_crate_only(string type, double gained, string text)
    {
        Begin(day: 1);
        PexilLoader.Instance.DependencyContainer!.Bind<ISocial>(new ThreeFriends());
        // Read before Bring, because Bring itself gives the 40 lanterns. The free crate must then
        // add one for each of the three friends, 40 + 3 = 43, while the premium one stays at 40.
        double before = _game.Amount(Lanterns);
        Bring(type, (Lanterns, 40), (Bakery, 2));
        _game.RevealCrate();
        Assert.Equal([text, "x2"], Cards.Select(AmountOn));
        Assert.Equal(before + gained, _game.Amount(Lanterns));
    }

    [Fact]
    public void A_parcel_with_something_unknown_in_it_can_still_be_collected()
    {
        Begin(day: 1);
        _game.Show<CoolerRewardModal>(parcel => parcel.SetReward([new CurrencyAmount("moonbeams", 1)]));
        // Both messages are announced before the tap on the open button, since opening the parcel
        // is what brings them up.
        Host.Expect("Currency was null\nCurrency id: moonbeams");
        Host.Expect("Could not find currency with id (moonbeams)");
        _game.Tap("CoolerOpenButton");
        _game.OpenCrate();
        Assert.Null(_game.Screens.ActiveModal);
    }

    [Fact]
    public void The_chances_of_a_crate_are_listed_by_rarity()
    {
        ListChances(day: 8, crate: 2);
        _game.Look(_game.Dialog<ProbabilityBreakdownModal>(), "crate_chances");
        // The rows are compared as shown, in the order found. The middle ones, 28% and 71%, make
        // 99, so don't rely on the shown shares adding up to 100.
        Assert.Equal(["100%", "28%", "71%", "100%", "100%"], SceneObject.FindAll<ChanceRow>().Select(row => row.Node.Find("Percent")!.Object.Get<Label>()!.Text));
        Assert.Equal("up to 650", _game.Text("Soft/Amount"));
    }

    [Fact]
    public void A_crate_without_common_people_promises_shop_cards_instead()
    {
        ListChances(day: 15, crate: 0);
        Assert.Equal(["Lanterns", "Epic cards", "Rare cards", "Shop cards"], SceneObject.FindAll<ChanceRow>().Select(row => row.Node.Find("Name")!.Object.Get<Label>()!.Text));
        Assert.Equal("up to 28", _game.Text("Shops/Amount"));
    }

    [Fact]
    public void The_golden_crate_of_the_last_days_tells_of_its_legendary_card()
    {
        ListChances(day: 25, crate: 2);
        _game.Look(_game.Dialog<ProbabilityBreakdownModal>(), "crate_chances_legendary");
        Assert.Equal("10%", _game.Text("Legendary/Percent"));
    }

    /// <summary>
    /// The crate is an index into the purchase rewards of the day's stage. The dialog gets chances
    /// calculated from that reward, so the expected texts depend on the authored contents of the
    /// day.
    /// </summary>
    private void ListChances(int day, int crate)
    {
        Begin(day);
        PurchaseReward sold = _game.Stats.CurrentStage!.stageData.purchaseRewards[crate];
        var rewards = _game.Get<IRewardManager>();
        _game.Show<ProbabilityBreakdownModal>(dialog => dialog.Initialize(
            sold, rewards, _game.Get<ISharedContent>(), _game.Get<IContent>(), _game.Get<ICurrencyManager>(),
            rewards.GetReward(sold.rewardId)!.CalculateRewardsByRarity(null)));
    }

    /// <summary>
    /// Single makes the test fail if a card has no label named Amount, or more than one.
    /// </summary>
    private static string AmountOn(CoolerModalCard card) => card.GetAllInChildren<Label>().Single(label => label.Object.Name == "Amount").Text;

    private void Begin(int day)
    {
        _game = new WholeGame(day);
        _game.Screens.preventUpgradeableModals = true;
    }

    /// <summary>
    /// The rewards are given before the crate shows, as the crate only presents what the player
    /// already holds. Only "premium_cooler" takes the visuals of slot 2; other types, such as
    /// "promo", take slot 0.
    /// </summary>
    private CoolerModal Bring(string type, params (string Id, double Amount)[] rewards)
    {
        foreach ((string id, double amount) in rewards) _game.Give(id, amount);
        CoolerModal crate = _game.Screens.ShowModal<CoolerModal>(forceToTopOfQueue: true)!;
        int slot = type == "premium_cooler" ? 2 : 0;
        crate.Initialize([.. rewards.Select(reward => new CurrencyAmount(reward.Id, reward.Amount))], VisualDataManager.Instance.GetCoolerVisualData(slot), type, "");
        return crate;
    }

    private void NextCard()
    {
        // The wait lets the new card come out and its total finish counting, since callers read
        // the final number right after.
        Host.Tap("SkipButton");
        Host.Run(1.6);
    }

    /// <summary>
    /// Only the friend count is replaced. The base class gets null, so members that need its
    /// argument can't be used here.
    /// </summary>
    private sealed class ThreeFriends() : Social(null!)
    {
        public override int GetCurrentBonusFriendCount() => 3;
    }
}

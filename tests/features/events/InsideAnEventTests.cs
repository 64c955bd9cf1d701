/*
 * Plays a regatta and checks that goals, stalls, cards, boosts and offers work with the event's
 * own stage and currency, and that the town gets its own back afterwards. ReachAGoal and
 * EnterAndRunAStall enter the event and prepare a stall, so a test calls one of them or EnterEvent
 * first, and once. Several tests let the event end with something unclaimed or open and then look
 * at what was paid or shown. Generators and screens belong to the place the player is in, so they
 * are fetched again after a change of place.
 */
using Tests.Features.Cards;
using UI;
using UI.Modals;
using UI.Modals.EventModals;
using UI.Screens;
using Veltrane;
using static Tests.Festivities;

namespace Tests.Features.Events;

/// <summary>What the town's other features do while an event is played.</summary>
public sealed class InsideAnEventTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each test and each row of data, so no game is
    /// shared, and Dispose ends it.
    /// </summary>
    private readonly WholeGame _game = new(day: 6, at: Regatta);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_full_till_shows_the_currency_of_its_place()
    {
        // Used in both places: the first stall is that of the stage being played, so the same
        // steps show the event's picture first and the town's later.
        string Takings()
        {
            _game.Stats.StageGenerators[0].Buy();
            _game.CloseDialogs();
            Assert.True(_game.Host.RunUntil(() => _game.Sees("Bubble/Coin")));
            return SceneObject.Find("Bubble/Coin")!.Get<Picture>()!.Sprite!.Name;
        }

        _game.EnterEvent();
        Assert.Equal("bubble", Takings());
        _game.GoHome();
        Assert.Equal("coin", Takings());
    }

    [Fact]
    public void A_goal_that_was_reached_is_paid_when_the_event_ends()
    {
        ReachAGoal();
        double ducks = _game.Amount(Ducks);
        // Nobody claims the goal. The end of the event alone has to pay it.
        _game.Away(_game.UntilTheEventEnds + TimeSpan.FromHours(1));
        _game.Host.Run(1);
        Assert.True(_game.Amount(Ducks) > ducks);
    }

    [Fact]
    public void So_are_coins_that_lie_beside_cards_in_a_goals_crate()
    {
        _game.EnterEvent();
        IStage stage = _game.Stats.CurrentStage!;
        // Written straight into the save, so that the goal of 50 for each stall is met without
        // buying.
        foreach (IGenerator stall in stage.generators) stall.generatorSavedData.generatorUnit = 50;
        int last = Array.IndexOf(stage.stageData.goalDataSequences[2].goalIds, "ev01_50_each");
        // Nothing else is on offer.
        foreach (GoalSequenceSavedData? slot in stage.stageSavedData.goalSequenceSavedData) slot!.GoalIndex = slot.SlotIndex == 2 ? last : 99;
        // The save was changed behind the game's back, so the event is left and entered again
        // before the goal is relied on.
        _game.GoHome();
        _game.EnterEvent();
        double ducks = _game.Amount(Ducks);
        _game.GoHome();
        _game.Away(_game.UntilTheEventEnds + TimeSpan.FromHours(1));
        _game.TapEventButton("Claim");
        Assert.Equal($"x {ducks + 100}", _game.Text("Exchange/Held"));
    }

    /// <summary>
    /// Each row is a way from the welcome to an offer.
    /// </summary>
    [Theory]
    [InlineData("Triple")]
    [InlineData("Panel/Close", "Weather")]
    [InlineData("Panel/Close", "Store", "TimeSkipStoreItem(Clone)")]
    [InlineData("Panel/Close", "Store", "BuyUpgradeCurrencyOption(Clone)")]
    public void No_offer_outlives_the_event_for_which_it_takes_pearls_and_tickets(params string[] taps)
    {
        _game.EnterEvent();
        _game.AutomateFirstShop(customers: 25, price: 4000);
        // Leaves 30 seconds. The longest row needs about 25 of them, 1 before the dialog and 8 for
        // each of three taps, so the offer is still open inside the event when it is checked.
        _game.Away(_game.UntilTheEventEnds - TimeSpan.FromSeconds(30));
        _game.Host.Run(1);
        _game.Dialog<WelcomeBackModal>();
        foreach (string tap in taps)
        {
            _game.Tap(tap);
            // A milestone that was reached meanwhile is celebrated first.
            _game.Host.Run(8);
        }
        Assert.True(_game.Screens.ActiveModal!.EndsWithEvent);

        // Passes the end even for the shortest row, which has used only about 9 seconds. The offer
        // must have given way to the event's closing dialog.
        _game.Host.Run(40);
        _game.Dialog<EventCompleteModal>();
        _game.Tap("Content/Home");
        _game.AwaitContent(inEvent: false);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void So_it_is_when_the_player_is_elsewhere(bool closed)
    {
        ReachAGoal();
        double ducks = _game.Amount(Ducks);
        // Worked out while still in the event, as both ways below need the same moment.
        TimeSpan over = _game.UntilTheEventEnds + TimeSpan.FromHours(1);
        if (closed)
        {
            _game.Restart(over);
        }
        else
        {
            _game.GoHome();
            _game.Away(over);
        }
        _game.TapEventButton("Claim");
        // The goal adds 10 ducks, and two ducks make a lantern. Math.Round takes a half to the
        // even number: 15 ducks before would make 25 held and 12 worth, not 13.
        Assert.Equal(($"x {ducks + 10}", $"x {Math.Round((ducks + 10) / 2)}"), (_game.Text("Exchange/Held"), _game.Text("Exchange/Worth")));
    }

    [Fact]
    public void A_stall_whose_cards_came_first_is_welcomed_when_it_opens()
    {
        _game.EnterEvent();
        IGenerator stall = _game.Stats.StageGenerators[1];
        // The cards come before the stall is bought, and a visit home lies between, so the welcome
        // must depend on the opening and not on the first card.
        _game.Give(stall.generatorData.associatedUpgradeableCurrencyIds[0]!, 3);
        _game.CloseDialogs();
        _game.GoHome();
        _game.EnterEvent();
        // Fetched anew, since the stall from before the visit home belongs to the stage that was
        // left. Below, only its id is used.
        _game.Earn(_game.Stats.StageGenerators[1].costToBuy);
        _game.Press(_game.Town().GetGeneratorRow(stall.generatorData.id).BuyButton);
        _game.Dialog<NewBusinessModal>();
    }

    [Fact]
    public void A_stall_is_renovated_with_the_events_currency_and_the_lists_show_the_town_again_at_home()
    {
        const string Tubs = "ev01_generator01_card";
        IGenerator stall = EnterAndRunAStall();
        // Exactly what the renovation costs, so that the 0 ducks left below prove that it was paid
        // with them.
        _game.Hold((Tubs, 2), (Ducks, 10));
        _game.CloseDialogs();
        double before = stall.payout;

        _game.Tap("Shops");
        var shops = Assert.IsType<RenovateScreen>(_game.Screens.GetActiveScreen);
        _game.Look(shops, "shops_in_event");
        _game.Press(shops.GetGeneratorPanel(Tubs)!.RenovateButton);
        _game.Look(_game.Dialog<RenovateConfirmModal>(), "renovate_in_event");
        _game.Tap("ConfirmButton", "ConfirmButton");
        _game.AwaitTown();
        Assert.Equal((2 * before, 0), (stall.payout, _game.Amount(Ducks)));

        _game.Tap("People");
        _game.Look(Assert.IsType<CharacterUpgradeScreen>(_game.Screens.GetActiveScreen), "people_in_event");
        _game.Tap("Board/Close");
        _game.GoHome();
        _game.CloseDialogs();
        _game.Tap("Shops");
        // A list that still held the event's stalls would have no panel for the bakery.
        Assert.NotNull(((RenovateScreen)_game.Screens.GetActiveScreen!).GetGeneratorPanel(Upgrading.Bakery));
        _game.Tap("People");
        Assert.NotNull(((CharacterUpgradeScreen)_game.Screens.GetActiveScreen!).GetCard("mg01_pip_card"));
    }

    [Fact]
    public void Sunny_weather_the_plane_and_the_balloon_pay_in_the_event_and_leave_the_town_alone()
    {
        IGenerator stall = EnterAndRunAStall();
        double cloudy = stall.payout;
        _game.Tap("Weather");
        _game.WatchFilm();
        _game.Look(_game.Dialog<MultiplierModal>(), "boost_in_event");
        Assert.Equal(2 * cloudy, stall.payout);
        _game.CloseDialogs();

        // Taken before the plane comes, since the list fills as gains arrive and is read only
        // after the film.
        List<double> dropped = _game.Gains(_game.Stats.TappableRewardedVideoPlacementId);
        // Measured with the sunny weather already on, so the nine minutes the plane pays include
        // the doubling.
        double minute = 60 * _game.Stats.CalculateEarningsPerSecond();
        Wait(TimeSpan.FromSeconds(61));
        _game.Host.Run(5);
        _game.Tap("Way/Plane");
        _game.Look(_game.Dialog<TappableCashRewardModal>(), "airplane_in_event");
        _game.WatchFilm();
        Assert.Equal([9 * minute], dropped);
        _game.CloseDialogs();

        Wait(TimeSpan.FromMinutes(61));
        // The balloon may be out of view, and has to be scrolled to before it can be tapped.
        _game.Screens.GetActiveScreen!.AnchorHandler!.GoToAnchor(SceneObject.FindAny<Drone>()!.Anchor.Name);
        _game.Host.Run(2.5);
        double pearls = _game.Stats.HardCurrencyAmount;
        _game.Tap("Balloon");
        _game.WatchFilm();
        _game.Tap("Sweet");
        Assert.Equal(pearls + 3, _game.Stats.HardCurrencyAmount);

        // Starts the boost afresh just before leaving, so that the 0 in town cannot come from its
        // having run out.
        _game.Tap("Weather");
        _game.WatchFilm();
        _game.GoHome();
        Assert.Equal(0, _game.Stats.VideoMultiplierTimedBoost!.TimeRemaining);
    }

    private void ReachAGoal()
    {
        _game.EnterEvent();
        _game.Stats.StageGenerators[0].Buy();
        _game.Earn(5000);
        _game.Stats.StageGenerators[0].IncrementGeneratorUnit(24);
        _game.CloseDialogs();
        // Guards the tests that build on this: without a goal to claim they would have nothing to
        // check.
        Assert.Contains(_game.Get<IContent>().currentStage!.activeGoals, goal => goal is { canClaim: true });
    }

    /// <summary>It earns enough for the plane, and no milestone is left to interrupt.</summary>
    private IGenerator EnterAndRunAStall()
    {
        _game.EnterEvent();
        IGenerator stall = _game.AutomateFirstShop(customers: 300);
        EventContentSavedData saved = PlayerSaveState.Instance.Root.EventSave.ContentSavedData;
        // Allows two minutes, as 300 customers may pass several milestones that are celebrated one
        // after the other.
        Assert.True(_game.Host.RunUntil(() => saved.displayedMilestoneIndex == saved.milestoneIndex, TimeSpan.FromMinutes(2)));
        _game.Host.Run(3);
        _game.CloseDialogs();
        return stall;
    }

    private void Wait(TimeSpan time)
    {
        _game.Away(time);
        // Whatever greets the player after the time away would cover the buttons tapped next.
        _game.CloseDialogs();
    }
}

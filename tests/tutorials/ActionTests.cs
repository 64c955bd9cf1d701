/*
 * Tests the single actions that tutorials are made of, inside a whole running game. The
 * constructor clears the game's own tutorials; each test then plays a short sequence of its own
 * through PlayActions, mostly closed by Next. The frame reads "during" while an action holds the
 * sequence and "after" once Next has run, so checking it tells whether the action let go. In
 * between, tests drive the game by taps, by gifts and by running time.
 */
using System.Numerics;
using Quarn.Framework;
using static Tests.Tutorials.Story;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Tutorials;

public sealed class ActionTests : IDisposable
{
    /// <summary>
    /// Members in JSON form, handed to Action as they are to fill in what the action refers to.
    /// </summary>
    private const string Bakery = """ "generatorId": "mg01_generator01" """, Flowers = """ "generatorId": "mg01_generator02" """;
    private const string Hazel = """ "characterId": "mg01_hazel_card" """, BakeryCard = """ "generatorId": "mg01_generator01_card" """;
    private const string Cash = "mg01_currency_game";

    private static readonly string Next = Action("NextFramePlotPointAction");

    private readonly WholeGame _game = new(day: 3, tutorials: true, offers: true);

    public ActionTests()
    {
        // The tests read the game's one tutorial player and its current frame, so a story of the
        // day still running would mix with theirs.
        _game.SkipTutorials();
        _game.Host.Run(1.5);
    }

    private Vector2 View => _game.Tutorials.panContainer.LocalPosition.AsVector2();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("BuyBusinessActionIndicatorAction", """ "generatorId": "nowhere" """, "BuyBusinessActionIndicatorAction no button active to buy generator")]
    [InlineData("WaitForCanBuyBusinessAction", Flowers, "Generator (mg01_generator02) can't be bought")]
    [InlineData("WaitForCanAutomateBusinessAction", """ "generatorId": "nowhere" """, "Generator (nowhere) can't be automated")]
    [InlineData("AutomateBusinessActionIndicatorAction", Bakery, "Automate Button not enabled")]
    [InlineData("CollectFromBusinessIndicatorAction", """ "generatorId": "nowhere" """, "has nothing to point at")]
    [InlineData("AscendActionIndicatorAction", "", "ascension button is not enabled")]
    [InlineData("CollectGoalActionIndicatorAction", "", "goal button is disabled")]
    public void What_cannot_be_done_ends_the_sequence(string kind, string members, string report)
    {
        // Opens the second shop, the flowers, so that it can't be bought again, while the bakery
        // stays closed and can't be automated.
        Open(1);
        // Announced before the actions play, because the report is made while they do.
        _game.Host.Expect(report);
        _game.PlayActions(Action(kind, members), Next);
        _game.AssertNothingLeft();
    }

    [Fact]
    public void While_an_action_waits_the_player_plays_under_it()
    {
        _game.PlayActions(Action("WaitForCanBuyBusinessAction", Flowers), Action("WaitForModalConfirmAction"), Next);
        _game.Tap("UpgradeMode");
        Assert.True(GameSettings.UpgradeMax);
        _game.Give(Cash, 1e12);
        _game.Screens.ShowModal<EducationModalNewStage>(forceToTopOfQueue: false);
        _game.Host.Run(1);
        // The coins have ended the first wait and the dialog is open, but the second wait holds
        // the frame until the dialog is confirmed.
        Assert.Equal("during", _game.Frame);
        _game.Tap("ButtonRow/Next");
        Assert.Equal("after", _game.Frame);
    }

    [Fact]
    public void A_dialog_gets_its_close_button_back_and_a_skipped_pointer_never_comes()
    {
        _game.PlayActions(Action("ModalConfirmActionIndicatorAction"), Next);
        Modal dialog = _game.Screens.ShowModal<AscensionConfirmModal>(forceToTopOfQueue: false)!;
        // Gives the pointer time to find the dialog and take its close button away; the skip below
        // must hand it back.
        _game.Host.Step(2);
        Assert.False(dialog.CanBeDismissed);
        _game.Tutorials.Skip();
        Assert.True(dialog.CanBeDismissed);
        dialog.Close();
        _game.Host.Run(1);

        _game.PlayActions(Action("ModalConfirmActionIndicatorAction"), Next);
        // This time the pointer is skipped before any dialog exists, so the one that opens next
        // must stay dismissible and unlit.
        _game.Tap("NextFrame");
        dialog = _game.Screens.ShowModal<AscensionConfirmModal>(forceToTopOfQueue: false)!;
        _game.Host.Step(2);
        Assert.True(dialog.CanBeDismissed);
        Assert.Null(SceneObject.FindAny<PlotPointHighlightLayerResolver>());
    }

    [Fact]
    public void The_dialog_about_a_new_day_is_opened_above_the_tutorial()
    {
        _game.PlayActions(Action("ModalOpenAndConfirmActionIndicatorAction"), Next);
        _game.Host.Run(1);
        _game.Tap("ButtonRow/Next");
        // The action opened the dialog by itself; a null modal shows that the tap also closed it.
        Assert.Equal(("after", null), (_game.Frame, _game.Screens.ActiveModal));
    }

    [Theory]
    [InlineData("PanPlotPointAction", 100)]
    [InlineData("PanCameraAction", 50)]
    public void A_pan_is_halfway_at_half_its_time_and_only_the_frameworks_jumps_when_skipped(string kind, float afterSkip)
    {
        _game.PlayActions(Action(kind, """ "seconds": 4, "endPosition": "100 0" """));
        // Two of four seconds on the way from 0 to 100 make 50. After the skip one kind jumps to
        // 100, while the other must still be at 50 half a second later.
        _game.Host.Run(2);
        Assert.Equal(50, View.X, 3f);
        _game.Tutorials.SkipAllActions();
        _game.Host.Run(0.5);
        Assert.Equal(afterSkip, View.X, 3f);

        // With scaled time at a standstill and no duration given, the pan has to reach its end in
        // a single step.
        GameTime.Scale = 0;
        _game.Host.Step();
        _game.PlayActions(Action(kind, """ "endPosition": "0 70" """));
        _game.Host.Step();
        Assert.Equal(new Vector2(0, 70), View);
    }

    [Fact]
    public void A_skipped_change_of_the_render_mode_still_happens_and_the_sequence_moves_on_once()
    {
        _game.PlayActions(Action("RenderModeOverlayAction"), Next);
        // Counted because the name of the frame alone wouldn't reveal a sequence that moved on
        // twice.
        int framesSet = 0;
        _game.Tutorials.onFrameSet += _ => framesSet++;
        // Clicked without a step in between, yet the sorting group must end up enabled, or the
        // skip would have lost the change.
        _game.Tutorials.HandleContinueButtonClick();
        Assert.Equal(("after", 1, true), (_game.Frame, framesSet, _game.Tutorials.Get<SortingGroup>()!.Enabled));
        _game.PlayActions(Action("RenderModeCameraAction"), Action("WaitPlotPointAction", """ "seconds": 0.2 """), Next);
        _game.Host.Run(0.5);
        Assert.Equal(("after", false), (_game.Frame, _game.Tutorials.Get<SortingGroup>()!.Enabled));
    }

    [Theory]
    [InlineData(GameScreen.Type.SocialScreen, "RenderModeCameraAction", "", "FacebookConnect", "")]
    [InlineData(GameScreen.Type.StoreScreen, "ScrollToStoreItemAction", """ "anchorId": "BuyUpgradeCurrency" """, "BuySoftCurrency", "")]
    [InlineData(GameScreen.Type.StoreScreen, "ScrollToStoreItemAction", """ "anchorId": "Coolers" """, "PremiumCrate", """ "crateIndex": 1 """)]
    [InlineData(GameScreen.Type.CharacterScreen, "ScrollToCharacterCardAction", Hazel, "CharacterCard", Hazel)]
    [InlineData(GameScreen.Type.RenovateScreen, "ScrollToRenovateBusinessAction", BakeryCard, "UpgradeBusiness", BakeryCard)]
    [InlineData(GameScreen.Type.StoreScreen, "RenderModeCameraAction", "", "CloseScreen", "")]
    [InlineData(GameScreen.Type.MainScreen, "WaitForMainScreenAnimationAction", "", "GoToStoreTimedCrate", "")]
    public void A_control_is_brought_into_view_lit_and_tapped(GameScreen.Type screen, string first, string where, string pointer, string what)
    {
        // Given in every case, though only some of the controls need currency or cards before they
        // can be used.
        _game.Give("mg01_currency_soft", 1000);
        _game.Give("mg01_generator01_card", 50);
        _game.Screens.CurrentScreen = screen;
        _game.PlayActions(Action(first, where), Action(pointer + "ActionIndicatorAction", what), Next);
        _game.Host.Run(2);
        Assert.Equal("during", _game.Frame);
        // Goes from the indicator up to the button it hangs on, so the tap lands on what is really
        // pointed at. If no finger can reach that button, Value throws and the test fails.
        _game.Host.Tap(Finger.Reach(SceneObject.FindAny<ActionIndicator>()!.Node.Parent!.Object.GetInChildren<Button>()!)!.Value);
        // Index 1 is the pointer, the second action; its state shows that the tap completed it.
        Assert.Equal(("after", PlotPointActionState.Complete), (_game.Frame, _game.Tutorials.actions[0][1].state));
    }

    [Theory]
    [InlineData("mg01_generator05_card")]
    [InlineData(null)]
    public void A_lesson_that_names_no_shop_lights_the_first_that_can_rise_or_none(string? card)
    {
        _game.Give("mg01_currency_soft", 1000);
        // The cards make this one shop ready to rise. Without them no shop is, so nothing may be
        // lit.
        if (card is not null) _game.Give(card, 50);
        _game.Screens.CurrentScreen = GameScreen.Type.RenovateScreen;
        _game.PlayActions(Action("ScrollToRenovateBusinessAction"), Action("UpgradeBusinessActionIndicatorAction"), Next);
        _game.Host.Run(2);
        // The frame holds in both cases, and the button to the next frame must be in view, which
        // leaves a way on even when nothing is lit.
        Assert.Equal(("during", true), (_game.Frame, _game.Sees("NextFrame")));
        SceneObject? lit = SceneObject.FindAny<PlotPointHighlightLayerResolver>()?.Object;
        Assert.Equal(card is null ? null : ((RenovateScreen)_game.Screens.GetActiveScreen!).GetGeneratorPanel(card)!.Object, lit);
    }

    [Fact]
    public void No_pointer_sits_on_a_free_crate_that_was_opened_before_the_story_asks()
    {
        _game.Screens.CurrentScreen = GameScreen.Type.StoreScreen;
        _game.PlayActions(Action("TimedCrateActionIndicatorAction"), Next);
        _game.Host.Run(1);
        Assert.True(_game.IsPointing);
        // Claimed through the model, not by the tap the pointer waits for. The pointer must
        // vanish, while the frame stays and offers its button instead.
        _game.Stats.StoreCoolerTimedReward!.Claim();
        _game.Host.Run(1.5);
        Assert.Equal(("during", false, true), (_game.Frame, _game.IsPointing, _game.Sees("NextFrame")));
    }

    [Fact]
    public void The_pointer_finds_an_offer_in_the_town()
    {
        // The offer is triggered only after the sequence has begun; the one-second wait lets it
        // appear before the pointer looks for it.
        _game.PlayActions(Action("WaitPlotPointAction", """ "seconds": 1 """), Action("PromoActionIndicatorAction"), Next);
        _game.Trigger("lamplighter");
        Assert.True(new Newcomer(_game).PlayUntil(() => _game.Frame == "after", TimeSpan.FromSeconds(10)));
    }

    [Fact]
    public void The_pointer_leads_from_hiring_to_the_card_that_lacks_a_level()
    {
        Open(0);
        _game.PlayActions(Action("AutomateBusinessActionIndicatorAction", Bakery), Action("AutomateUpgradeActionIndicatorAction"), Next);
        // The bakery is open but its card lacks a level, so this tap brings up the dialog of
        // missing items, whose upgrade button the second pointer leads to.
        _game.Tap("AutomateButton");
        _game.Host.Tap(Finger.Reach(_game.Dialog<AutomateMissingItemsModal>().UpgradeButton)!.Value);
        Assert.Equal(("after", GameScreen.Type.CharacterScreen), (_game.Frame, _game.Screens.CurrentScreen));
    }

    [Fact]
    public void The_story_goes_on_for_a_player_who_has_opened_and_hired_already()
    {
        _game.AutomateFirstShop();
        _game.PlayActions(
            Action("BuyBusinessActionIndicatorAction", Bakery), Action("CollectFromBusinessIndicatorAction", Bakery),
            Action("AutomateBusinessActionIndicatorAction", Bakery), Next);
        // No tap is made: each of the three pointers must see that its deed is done and let go,
        // all within two steps.
        _game.Host.Step(2);
        Assert.Equal("after", _game.Frame);
    }

    /// <summary>
    /// Buys through the model, not by taps. The index counts from 0, the money has to come before
    /// the purchase, and the step lets the game take note of it.
    /// </summary>
    private IGenerator Open(int number)
    {
        IGenerator business = _game.Stats.StageGenerators[number];
        _game.Give(Cash, 1e12);
        business.Buy();
        _game.Host.Step();
        return business;
    }
}

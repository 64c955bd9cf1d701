/*
 * Checks the strip of goals on the main screen: collecting from it, reading more in the info
 * dialog, and its answers to a missing place or picture. Each test opens its own TownScreen and
 * reaches goals by really buying businesses or customers. It then compares the goals of the stage
 * with the displays in the strip, which are replaced when a goal is claimed.
 */
using UI;
using UI.Modals;
using Veltrane;

namespace Tests.Ui.Main;

public sealed class GoalStripTests : IDisposable
{
    private readonly TownScreen _town = new TownScreen().Open();

    public void Dispose() => _town.Dispose();

    private LayoutRect Strip => SceneObject.Find("MainScreen(Clone)/Goals/Strip")!.Rect;

    [Fact]
    public void A_goal_that_is_reached_is_collected_on_the_spot_and_the_next_one_takes_its_place()
    {
        // Three goals of 336 with 20 beside each and 14 more make a strip of 1082.
        Assert.Equal(3 * (336 + 20) + 14, Strip.SizeDelta.X);
        GoalDisplay flowers = _town.Goals.GetGoalDisplay(2)!;
        Assert.False(flowers.CanCollect);
        _town.Buy(1);
        Assert.True(flowers.CanCollect);
        IGoal reached = _town.Game.Stage.activeGoals[2]!;
        double lanterns = _town.Game.Held("mg01_currency_soft");

        int claims = 0;
        // Subscribed before the tap, so that a claim announced too often would be counted as well.
        _town.Game.Bus.SubscribeEventListener<GoalClaimedEvent>(_ => claims++);
        _town.Host.Tap("GoalCollectButton");
        _town.Host.Run(0.5);
        Assert.Equal(lanterns + 5, _town.Game.Held("mg01_currency_soft"));
        Assert.NotSame(reached, _town.Game.Stage.activeGoals[2]);
        Assert.NotNull(SceneObject.FindAny<GoalCompleteModal>());
        _town.Host.Picture("goal_reached");
        _town.Host.Tap("CoolerOpenButton");
        _town.Host.Step();
        Assert.Equal(1, claims);
        Assert.Null(SceneObject.FindAny<GoalCompleteModal>());
        Assert.Equal(3, Strip.ChildCount);
        // The place gets a new display for the new goal, so a reference taken before the claim
        // must not be used after it.
        Assert.NotSame(flowers, _town.Goals.GetGoalDisplay(2));
        Assert.Equal(1, _town.Goals.StageProgressDisplay!.GetAllInChildren<Toggle>().Count(dot => dot.IsOn));
    }

    [Fact]
    public void A_goal_tells_more_about_itself_and_can_be_claimed_from_there()
    {
        _town.Host.Tap("OpenGoalModalButton");
        _town.Host.Run(0.5);
        _town.Host.Picture("goal_info");
        Assert.Equal("Got it!", ButtonText());

        IGoal goal = _town.Game.Stage.activeGoals[0]!;
        // The info dialog has to stay open during the purchase, since its button must change from
        // "Got it!" to "Collect" while it is in view.
        _town.Buy(0, 20, keepDialogs: true);
        Assert.Equal("<size=88%>Collect</size>", ButtonText());
        _town.Host.Tap("GoalInfoModal(Clone)/Content/Footer/Button");
        Assert.NotSame(goal, _town.Game.Stage.activeGoals[0]);
    }

    [Fact]
    public void A_place_without_a_goal_is_reported()
    {
        // The places count from 0 to 2, so 3 is the first without a goal. The message is announced
        // first because it comes during the call.
        _town.Host.Expect("Goal parent does not have a child at index (3)");
        Assert.Null(_town.Goals.GetGoalDisplay(3));
    }

    [Fact]
    public void A_goal_about_a_collectors_card_has_no_logo()
    {
        // Built by hand and given its currency below, so the logo is asked for without the goal
        // being active in the town.
        var goal = new GetUpgradesForSpecificCurrencyGoal(new("", "", "mg01_well_card", 1), new GoalSequenceSavedData(), null!, _town.Game.Bus);
        goal.SetCurrencies([_town.Game.Currencies.GetCurrency("mg01_well_card")!]);
        _town.Host.Expect("Could not display goal image for GetUpgradesForSpecificCurrencyGoal");
        Assert.Null(SceneObject.FindAny<GoalLogos>()!.LogoOf(goal));
    }

    private static string ButtonText() => SceneObject.Find("GoalInfoModal(Clone)/Content/Footer/Button")!.GetInChildren<Label>()!.Text;
}

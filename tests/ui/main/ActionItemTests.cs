/*
 * Checks the arrows that lead to places in the town where something can be done. ActionItemManager
 * holds one item per waiting anchor, sorted from top to bottom, and splits those out of sight into
 * lists above and below. A scroll position of 0 is the bottom of the town and 1 the top. Tests
 * scroll, step the host so that the lists are renewed, and then look at the items or tap an arrow.
 */
using UI;

namespace Tests.Ui.Main;

public sealed class ActionItemTests : IDisposable
{
    private readonly TownScreen _town = new TownScreen().Open();

    public void Dispose() => _town.Dispose();

    private ActionItemManager Items => _town.Screen.ActionItemManager;

    [Fact]
    public void Arrows_lead_to_the_nearest_place_that_waits_out_of_sight()
    {
        string[] ids = [.. _town.Game.Stage.generators.Select(business => business.generatorData.id)];
        // With this much money all businesses can be bought, so each one waits for the player.
        _town.Game.Give(_town.Game.Content.contentData.GameCurrencyId, 1e9);
        _town.Scroll.VerticalPosition = 0;
        _town.Host.Step(2);
        // The stage lists its businesses from the bottom up and the items run from the top down,
        // hence the reversal.
        Assert.Equal(ids.Reverse(), Items.ActionItems.Select(item => item.anchor.Name));
        Assert.False(Items.downArrow.Object.ActiveInTree);
        // The list runs downwards, so its last entry is the nearest one above the view. For places
        // below, the nearest is the first entry.
        string nearest = Items.actionsAbove[^1].anchor.Name;
        Assert.All(Items.actionsAbove, item => Assert.Equal(Anchor.State.Above, item.anchor.state));

        _town.Host.Tap("ButtonUpArrow");
        // Gives the scrolling time to arrive.
        _town.Host.Run(1.2);
        Assert.Equal(Anchor.State.InView, Items.ActionItems.Single(item => item.anchor.Name == nearest).state);

        _town.Scroll.VerticalPosition = 1;
        _town.Host.Step(2);
        Assert.True(_town.Screen.GetGeneratorRow(ids[0]).IsOutOfView(out Anchor.State side));
        Assert.Equal(Anchor.State.Below, side);
        nearest = Items.actionsBelow[0].anchor.Name;
        _town.Host.Tap("ButtonDownArrow");
        _town.Host.Run(1.2);
        Assert.Equal(Anchor.State.InView, Items.ActionItems.Single(item => item.anchor.Name == nearest).state);
    }

    [Fact]
    public void The_up_arrow_goes_when_what_waits_can_be_tapped_and_not_before()
    {
        _town.Game.Give(_town.Game.Content.contentData.GameCurrencyId, 1e9);
        // The panels also start at the top, so index 0 is the highest business. It waits first to
        // be bought and later to be collected from, each with its own button.
        GeneratorRow top = _town.Screen.generatorPanels[0];
        AssertArrowLeadsTo(top.BuyButton);
        top.Generator.Buy();
        _town.CloseDialogs();
        Assert.True(_town.Host.RunUntil(top.Generator.CanCollect, TimeSpan.FromHours(1)));
        AssertArrowLeadsTo(top.CollectButton);

        void AssertArrowLeadsTo(Button button)
        {
            float edge = SceneObject.Find("Goals/TownStart")!.Node.Position.Y;
            // Goes through the town in steps of a hundredth. While the arrow shows, the button's
            // top must not yet be clear of the edge; once it is gone, at least the button's own
            // position must be below the edge. Between those two points either state is accepted.
            for (float height = 0; height < 1; height += 0.01f)
            {
                _town.Scroll.VerticalPosition = height;
                _town.Host.Step(2);
                bool isWhole = button.Node.TransformPoint(new(0, button.Rect.Rect.YMax, 0)).Y < edge;
                if (Items.upArrow.Object.Active) Assert.False(isWhole);
                else Assert.True(button.Node.Position.Y < edge);
            }
        }
    }

    [Fact]
    public void A_business_with_nothing_to_do_knows_whether_it_is_in_view()
    {
        GeneratorRow last = _town.Screen.generatorPanels[0];
        // No money was given, so the answer cannot rest on a waiting item. The host is not stepped
        // either, so the row has to work it out from the current scroll position when asked.
        _town.Scroll.VerticalPosition = 0;
        Assert.Equal((true, Anchor.State.Above), (last.IsOutOfView(out Anchor.State side), side));
        _town.Scroll.VerticalPosition = 1;
        Assert.False(last.IsOutOfView(out _));
    }

    [Fact]
    public void A_town_is_measured_without_its_spare_places()
    {
        Anchor first = _town.Screen.AnchorHandler!.Anchors[_town.Game.Stage.generators[0].generatorData.id + ":TOP"];
        Assert.Equal(_town.Screen.AnchorHandler.AnchorPosition(first), _town.Scroll.VerticalPosition, 0.01f);
        // Needed because Assert.All passes on an empty list.
        Assert.NotEmpty(Items.ActionItems);
        Assert.All(Items.ActionItems, item => Assert.Equal(_town.Screen.AnchorHandler.AnchorPosition(item.anchor), item.scrollPosition, 0.01f));
    }

    [Fact]
    public void A_place_waits_once_however_often_it_is_told()
    {
        var anchor = _town.Screen.Map.GetInChildren<Anchor>()!;
        int before = Items.ActionItems.Count;
        // Two separate items for the same anchor count as one, so the anchor is what tells them
        // apart. Removing it a second time changes nothing.
        Items.AddActionItem(new ActionItem(anchor));
        Items.AddActionItem(new ActionItem(anchor));
        Assert.Equal(before + 1, Items.ActionItems.Count);
        Items.RemoveActionItem(anchor);
        Items.RemoveActionItem(anchor);
        Assert.Equal(before, Items.ActionItems.Count);
    }

    [Fact]
    public void An_arrow_to_a_place_that_is_gone_says_so()
    {
        // No anchor has the id -1, so the click reports an error and does not throw.
        Items.upArrow.SetActionItem(-1);
        _town.Host.Expect("Could not find registered anchor with id -1");
        Items.upArrow.OnClickButton();
    }
}

/*
 * Checks the celebrations of a business row by filming it and then looking at what it has left
 * behind. The tests open a business on the street of the base class, show its row and set off
 * animations through units, upgrades or the queue of GeneratorAnimations. Rewards are followed by
 * the spray events on the bus, since these tell when each one leaves and where it came from.
 */
using UI;
using Veltrane;

namespace Tests.Ui.Main;

/// <summary>How a business celebrates. Each film is a picture for whoever changes the look.</summary>
public sealed class GeneratorAnimationTests : StreetTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Targets_are_celebrated_one_after_the_other_and_their_rewards_leave_one_by_one(bool left)
    {
        IGeneratorUnitTargetSequence targets = Street.Business(0).generatorUnitTargetSequence;
        int first = targets.GetGeneratorUnitTargetProgression(0), second = targets.GetGeneratorUnitTargetProgression(1);
        // Opening one customer below the first target lets the next two increments land exactly on
        // both targets. With targets at 10 and 25 it opens at 9, then goes to 10 and to 25.
        Street.Open(0, first - 1);
        GeneratorRow row = Street.Show(0, left: left);
        Street.Game.Give(Street.Cash, 1e12);
        var sprayed = new List<string>();
        Street.Game.Bus.SubscribeEventListener<CurrencyManuallySprayedEvent>(reward => sprayed.Add(reward.source));

        row.Generator.IncrementGeneratorUnit(1);
        row.Generator.IncrementGeneratorUnit(second - first);
        // A third celebration with two rewards joins the queue behind the two targets, which is
        // why "more" is expected twice at the end.
        row.Get<GeneratorAnimations>()!.QueueBreakpointAnimation([new MultiplierAmount(null, 3)], [new("mg01_currency_soft", 1), new("mg01_currency_soft", 2)], "more");
        Host.Film("row_target_" + (left ? "left" : "right"), 1.8);
        // After 1.8 seconds only one reward may have left, although three celebrations are queued
        // by then.
        Assert.Single(sprayed);
        Host.Run(seconds: 6);
        Assert.Equal(["business_mg01_generator01_breakpoint_0", "business_mg01_generator01_breakpoint_1", "more", "more"], sprayed);
    }

    [Fact]
    public void A_target_without_a_multiplier_is_reported_and_keeps_nobody_waiting()
    {
        Street.Open(0);
        var animations = Street.Show(0).Get<GeneratorAnimations>()!;
        Host.Expect("Generator Upgrade from nowhere has zero multipliers!");
        Host.Expect("Zero multipliers found in queued customer animation!");
        animations.QueueBreakpointAnimation([], [new("mg01_currency_soft", 1)], "nowhere");
        // This one has a multiplier but no rewards. Its boost showing up after 0.7 seconds proves
        // that the two faulty entries did not block the queue.
        animations.QueueBreakpointAnimation([new MultiplierAmount(null, 2)], [], "here");
        Host.Run(seconds: 0.7);
        Assert.True(animations.Node.Find("Boost")!.Object.Active);
    }

    [Fact]
    public void An_upgrade_is_shown_in_the_light()
    {
        Street.Open(0, customers: 30);
        GeneratorRow row = Street.Show(0);
        row.Highlight();
        row.PlayPermanentUpgradeAnimation(Assets.Sprite("coin"), 3, 2);
        row.SetPayoutText(1234);
        Host.Film("row_upgrade", 2);
        // The highlight gives the row a canvas of its own on the overlay layer, and removing the
        // highlight must take that canvas away again.
        Assert.Equal(SortingLayer.Overlay, row.Get<Canvas>()!.Layer);
        row.RemoveHighlight();
        Host.Step();
        Assert.Null(row.Get<Canvas>());
    }

    [Fact]
    public void A_business_grows_up_when_it_is_opened()
    {
        GeneratorRow row = Street.Show(0);
        // On the first day of all, the welcome would cover it.
        Street.Game.Give("mg01_generator01_card", 0);
        Host.Step();
        row.BuyButton.Press();
        Host.Film("row_build", 0.9);
        // The building animation must have run out within the 0.9 seconds of the film and have
        // handed over to the idle state.
        Assert.Equal("Idle", row.Get<Animator>()!.CurrentState.Name);
    }
}

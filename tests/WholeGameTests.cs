/*
 * Tests the test kit itself: a game can begin on a chosen day and carry its state over a restart,
 * and the layout check turns down a dialog whose text has been spoiled.
 */
using Tests.Ui;
using UI.Modals;
using Xunit.Sdk;

namespace Tests;

public class WholeGameTests
{
    [Fact]
    public void A_test_begins_on_any_day_and_goes_on_after_a_restart()
    {
        using var game = new WholeGame(day: 7);
        game.Host.Picture("day_7");
        Assert.True(game.Stats.LimitedEventUnlockConditionMet());
        Assert.True(game.Stats.GameCurrencyAmount > 0);
        double before = game.Stats.HardCurrencyAmount;
        game.Give(game.Stats.HardCurrencyId!, 12);
        game.Restart(TimeSpan.FromMinutes(1));
        // Stages count from zero, so day 7 is index 6, and the gift of 12 has outlasted the
        // restart.
        Assert.Equal((6, before + 12), (game.Stats.CurrentStageIndex, game.Stats.HardCurrencyAmount));
    }

    [Theory]
    [InlineData("has no room")]
    [InlineData("too small")]
    [InlineData("leaves its dialog")]
    public void What_does_not_fit_its_dialog_fails_the_test(string mistake)
    {
        using var game = new WholeGame();
        SceneObject dialog = game.Show<ComingSoonModal>().Object;
        Label words = dialog.GetInChildren<Button>()!.GetInChildren<Label>()!;
        // Each mistake spoils the same label in one way, and its name must turn up in the message
        // of the failed check.
        if (mistake == "has no room") (words.Text, words.AutoSize, words.Overflow) = (new string('m', 40), false, TextOverflow.Ellipsis);
        else if (mistake == "too small") words.FontSize = 20;
        else words.Rect.AnchoredPosition = new(500, 0);
        Assert.Contains(mistake, Assert.ThrowsAny<XunitException>(() => Fit.Check(dialog)).Message);
    }
}

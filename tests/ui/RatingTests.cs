/*
 * Plays the rating prompt through on a whole game. The first test reaches it by taps after a
 * restart with a changed session number and then asks RatingManager again, while the second opens
 * the dialog directly and follows the chosen stars to an address. Both check the outcome in the
 * saved data that History reads.
 */
using Core;
using Core.Utils;
using UI.Modals;
using Veltrane;

namespace Tests.Ui;

public class RatingTests
{
    private static RatingPromptSaveData History => PlayerSaveState.Instance.Root.SharedSave.RatingPromptSaveData;

    [Fact]
    public void A_player_who_has_come_back_is_asked_after_the_second_free_crate_and_not_again_soon()
    {
        using var game = new WholeGame(day: 2);
        Assert.False(new RatingManager().ShouldPromptRating(verboseLogging: false));
        // Asked twice, so a refusal that turned the next answer into a yes would show.
        Assert.False(new RatingManager().ShouldPromptRating(verboseLogging: false));
        Preferences.SetNumber("pexil_session_id", 2);
        game.Restart();
        game.Host.Run(2.5);
        game.Tap("FreeCrate");
        game.Host.Run(2);
        game.Tap("TimedCoolerStoreItem(Clone)");
        game.OpenCrate();
        game.Host.Run(0.5);
        game.Host.Picture("review");
        game.Tap("SheetChoice0");

        // Longer than the 119 days allowed at most for DaysBetweenRePrompts below, so the refusal
        // doesn't rest on that number alone.
        game.Host.Clock.Advance(TimeSpan.FromDays(120));
        Assert.False(new RatingManager().ShouldPromptRating(verboseLogging: false));
        Assert.Equal(1, History.PromptCount);
        Assert.InRange(History.DaysBetweenRePrompts, 90, 119);
    }

    /// <summary>
    /// The cases stand on either side of the border: three stars end at the mail address, four at
    /// the store.
    /// </summary>
    [Theory]
    [InlineData("Star3", "ideas@brindlewick.example", false)]
    [InlineData("Star4", "brindlewick.example/rate", true)]
    public void Many_stars_lead_to_the_store_and_few_to_a_letter(string star, string address, bool isPositive)
    {
        using var game = new WholeGame();
        var dialog = game.Show<AppRatingModal>();
        game.Tap("Star5", star);
        game.Look(dialog, "rating_" + star);
        game.Tap("Confirm");
        Assert.Equal((address, isPositive), (game.Sheet!.Source.Phrase, History.HasRatedPositive));
    }
}

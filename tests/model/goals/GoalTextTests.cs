/*
 * Checks the texts of the goals in a played game against the real English phrases. Both tests get
 * their game from Play, which loads the phrases once the game runs and before any text is read.
 */
using Localization;
using Veltrane;

namespace Tests.Model.Goals;

public class GoalTextTests
{
    [Theory]
    [InlineData("collect cash", "Cash")]
    [InlineData("collect rare", "rare")]
    [InlineData("collect tags", "EPIC / RARE")]
    [InlineData("spend cash", "Spend Cash")]
    [InlineData("spend tags", "RARE")]
    // Players count levels from 1.
    [InlineData("upgrade Ann", "Ann", "5")]
    [InlineData("upgrade tags", "RARE", "4")]
    [InlineData("upgrade businesses", "4")]
    [InlineData("upgrade to 3", "3", "2")]
    [InlineData("trades", "10")]
    [InlineData("automate two", "2")]
    [InlineData("automate bakery", "Bakery")]
    [InlineData("4 units for two", "4", "2")]
    [InlineData("all units", "50")]
    public void A_goal_says_what_to_do(string id, params string[] words)
    {
        using var host = new GameHost();
        GoalExtendedData texts = Play(host).Stage.activeGoals.First(goal => goal!.goalData.id == id)!.goalExtendedData;
        // The search goes on behind the last word found, so the words must come in the given order
        // and can't share letters: for "4", "2" the 2 has to follow the 4. Case counts too.
        int at = 0;
        foreach (string word in words)
        {
            int found = texts.GoalWording.IndexOf(word, at, StringComparison.Ordinal);
            Assert.True(found >= 0, $"\"{word}\" expected in: {texts.GoalWording}");
            at = found + word.Length;
        }
    }

    [Fact]
    public void Every_goal_that_screens_show_has_its_phrases()
    {
        using var host = new GameHost();
        string[] wordless = ["skip once", "skips", "ads", "buy from shelf", "collect from jars", "goals", "milestones"];
        foreach (IGoal? goal in Play(host).Stage.activeGoals)
        {
            // These goals have no texts, and asking for the title throws. One that gains texts
            // must leave this list.
            if (wordless.Contains(goal!.goalData.id))
            {
                Assert.Throws<NotImplementedException>(() => goal.goalExtendedData.GoalTitle);
                continue;
            }
            // A phrase that is missing would show up as its key, which begins with "goal_".
            Assert.DoesNotContain("goal_", goal.goalExtendedData.GoalTitle + goal.goalExtendedData.GoalWording);
        }
    }

    private static Game Play(GameHost host)
    {
        Game game = host.NewGame(GoalGarden.Data).Play(GoalGarden.Main);
        Translator.LoadTranslation(PhraseFiles.Game.Load("text/phrases.csv"), "EN");
        return game;
    }
}

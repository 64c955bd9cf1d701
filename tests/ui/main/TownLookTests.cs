using Localization;
using UI;
using UI.Modals;
using Veltrane;

namespace Tests.Ui.Main;

public sealed class TownLookTests
{
    private static readonly string[] ShopGoals = ["buy", "automate", "collect_from", "get_units_for"];

    [Theory]
    [InlineData(2, "EN")]
    [InlineData(25, "EN")]
    [InlineData(25, "DE")]
    public void Goals_with_long_names_fit_their_card_and_every_dot_its_row(int day, string language)
    {
        using var game = new WholeGame(day, language: language);
        game.CloseDialogs();
        Label wording = SceneObject.Find("OpenGoalModalButton/Wording")!.Get<Label>()!;
        string shown = wording.Text;
        var shops = game.Stats.CurrentStage!.generators.Select(shop => shop.generatorData.GetVisuals<ICurrencyVisualData>()!.CurrencyName);
        var people = game.Stats.AllCharacterCards.Select(card => card.GetVisuals()!.CurrencyName);
        foreach (string text in (string[])[
            .. shops.SelectMany(shop => ShopGoals.Select(goal => Translator.PhraseVar($"goal_{goal}_specific_generator_wording", shop))),
            .. people.Select(person => Translator.PhraseVar("goal_upgrade_specific_currency_wording", person, 10))])
        {
            wording.Text = text;
            Assert.Empty(Fit.Overflowing([wording]));
        }
        wording.Text = shown;

        AssertHoldsItsDots(SceneObject.Find("Running/Dots")!.Rect);
        AscensionProgressModal dialog = game.Show<AscensionProgressModal>();
        AssertHoldsItsDots(dialog.GetAllInChildren<StageDisplay>()[0].Node.Parent!.Object.Rect);
    }

    [Theory]
    [InlineData(3, "EN", "A new day begins whenever you like")]
    [InlineData(25, "DE", "Brindlewick ist wieder ganz")]
    public void A_day_that_is_done_asks_for_no_more_goals_and_counts_none_beyond_its_own(int day, string language, string told)
    {
        using var game = new WholeGame(day: day, language: language);
        IStage stage = game.Stats.CurrentStage!;
        int required = stage.stageData.numberOfGoalsRequired;
        stage.stageSavedData.goalSequenceSavedData[0]!.GoalIndex = required + 1;
        AscensionProgressModal dialog = game.Show<AscensionProgressModal>();
        string[] texts = [.. dialog.GetAllInChildren<Label>().Select(label => label.Text)];
        Assert.Contains(Translator.PhraseVar("ascensionprogress_goalscomplete_label", $"{required}", $"{required}"), texts);
        Assert.Contains(texts, text => text.Contains(told));
    }

    [Fact]
    public void A_shop_fills_with_people_as_its_customers_grow()
    {
        using var town = new TownScreen().Open();
        int Seen() => SceneObject.FindAll<ShopCrowd>().Sum(crowd => crowd.GetAllInChildren<Picture>().Count);
        town.Buy(0);
        Assert.Equal(1, Seen());
        town.Game.Give(town.Game.Content.contentData.GameCurrencyId, 1e40);
        town.Buy(0, 200);
        town.Host.Run(6);
        Assert.Equal(4, Seen());
        town.Host.Picture("town_crowd");
    }

    private static void AssertHoldsItsDots(LayoutRect row)
    {
        float dots = row.Object.GetAllInChildren<StageDisplay>().Sum(dot => dot.Object.Rect.Rect.Width);
        Assert.InRange(dots + row.Object.Get<HorizontalGroup>()!.Spacing * (row.ChildCount - 1), 1, row.Rect.Width + 1);
    }
}

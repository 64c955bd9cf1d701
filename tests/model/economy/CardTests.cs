/*
 * Covers cards, currencies whose copies pay for their own upgrades and whose level selects the
 * strength of a modifier. Cards are authored from anonymous objects or price lists through Town,
 * then given copies and upgraded, and the tests read the balance, the level and the events on the
 * town's bus. An upgrade asked for during a delivery waits in the queue, so its price is judged
 * only when its turn comes.
 */
using System.Numerics;
using UI;
using Veltrane;

namespace Tests.Model.Economy;

public class CardTests
{
    /// <summary>
    /// The amounts are indexed by level, starting at 0, so three prices go with four amounts.
    /// Levels 1 and 2 share an amount on purpose: that step changes nothing.
    /// </summary>
    private static readonly object Doubles = new
    {
        affectAll = true,
        modifierCategoryId = "payout",
        amounts = new[] { 1, 2, 2, 3 },
    };

    [Fact]
    public void A_card_names_what_is_missing_for_its_next_level()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddCurrency("soft");
        UpgradeableCurrency baker = town.AddCard(new
        {
            id = "baker",
            upgradeLevelDatas = new object[]
            {
                new { upgradeRequirements = new[] { Requirement("baker", 10), Requirement("soft", 500) } },
                new { },
            },
        });

        town.Give("baker", 5);
        Assert.Equal(0.5f, baker.levelProgress);
        Assert.False(baker.CanUpgrade(out string? missing));
        // Soft is missing too, but the first unmet requirement is the one named.
        Assert.Equal("baker", missing);

        // Give sets the balance instead of adding to it: 12 copies less the price of 10 leave the
        // 2 checked below.
        town.Give("baker", 12);
        town.Give("soft", 400);
        // Progress looks at the card's own copies and stops at 1, even with 12 of 10 held and soft
        // still short.
        Assert.Equal(1f, baker.levelProgress);
        Assert.False(baker.CanUpgrade(out missing));
        Assert.Equal("soft", missing);

        town.Give("soft", 500);
        Assert.Equal(500, baker.GetUpgradeRequirement("soft"));
        baker.Upgrade(town.Content, null!, 0);
        Assert.Equal((1, 2, 0), (baker.currentLevel, baker.Get(), town.Currencies.GetCurrencyAmount("soft")));

        // The last level: nothing is missing, and nothing can be done.
        Assert.True(baker.isMaxLevel);
        Assert.Equal(1f, baker.levelProgress);
        Assert.False(baker.CanUpgrade(out missing));
        Assert.Null(missing);
        // At the last level there is no requirement to report, and -1 says so.
        Assert.Equal(-1, baker.GetUpgradeRequirement("soft"));
    }

    [Fact]
    public void A_level_that_costs_nothing_is_a_mistake_in_the_data()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        UpgradeableCurrency baker = town.AddCard("baker", [0], Doubles);

        // The message has to be announced to the host before the call that logs it. The card then
        // counts as not upgradable and names itself as missing.
        host.Expect("Required Amount must be greater than 0");
        Assert.False(baker.CanUpgrade(out string? missing));
        Assert.Equal("baker", missing);
    }

    [Fact]
    public void A_card_starts_to_work_with_its_first_copy()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        UpgradeableCurrency baker = town.AddCard("baker", [10, 10, 10], Doubles);
        List<string> heard = [];
        town.Bus.SubscribeEventListener<CurrencyObtainedEvent>(_ => heard.Add("obtained"), baker);
        town.Bus.SubscribeEventListener<ModifierIndexChangedEvent>(
            changed => heard.Add($"modifies {changed.previousIndex} {changed.newIndex}"), baker);
        Assert.False(baker.canBeApplied);

        for (int i = 0; i < 2; i++)
            baker.Add(1, "crate", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);

        // Two copies were added, but only the first is announced. The modifier reports index 0 to
        // 0 because it begins to work without a change of level.
        Assert.Equal(["obtained", "modifies 0 0"], heard);
        Assert.True(baker.canBeApplied);
        // Holding copies is not enough: a card that is not available stops modifying.
        baker.currencySavedData.available = false;
        Assert.False(baker.canBeApplied);
    }

    [Fact]
    public void A_first_copy_works_at_once_while_its_spray_is_held_back()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        UpgradeableCurrency baker = town.AddCard("baker", [10], town.PayoutModifier(null, 3, 4));
        Generator bakery = town.AddOwnedBusiness("bakery");
        town.Open();
        List<string> heard = town.Listen(baker);

        baker.Add(1, "rank", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default, holdSpray: true);

        // The base payout of 10 is tripled by the level 0 amount although Listen has heard nothing
        // yet.
        Assert.Equal(30, bakery.payout);
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(new double[] { 2, 5 }, 2, 93)]
    [InlineData(new double[] { 2 }, 1, 98)]
    [InlineData(new double[] { 2, 99 }, 1, 98)]
    public void Upgrades_that_wait_together_pay_each_its_own_price_or_dont_happen(double[] prices, int level, double left)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        UpgradeableCurrency baker = town.AddCard("baker", prices, Doubles);
        List<int> announced = [];
        town.Bus.SubscribeEventListener<UpgradeCurrencyAction>(upgrade => announced.Add(upgrade.newIndex));
        // Both upgrades are requested while the card is at level 0 with 100 copies. Were they
        // judged at that moment, the second would be let through at the wrong price.
        town.Bus.SubscribeOnce<CurrencyChangedEvent>(_ =>
        {
            baker.Upgrade(town.Content, null!, 0);
            baker.Upgrade(town.Content, null!, 0);
        });

        town.Give("baker", 100);

        // Prices 2 and 5 leave 93. With 2 and 99, only 98 remain after the first, so the second is
        // dropped, as it is when no level is left.
        Assert.Equal((level, left), (baker.currentLevel, baker.Get()));
        Assert.Equal(Enumerable.Range(1, level), announced);
    }

    [Fact]
    public void The_upgrade_screen_shows_the_modifiers_that_grow()
    {
        using var host = new GameHost();
        UpgradeableCurrency baker = host.NewTown().AddCard("baker", [10, 10, 10], Doubles);
        // Level 0 counts as a change though nothing precedes it; level 2 repeats the amount of
        // level 1 and is left out.
        int[] growing = [.. Enumerable.Range(0, 4).Where(level => baker.getChangedModifiersForLevel(level).Count == 1)];
        Assert.Equal([0, 1, 3], growing);
    }

    [Theory]
    [InlineData(true, "more cash")]
    [InlineData(false, "Bakery")]
    public void A_character_card_shows_what_it_improves(bool improvesAll, string shown)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // Has to be set first, since the visuals below are fetched from it by slot number.
        VisualDataManager.Instance.SetBaseVisualData("town", new VisualDataDatabase
        {
            modifierCategoryVisualData = [Town.Author<ModifierCategoryVisualDataAsset>(new { modifierName = "more cash" })],
            characterVisualData = [Town.Author<CharacterVisualDataAsset>(new { id = "anna" })],
            generatorVisualData = [Town.Author<GeneratorVisualDataAsset>(new { currencyName = "Bakery" })],
        });
        Town.Author<GeneratorPayoutModifierCategoryDataAsset>(new { id = "payout", visualDataSlot = 0 }).Load(town.Data);
        var bakery = Town.Author<GeneratorData>(new { id = "bakery" });
        bakery.SetVisuals(VisualDataManager.Instance.GetGeneratorVisualData(0));
        town.Data.AddData(bakery);

        // Loaded last, after the category and the business that its modifier refers to by id.
        Town.Author<UpgradeableCurrencyDataAsset>(new
        {
            id = "anna",
            currencyType = nameof(CurrencyType.CardCharacter),
            upgradeableCurrencyModifierDatas = new[]
            {
                new { affectAll = improvesAll, modifiableId = "bakery", modifierCategoryId = "payout", amounts = new[] { 2 } },
            },
        }).Load(town.Data);

        var card = town.Data.GetData<ICurrencyData>("anna")!.GetVisuals<CharacterVisualData>()!;
        // A modifier that affects all shows the name of its category; one with a single target
        // shows the name of that business.
        Assert.Equal(shown, card.ModifierVisuals.ModifierName);
    }

    /// <summary>
    /// The parameter names become the property names of the authored object, so renaming one
    /// changes the data.
    /// </summary>
    private static object Requirement(string requirementId, double requiredAmount) => new { requirementId, requiredAmount };
}

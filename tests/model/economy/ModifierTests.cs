/*
 * Checks how registered modifiers change a value: which ones apply, in what order and with which
 * amount. The tests register Sign objects, a modifier that is its own data collection, and read
 * the outcome through town.Modify, which takes a category type, a target id and a starting value.
 * Data and Loaded build the modifier data and attach the category to it. The last two tests go
 * around the registry and use the speed categories and the CharacterManager directly.
 */
using Veltrane;

namespace Tests.Model.Economy;

public class ModifierTests
{
    [Fact]
    public void Modifiers_apply_by_priority_whatever_the_order_they_came_in()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var halves = new GeneratorSpeedModifierCategoryData("halves", 1, ModifierOperator.MULTIPLY);
        var shortens = new GeneratorSpeedModifierCategoryData("shortens", 0, ModifierOperator.PLUS);
        // The later one in priority is registered first on purpose. Priority 0 takes 2 seconds
        // off, 10 - 2 = 8, and priority 1 halves that to 4; in order of registration it would be
        // 10 / 2 - 2 = 3.
        town.Modifiers.RegisterModifier(new Sign(halves, 2));
        town.Modifiers.RegisterModifier(new Sign(shortens, 2));

        Assert.Equal(4, town.Modify<GeneratorSpeedModifierCategoryData>("bakery", 10));
    }

    [Fact]
    public void Modifiers_of_one_priority_keep_their_order()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // Adding and multiplying alternate, so a swapped pair changes the result. The number
        // matters: the sort of .NET is not stable, but it handles up to 16 elements by insertion,
        // which keeps equal ones in order, so a shorter list could pass by luck.
        for (int i = 0; i < 20; i++)
        {
            string operation = i % 2 == 0 ? ModifierOperator.PLUS : ModifierOperator.MULTIPLY;
            town.Modifiers.RegisterModifier(new Sign(new GeneratorPayoutModifierCategoryData($"{i}", 5, operation), 2));
        }

        double expected = 1;
        for (int i = 0; i < 10; i++)
            expected = (expected + 2) * 2;
        Assert.Equal(expected, town.Modify<GeneratorPayoutModifierCategoryData>("bakery", 1));
    }

    [Fact]
    public void A_modifier_reaches_its_target_and_nobody_else()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var payout = new GeneratorPayoutModifierCategoryData("payout", 0, ModifierOperator.MULTIPLY);
        // One modifier carries three entries, and the one without a target applies to any
        // business. The bakery gets 2 * 10 = 20, the smithy 3 * 10 = 30, and the mill, which no
        // entry names, just the 10.
        var sign = new Sign(
            Data(payout, "bakery", 2), Data(payout, "smithy", 3), Data(payout, null, 10));
        town.Modifiers.RegisterModifier(sign);

        Assert.Equal(20, town.Modify<GeneratorPayoutModifierCategoryData>("bakery", 1));
        Assert.Equal(30, town.Modify<GeneratorPayoutModifierCategoryData>("smithy", 1));
        Assert.Equal(10, town.Modify<GeneratorPayoutModifierCategoryData>("mill", 1));
        // Another category leaves the value at 1, and so does naming the modifier as excluded.
        Assert.Equal(1, town.Modify<GeneratorUnitCostModifierCategoryData>("bakery", 1));
        Assert.Equal(1, town.Modify<GeneratorPayoutModifierCategoryData>("bakery", 1, sign));

        // Switching a modifier off works at the next calculation, without registering it again.
        // Unregistering must also clear it from the lookup by target.
        sign.canBeApplied = false;
        Assert.Equal(1, town.Modify<GeneratorPayoutModifierCategoryData>("bakery", 1));
        sign.canBeApplied = true;
        town.Modifiers.UnregisterModifier(sign);
        Assert.Equal(1, town.Modify<GeneratorPayoutModifierCategoryData>("bakery", 1));
        Assert.Empty(town.Modifiers.GetModifiersAffectingModifiable("bakery"));
    }

    [Fact]
    public void Levels_beyond_the_list_have_its_last_amount()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var payout = new GeneratorPayoutModifierCategoryData("payout", 0, ModifierOperator.MULTIPLY);
        // Index 7 lies far beyond the two amounts, so the last one, 5, counts.
        var sign = new Sign(Data(payout, null, 2, 5)) { modifierDataIndex = 7 };
        town.Modifiers.RegisterModifier(sign);
        Assert.Equal(5, town.Modify<GeneratorPayoutModifierCategoryData>("bakery", 1));
    }

    [Fact]
    public void A_broken_modifier_is_reported_and_the_others_apply()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // Both broken modifiers have priority 0 and come before the good one. They must leave the
        // value at 1 and not stop the calculation, so that 1 * 3 = 3 remains.
        town.Modifiers.RegisterModifier(new Sign(new GeneratorPayoutModifierCategoryData("odd", 0, "^"), 2));
        town.Modifiers.RegisterModifier(
            new Sign(Data(new GeneratorPayoutModifierCategoryData("empty", 0, ModifierOperator.PLUS), null)));
        town.Modifiers.RegisterModifier(
            new Sign(new GeneratorPayoutModifierCategoryData("good", 1, ModifierOperator.MULTIPLY), 3));

        host.Expect("Invalid symbol [^] found for the ModifierCategoryData odd.");
        host.Expect("has no amounts");
        Assert.Equal(3, town.Modify<GeneratorPayoutModifierCategoryData>("bakery", 1));

        int registered = 0;
        town.Bus.SubscribeEventListener<ModifierRegisteredEvent>(_ => registered++);
        // The complaint about the missing target does not stop the registration: the event is
        // still raised.
        host.Expect("is not affectAll and contains null or empty modifiableId");
        var payout = new GeneratorPayoutModifierCategoryData("payout", 0, ModifierOperator.MULTIPLY);
        town.Modifiers.RegisterModifier(new Sign(Loaded(new ModifierData(false, "", "payout", [2]), payout)));
        Assert.Equal(1, registered);
    }

    /// <summary>
    /// Making a speed better shortens the time: "+" subtracts seconds and "*" divides, so 10 - 4 =
    /// 6 and 10 / 4 = 2.5. Taking 12 from 10 would go below zero and stops at 0.01, and an unknown
    /// symbol changes nothing.
    /// </summary>
    [Theory]
    [InlineData("+", 4, 6)]
    [InlineData("*", 4, 2.5)]
    [InlineData("+", 12, 0.01)]
    [InlineData("?", 4, 10)]
    public void A_speed_is_a_duration(string operation, double amount, double seconds)
    {
        double cycle = 10;
        new GeneratorSpeedModifierCategoryData("speed", 0, operation).Apply(amount, ref cycle);
        Assert.Equal(seconds, cycle);

        // A collector counts in milliseconds, but its amounts to add are seconds too.
        double milliseconds = 10_000;
        new CollectorSpeedModifierCategoryData("speed", 0, operation).Apply(amount, ref milliseconds);
        // The lower limit is the same number in both units, 0.01, so it is not multiplied by 1000
        // as the other results are.
        Assert.Equal(seconds == 0.01 ? 0.01 : seconds * 1000, milliseconds);
    }

    [Fact]
    public void A_character_is_filed_once_under_each_business_it_works_for()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var characters = new CharacterManager(town.Bus);
        // Anna comes twice, and either card names the bakery in two modifiers, yet an id is listed
        // once. The modifier for all businesses files nobody, which is why the smithy stays empty.
        foreach (string card in (string[])["anna", "bert", "anna"])
        {
            characters.RegisterCharacter(new UpgradeableCurrencyData(
                card, "", true, true, "001", [],
                [
                    new ModifierData(false, "bakery", "payout", [2]), new ModifierData(false, "bakery", "speed", [2]),
                    new ModifierData(true, null, "payout", [2]),
                ], 0, []));
        }

        Assert.Equal(["anna", "bert"], characters.GetGeneratorCharacter("bakery"));
        Assert.Empty(characters.GetGeneratorCharacter("smithy"));
    }

    /// <summary>
    /// A missing target makes the modifier affect all businesses, so the flag and the id cannot
    /// contradict each other here.
    /// </summary>
    private static ModifierData Data(IModifierCategoryData category, string? target, params double[] amounts) =>
        Loaded(new ModifierData(target is null, target, category.ToString()!, amounts), category);

    /// <summary>
    /// The constructor takes just the id of a category. Load hands over the category object itself,
    /// whose operator and priority the calculation needs.
    /// </summary>
    private static ModifierData Loaded(ModifierData data, IModifierCategoryData category)
    {
        data.Load(category);
        return data;
    }

    /// <summary>A modifier that says of itself what it is.</summary>
    private sealed class Sign(params ModifierData[] datas) : IModifier, IModifierDataCollection
    {
        public Sign(IModifierCategoryData category, double amount) : this(Data(category, null, amount))
        {
        }

        public bool canBeApplied { get; set; } = true;

        /// <summary>
        /// Selects which amount of the data applies. It starts at 0, the first one.
        /// </summary>
        public int modifierDataIndex { get; set; }

        public IModifierDataCollection modifierDataCollection => this;

        public IModifierData[] modifierDatas => datas;
    }
}

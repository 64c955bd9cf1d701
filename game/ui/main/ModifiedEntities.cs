using Veltrane;

namespace UI.Screens;

/// <summary>One stop on the way through the town after an upgrade: a business, or the people of the ground floor.</summary>
public class ModifiedEntities(IUpgradeableCurrency currency, IEnumerable<IModifierData> modifiers)
{
    /// <summary>The card that rose.</summary>
    public IUpgradeableCurrency currency { get; } = currency;

    /// <summary>What changed here, in the order in which it is shown.</summary>
    public Queue<IModifierData> modifiers { get; } = new(modifiers);

    public IGenerator? modifiedGenerator { get; init; }

    public Queue<CharacterGeneratorRow> characterGenerators { get; init; } = [];

    /// <summary>Whether there is anything to show. A business that is still closed gains nothing that could be seen.</summary>
    public bool isValid => modifiers.Count > 0 && (modifiedGenerator is null or { generatorSavedData.isPurchased: true });

    /// <summary>What the modifier is at the card's level, and was at the one before.</summary>
    public (double Amount, double Previous) AmountsOf(IModifierData modifier) =>
        (modifier.GetAmount(currency.currentLevel), modifier.GetAmount(Math.Max(0, currency.currentLevel - 1)));
}

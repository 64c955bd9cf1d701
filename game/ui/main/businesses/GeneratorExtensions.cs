using Localization;
using Veltrane;

namespace UI;

/// <summary>What all that shows a business asks of it.</summary>
internal static class GeneratorExtensions
{
    /// <summary>The business's own card, or null for one that has none.</summary>
    public static IUpgradeableCurrency? GetCard(this IGenerator generator, ICurrencyManager currencies) =>
        generator.generatorData.associatedUpgradeableCurrencyIds is [{ } cardId, ..] ? currencies.GetCurrency<IUpgradeableCurrency>(cardId) : null;

    /// <summary>What one cycle pays.</summary>
    public static string PayoutText(this IGenerator generator) =>
        "$" + Translator.AbbreviateNumberShort(generator.payoutCurrencyPerSecond * generator.speed, 60);
}

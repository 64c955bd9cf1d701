using Core;
using Localization;
using Veltrane;

namespace UI;

/// <summary>What all that shows a business asks of it.</summary>
internal static class GeneratorExtensions
{
    /// <summary>The business's own card, or null for one that has none.</summary>
    public static IUpgradeableCurrency? GetCard(this IGenerator generator, ICurrencyManager currencies) =>
        generator.generatorData.associatedUpgradeableCurrencyIds is [{ } cardId, ..] ? currencies.GetCurrency<IUpgradeableCurrency>(cardId) : null;

    /// <summary>
    /// Whether the business of this card opens for the first time. A reward may bring the card before that, on the same day; an event has only one, which its
    /// cards don't name.
    /// </summary>
    public static bool IsFirstOpening(this IUpgradeableCurrency card) =>
        !card.obtained || string.IsNullOrEmpty(card.currencyData.availableStageId)
        || card.currencyData.availableStageId == PexilLoader.Instance.CurrentStage?.stageData.id;

    /// <summary>What one cycle pays.</summary>
    public static string PayoutText(this IGenerator generator) =>
        "$" + Translator.AbbreviateNumberShort(generator.payoutCurrencyPerSecond * generator.speed, 60);
}

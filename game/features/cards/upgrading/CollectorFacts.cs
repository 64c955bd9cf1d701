using Core;
using Localization;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>What the dialogs about collectors work out alike.</summary>
internal static class CollectorFacts
{
    public const string SpeedCategory = "shrd_category_collector_speed_multiplicative";
    public const string PayoutCategory = "shrd_category_collector_payout_multiplicative";

    /// <summary>Halves go to the even hour.</summary>
    public static int Hours(double seconds) => (int)MathF.Round((float)seconds / 3600);

    public static IModifierData? SpeedModifier(IUpgradeableCurrency card) =>
        Array.Find(UpgradeFacts.Modifiers(card), modifier => modifier.modifierCategoryId == SpeedCategory);

    /// <summary>How long a cycle takes with the card at that level.</summary>
    public static double SecondsAt(ICollectorEntity collector, IModifierData speed, int level) =>
        collector.collectorBalanceData.baseDuration / 1000 / speed.GetAmount(level);

    /// <summary>How long a cycle takes; the first one, which is shorter, doesn't count.</summary>
    public static double UsualSeconds(ICollectorEntity collector) =>
        collector.collectorEntitySavedData.hasCollected ? collector.durationInSeconds : collector.collectorBalanceData.baseDuration / 1000.0;

    public static string Frequency(double seconds) =>
        (Hours(seconds) is var hours and not 1 ? Translator.PhraseVar("collectorinfo_frequencyVar", hours) : Translator.Phrase("collectorinfo_frequency_one")).ToUpperInvariant();

    /// <summary>What becomes of the tokens that come once the collector is at work: the cards for a hundred, both names, and the tokens for a card.</summary>
    public static string ExchangeRate(ICurrency token, IUpgradeableCurrency card)
    {
        double value = token.GetExchangeValue();
        return Translator.PhraseVar(
            "collectorinfolocked_conversionrate", (int)MathF.Round((float)value * 100), token.GetVisuals()?.CurrencyName, card.GetVisuals()?.CurrencyName, Math.Ceiling(1 / value));
    }

    /// <summary>Leads the player to where the collector stands.</summary>
    public static void ShowInTown(ICollectorEntity collector, ScreenManager screens)
    {
        screens.CurrentScreen = GameScreen.Type.MainScreen;
        screens.GetActiveScreen?.AnchorHandler?.GoToAnchor(collector.collectorEntityData.id);
    }
}

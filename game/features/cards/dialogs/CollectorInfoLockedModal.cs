/*
 * Fills the dialog in a single Initialize call: portrait, progress towards the collector's price,
 * then either where it becomes available or its exchange rate. ShowCollector in the base class
 * adds the payout and the token.
 */
using Core;
using Features.Cards;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells about a collector that isn't at work yet, and how far the player is from it.</summary>
public class CollectorInfoLockedModal : CollectorPortraitModal
{
    [Authored]
    private Picture _unlockIcon = null!;

    [Authored]
    private Slider _unlockProgress = null!;

    [Authored]
    private Label _unlockProgressText = null!;

    [Authored]
    private Label _exchangeDisplay = null!;

    [Authored(Optional = true)]
    private Picture? _statsBorder;

    /// <param name="setTheme">Whether the dialog takes the colours of the card's rarity.</param>
    public void Initialize(
        IUpgradeableCurrency collectorUpgradeableCurrency, ICollectorEntity collectorEntity, ICurrency unlockCurrency, ICurrency rewardCurrency, bool setTheme)
    {
        base.Initialize();
        ShowPortrait(collectorUpgradeableCurrency.GetVisuals()!, collectorUpgradeableCurrency);
        _unlockIcon.Sprite = unlockCurrency.GetVisuals()?.IconMedium;
        // The held amount as a share of the price: 30 of 120 gives 0.25, and 1 means that the
        // price is met.
        _unlockProgress.Value = (float)(unlockCurrency.Get() / collectorEntity.costToBuy);
        _unlockProgressText.Text = $"{unlockCurrency.Get()}/{collectorEntity.costToBuy}";
        var stats = DependencyContainer.Resolve<EntityStats>();
        // The cases are tried in order. An unavailable card names its stage, whose index counts
        // from 0, so index 2 reads as 3; in an event the line is empty; otherwise it shows the
        // exchange rate.
        _exchangeDisplay.Text = !collectorUpgradeableCurrency.available
            ? $"{Translator.Phrase("available_at")} {Translator.Phrase("stage_title")} {stats.GetStageIndex(collectorUpgradeableCurrency.currencyData.availableStageId) + 1}"
            : stats.IsInEvent ? "" : CollectorFacts.ExchangeRate(unlockCurrency, collectorUpgradeableCurrency);
        ShowCollector(collectorEntity, unlockCurrency, rewardCurrency, $" x {collectorEntity.payout}");
        // Leaving here skips the dialog's colours and the border of the stats together.
        if (!setTheme) return;
        RarityColours theme = collectorUpgradeableCurrency.RarityLooks().Colors;
        SetTheme(theme);
        theme.ChangeBorder(_statsBorder, RarityCustomType.Color);
    }
}

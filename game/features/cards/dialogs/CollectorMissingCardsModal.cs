using Features.Cards;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Says why a collector can't rise a level yet.</summary>
public class CollectorMissingCardsModal : Modal
{
    [Authored]
    private CollectorCard _collectorCard = null!;

    [Authored]
    private Label _headingDisplay = null!;

    [Authored]
    private Label _messageDisplay = null!;

    /// <param name="missingCurrency">True when soft currency is missing, false when cards are.</param>
    public void Initialize(IUpgradeableCurrency upgradeableCurrency, bool missingCurrency)
    {
        base.Initialize();
        _collectorCard.Initialize(upgradeableCurrency, new CharacterCardOptions { forceUnlocked = true });
        _headingDisplay.Text = Translator.Phrase(missingCurrency ? "not_enough_caps_header" : "not_enough_cards_header");
        _messageDisplay.Text = Translator.Phrase(missingCurrency ? "not_enough_caps_message" : "not_enough_cards_message");
    }
}

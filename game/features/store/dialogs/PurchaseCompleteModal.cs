/*
 * Adds a line of text that depends on the currency to the receipt, whose base class shows the
 * amount and sprays it on closing.
 */
using Localization;

namespace UI.Modals;

/// <summary>Shows what a pack brought. The player has it already.</summary>
public class PurchaseCompleteModal : CurrencyReceiptModal
{
    [Authored]
    private Label _rewardNameLabel = null!;

    public override void SetReward(string currencyId, double currencyAmount, string source)
    {
        base.SetReward(currencyId, currencyAmount, source);
        // One currency has its own phrase; the others share the general one.
        bool isTickets = currencyId == "shrd_currency_skipits";
        _rewardNameLabel.Text = Translator.Phrase(isTickets ? "purchasecomplete_adtickets_body" : "purchasecomplete_body");
    }
}

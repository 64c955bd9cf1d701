using Localization;

namespace UI.Modals;

/// <summary>Thanks the player for a free offer that paid at once.</summary>
public class FreeOfferCompleteModal : NoticeModal
{
    [Authored]
    private Label _offerCompleteText = null!;

    [Authored]
    private Label _offerRewardAmountText = null!;

    public void SetOffer(int amount, string offerCompleteLocKey)
    {
        _offerRewardAmountText.Text = $"+{amount}";
        _offerCompleteText.Text = Translator.Phrase(offerCompleteLocKey);
    }
}

using Core;
using UI.Modals;
using Veltrane;

namespace Server;

/// <summary>The player's address for the mailing list has been confirmed.</summary>
public class EmailSignUpUserMessage : OfferUserMessage
{
    public string? email_status;

    protected override bool IsComplete => base.IsComplete && !string.IsNullOrEmpty(email_status);

    protected override void Grant(CurrencyUpdateAmount reward, ICurrencyManager currencies, ScreenManager screens)
    {
        Pay(reward, currencies);
        if (screens.ShowModal<EmailSignUpResponseModal>(forceToTopOfQueue: true) is not { } dialog) return;
        dialog.SetEmailStatus(email_status);
        dialog.SetReward(reward.currencyId, reward.currencyAmount, Source);
    }

    // Its row goes by the address's status.
    protected override void CompleteOffer(FreeOffers offers)
    {
    }
}

using Core;
using Core.Analytics;
using Localization;
using Server;
using static Core.Utils.Constants.EmailCollectionStatusConstants;

namespace UI.Modals;

/// <summary>How far the player's address has come, as the mailing list's buttons in the settings and the free offers show it.</summary>
public sealed class MailingListStanding
{
    public static readonly MailingListStanding New = new("mailing_list_offer", "no_email");
    public static readonly MailingListStanding Pending = new("mailing_list_offer_pending", "verification_pending");
    public static readonly MailingListStanding Confirmed = new("mailing_list_offer_confirmed", "verified");

    private readonly string _phrase, _reportedAs;

    private MailingListStanding(string phrase, string reportedAs) => (_phrase, _reportedAs) = (phrase, reportedAs);

    /// <summary>What the button says.</summary>
    public string Words => Translator.Phrase(_phrase);

    private static PlayerDataObject? Player => UserService.Instance.CurrentSession?.PlayerData;

    public static MailingListStanding Of(FreeOffers offers) => offers.HasCompletedOffer(FreeOffers.MailingList) ? Confirmed : Player?.emailStatus switch
    {
        EMAIL_STATUS_CONFIRMED or EMAIL_STATUS_REWARDED => Confirmed,
        EMAIL_STATUS_PENDING => Pending,
        EMAIL_STATUS_UNCONFIRMED when Player.HasEmailBeenCollected() => Pending,
        _ => New,
    };

    /// <summary>From now on the button does nothing but ask for an address, or tell what has become of it.</summary>
    public void Bind(Button button, ScreenManager screens)
    {
        button.Clicked.Clear();
        button.Clicked.Add(() =>
        {
            AnalyticsMediator.Report(platform => platform.OnEmailSignUpPrompt(_reportedAs));
            if (this == New) screens.ShowModal<EmailSignUpModal>(forceToTopOfQueue: true);
            else screens.ShowModal<EmailSignUpResponseModal>(forceToTopOfQueue: true)?.SetEmailStatus(Player?.emailStatus);
        });
    }
}

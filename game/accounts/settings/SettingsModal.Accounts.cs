using Core;
using Core.Analytics;
using Core.Auth;
using Localization;
using Server;
using Services;
using static Core.Utils.Constants.EmailCollectionStatusConstants;

namespace UI.Modals;

// Accounts elsewhere, and the mailing list.
public partial class SettingsModal
{
    [Authored] private ProviderRow _facebookRow = null!;
    [Authored] private ProviderRow _googlePlayRow = null!;

    // Hidden on this platform.
    [Authored] private ProviderRow _appleGameCenterRow = null!;
    [Authored] private ProviderRow _signInWithAppleRow = null!;

    [Authored] private Button _signUpMailingButton = null!;
    [Authored] private Label _signUpLabel = null!;
    [Authored] private SceneObject _signUpAlertIcon = null!;
    [Authored] private SceneObject _signUpTokenIcon = null!;
    [Authored] private Label _signUpAmountDisplay = null!;
    [Authored] private SceneObject _signUpCheckMarkIcon = null!;

    private string? _emailStatus;

    private delegate Task Link(Action onSuccess, AuthManager.ErrorCallback onError);

    public void SetupSignUpButton()
    {
        PlayerDataObject? player = UserService.Instance.CurrentSession?.PlayerData;
        var offers = DependencyContainer.Resolve<FreeOffers>();
        _emailStatus = player?.emailStatus;
        bool isConfirmed = offers.HasCompletedOffer(FreeOffers.MailingList) || _emailStatus is EMAIL_STATUS_CONFIRMED or EMAIL_STATUS_REWARDED;
        bool isPending = !isConfirmed && (_emailStatus == EMAIL_STATUS_PENDING || (_emailStatus == EMAIL_STATUS_UNCONFIRMED && player!.HasEmailBeenCollected()));
        bool isNew = !isConfirmed && !isPending;

        _signUpTokenIcon.SetActive(isNew);
        _signUpAmountDisplay.Object.SetActive(isNew);
        _signUpAmountDisplay.Text = $"+{offers.GetFreeOffer(FreeOffers.MailingList)?.Amount}";
        _signUpCheckMarkIcon.SetActive(isConfirmed);
        _signUpAlertIcon.SetActive(isPending);
        _signUpLabel.Text = Translator.Phrase(isNew ? "mailing_list_offer" : isPending ? "mailing_list_offer_pending" : "mailing_list_offer_confirmed");
        _signUpMailingButton.Clicked.Clear();
        _signUpMailingButton.Clicked.Add(() =>
        {
            AnalyticsMediator.Report(platform => platform.OnEmailSignUpPrompt(isNew ? "no_email" : isPending ? "verification_pending" : "verified"));
            if (isNew) _screenManager.ShowModal<EmailSignUpModal>(forceToTopOfQueue: true);
            else _screenManager.ShowModal<EmailSignUpResponseModal>(forceToTopOfQueue: true)?.SetEmailStatus(_emailStatus);
        });
    }

    private void BindProviders()
    {
        AuthManager auth = AuthManager.Instance;
        Bind(_facebookRow, auth.FacebookAuthManager.LinkFacebookToAnonymousAccount);
        Bind(_googlePlayRow, auth.LinkGooglePlayToAnonymousAccount);
        Bind(_appleGameCenterRow, auth.LinkAppleGameCenterToAnonymousAccount);
        Bind(_signInWithAppleRow, auth.LinkAppleSignInToAnonymousAccount);

        void Bind(ProviderRow row, Link link) => row.LoginButton.Clicked.Add(() => link(Refresh, _ => Refresh()).DoNotAwait());
    }

    private void RefreshProviders(ISocial social)
    {
        string loggedIn = Translator.Phrase("settings_loggedin").ToUpperInvariant();
        _facebookRow.Show(FacebookAuthManager.IsLoggedIn());
        _facebookRow.NameDisplay.Font = social.GetNativeFont();
        _facebookRow.NameDisplay.Text = social.GetFirstName() is { Length: > 0 } name ? name : loggedIn;
        if (FacebookAuthManager.IsLoggedIn() && social.GetProfilePicture() is { } picture) _facebookRow.ProfilePicDisplay.Sprite = picture;

        if (!UserService.Instance.SessionEstablished) return;
        _googlePlayRow.Show(AuthManager.Instance.GetLinkToGooglePlayGames != null);
        _googlePlayRow.NameDisplay.Text = SocialServices.PlayGames.DisplayNameOf(AuthManager.Instance.GetLinkToGooglePlayGames?.UserId) ?? loggedIn;
    }
}

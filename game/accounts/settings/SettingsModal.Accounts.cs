/*
 * Connects the settings with the player's accounts at other services and with the mailing list.
 * BindProviders gives each login button its linking call, and both outcomes of that call lead back
 * to Refresh, which redraws the rows through RefreshProviders. SetupSignUpButton works apart from
 * this and runs each time the dialog is shown.
 */
using Core;
using Core.Auth;
using Localization;
using Server;
using Services;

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

    /// <summary>
    /// The common shape of the linking methods, which lets the local Bind treat each service alike.
    /// </summary>
    private delegate Task Link(Action onSuccess, AuthManager.ErrorCallback onError);

    public void SetupSignUpButton()
    {
        var offers = DependencyContainer.Resolve<FreeOffers>();
        var standing = MailingListStanding.Of(offers);
        _signUpTokenIcon.SetActive(standing == MailingListStanding.New);
        _signUpAmountDisplay.Object.SetActive(standing == MailingListStanding.New);
        // An offer of 20 gives "+20". Without an offer only the plus sign is left, which is seen
        // only while the standing is New.
        _signUpAmountDisplay.Text = $"+{offers.GetFreeOffer(FreeOffers.MailingList)?.Amount}";
        _signUpCheckMarkIcon.SetActive(standing == MailingListStanding.Confirmed);
        _signUpAlertIcon.SetActive(standing == MailingListStanding.Pending);
        _signUpLabel.Text = standing.Words;
        standing.Bind(_signUpMailingButton, _screenManager);
    }

    private void BindProviders()
    {
        AuthManager auth = AuthManager.Instance;
        Bind(_facebookRow, auth.FacebookAuthManager.LinkFacebookToAnonymousAccount);
        Bind(_googlePlayRow, auth.LinkGooglePlayToAnonymousAccount);
        Bind(_appleGameCenterRow, auth.LinkAppleGameCenterToAnonymousAccount);
        Bind(_signInWithAppleRow, auth.LinkAppleSignInToAnonymousAccount);

        // Success and failure both redraw, so the row shows the state that holds afterwards and
        // not the one hoped for.
        void Bind(ProviderRow row, Link link) => row.LoginButton.Clicked.Add(() => link(Refresh, _ => Refresh()).DoNotAwait());
    }

    private void RefreshProviders(ISocial social)
    {
        // The invariant culture keeps the capitals independent of the device's language settings,
        // under which an "i" can turn into a dotted capital.
        string loggedIn = Translator.Phrase("settings_loggedin").ToUpperInvariant();
        _facebookRow.Show(FacebookAuthManager.IsLoggedIn());
        _facebookRow.NameDisplay.Font = social.GetNativeFont();
        // A null or empty first name falls back to the general "logged in" phrase.
        _facebookRow.NameDisplay.Text = social.GetFirstName() is { Length: > 0 } name ? name : loggedIn;
        if (FacebookAuthManager.IsLoggedIn() && social.GetProfilePicture() is { } picture) _facebookRow.ProfilePicDisplay.Sprite = picture;

        // Without a session the method stops here, and the Google Play row keeps what it showed.
        // The Facebook row above needs no session.
        if (!UserService.Instance.SessionEstablished) return;
        _googlePlayRow.Show(AuthManager.Instance.GetLinkToGooglePlayGames != null);
        _googlePlayRow.NameDisplay.Text = SocialServices.PlayGames.DisplayNameOf(AuthManager.Instance.GetLinkToGooglePlayGames?.UserId) ?? loggedIn;
    }
}

/*
 * Fills the help dialog once, in Initialize: the ad-tracking switch starts from the stored consent
 * and writes changes back, and the buttons get their listeners. The base class calls
 * ShowSupportAlert when the dialog is enabled and when a support message arrives.
 */
using Core;
using Localization;
using Services.Advertising;
using Veltrane;

namespace UI.Modals;

/// <summary>The support desk, the choice about ad tracking, and the way to have the account deleted.</summary>
public class HelpModal : SupportAlertModal
{
    [Authored] private Button _visitSupportPageButton = null!;
    [Authored] private Label _visitSupportPageButtonLabel = null!;
    [Authored] private SceneObject _contactButtonAlertIcon = null!;
    [Authored] private Label _userInfoDisplay = null!;
    [Authored] private SlidingSwitch _adTrackingToggle = null!;

    public override void Initialize()
    {
        base.Initialize();
        var advertising = DependencyContainer.Resolve<IAdvertisingManager>();
        _adTrackingToggle.Bind(advertising.HasUserConsent(), advertising.SetUserConsent);
        // The module version id is a GUID set when the assembly is built; format N writes it as 32
        // hex digits without dashes.
        string buildId = typeof(HelpModal).Module.ModuleVersionId.ToString("N");
        _userInfoDisplay.Text = Translator.PhraseVar("help_userinfo", buildId, buildId, App.Version, "0.0.0");
        _accountDeleteButton.Object.SetActive(!PexilRemoteConfig.Instance.HideDeleteAccountButton);
        _accountDeleteButton.Clicked.Add(OnAccountDeleteButton);
        _visitSupportPageButton.Clicked.Add(OnVisitSupportPageButton);
        BindLegalPages();
    }

    public void OnVisitSupportPageButton()
    {
        // Clears the icon and the label by hand, because otherwise they would keep announcing the
        // message until the next enabling or message event.
        ShowSupportAlert(false);
        SupportDesk.ShowConversation(null);
    }

    protected override void ShowSupportAlert(bool hasNewMessage)
    {
        _contactButtonAlertIcon.SetActive(hasNewMessage);
        _visitSupportPageButtonLabel.Text = Translator.Phrase(hasNewMessage ? "help_contactusbutton_txt_newmessage" : "help_contactusbutton_txt");
    }
}

/*
 * Shared ground of the help and settings dialogs. Unread support messages reach the subclass by
 * two ways, both ending in ShowSupportAlert: OnEnabled reads the present count, and the listener
 * set up in OnStarted reports messages that come later. OnEnabled also sets the delete button by
 * whether a deletion is already pending.
 */
using Core;
using Core.Utils;
using Localization;
using Services.SupportDesk;
using Veltrane;

namespace UI.Modals;

/// <summary>A dialog that leads to the support desk, and shows when an answer waits there. It also leads to the legal pages and to the account's deletion.</summary>
public abstract class SupportAlertModal : Modal
{
    [Authored] private Button _privacyPolicyButton = null!;
    [Authored] private Button _termsOfServiceButton = null!;
    [Authored] protected Button _accountDeleteButton = null!;
    [Authored] private Label _accountDeleteTextDisplay = null!;

    /// <summary>
    /// Resolved anew at each use, and only usable once the loader exists and has its container.
    /// </summary>
    protected static HelpshiftManager SupportDesk => PexilLoader.Instance.DependencyContainer!.Resolve<HelpshiftManager>();

    public void OnAccountDeleteButton() => _screenManager.ShowModal<AccountDeleteConfirmModal>(forceToTopOfQueue: true);

    protected abstract void ShowSupportAlert(bool hasNewMessage);

    /// <summary>
    /// Not called by this class: the subclass decides, and SettingsModal leaves it out in the test
    /// lab.
    /// </summary>
    protected void BindLegalPages()
    {
        _privacyPolicyButton.Clicked.Add(() => App.OpenAddress(GameSettings.Instance.AddressPrivacyPolicy));
        _termsOfServiceButton.Clicked.Add(() => App.OpenAddress(GameSettings.Instance.AddressTermOfService));
    }

    protected override void OnStarted() => this.Listen<SupportDeskMessageReceivedEvent>(DependencyContainer.Resolve<IActionManager>(), OnHelpShiftMessageReceived);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowSupportAlert(SupportDesk.UnreadMessageCount > 0);
        // Read at each enabling, so a deletion requested meanwhile disables the button when the
        // dialog is next enabled.
        bool isPending = PlayerSaveState.Instance.Root.SharedSave.AccountPendingDeletion;
        _accountDeleteButton.Interactable = !isPending;
        _accountDeleteTextDisplay.Text = Translator.Phrase(isPending ? "settings_pendingdeletion" : "settings_deleteaccount");
    }

    private void OnHelpShiftMessageReceived(SupportDeskMessageReceivedEvent received)
    {
        SmartLogger.Log("SM:OHSMR-" + received.MessageCount, SmartLoggerTags.SUPPORT_DESK_ACTIVITY);
        // A count of 0 also counts as news: it takes the alert away.
        ShowSupportAlert(received.MessageCount > 0);
    }
}

/*
 * Shows a message from support and opens its conversation when the player responds. SetMessage has
 * to come first, since it supplies both the text and the manager that OnRespondButton uses.
 */
using Services.SupportDesk;

namespace UI.Modals;

/// <summary>The support desk writes to the player, who may answer.</summary>
public class OutreachMessageModal : Modal
{
    [Authored]
    private Label _receivedMessage = null!;

    [Authored]
    private Button _respondButton = null!;

    private string _savedReceivedMessage = "";
    private HelpshiftManager? _helpshiftManager;

    public override Button? PositiveButton => _respondButton;

    public void SetMessage(string message, HelpshiftManager? helpshiftManager = null)
    {
        _receivedMessage.Text = _savedReceivedMessage = message;
        // A call without a manager keeps the earlier one; if there was none, responding merely
        // closes the modal.
        _helpshiftManager = helpshiftManager ?? _helpshiftManager;
    }

    public void OnRespondButton()
    {
        _helpshiftManager?.ShowReceivedMessageConversation(_savedReceivedMessage);
        Close();
    }

    public void OnCloseButton() => Close();
}

namespace Quarn.Tools;

/// <summary>A question with yes, no and cancel.</summary>
public class ConfirmationPopup : Component
{
    [Authored]
    private Label _title = null!, _text = null!;

    [Authored]
    private Button _confirmButton = null!, _denyButton = null!, _cancelButton = null!;

    /// <summary>Shows it. Each button closes it.</summary>
    public void Initialize(string title, string text, Action onConfirm, Action onDeny, Action? onCancel = null)
    {
        (_title.Text, _text.Text) = (title, text);
        Bind(_confirmButton, onConfirm + CloseDialog);
        Bind(_denyButton, onDeny + CloseDialog);
        Bind(_cancelButton, CloseDialog + onCancel);
        Object.SetActive(true);
    }

    public void CloseDialog() => Object.SetActive(false);

    private static void Bind(Button button, Action action)
    {
        button.Clicked.Clear();
        button.Clicked.Add(action);
    }
}

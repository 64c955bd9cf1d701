using UI.NativeDialogs;

/// <summary>Asks for the newer version of the game whenever the player looks. There is no way back into this one.</summary>
public class UpdateRequiredScreen : Component
{
    private NativeDialog? _currentDialog;

    protected override void OnEnabled() => ShowDialog();

    protected override void OnAppFocused(bool focused)
    {
        if (focused) ShowDialog();
    }

    private void ShowDialog()
    {
        if (_currentDialog is not null) return;
        _currentDialog = UpdateRequiredNativeDialog.Create();
        _currentDialog.Answered += _ => _currentDialog = null;
        _currentDialog.Show();
    }
}

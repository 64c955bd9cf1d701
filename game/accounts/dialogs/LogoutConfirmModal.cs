namespace UI.Modals;

/// <summary>Asks before an account is left. Nothing opens it at present.</summary>
public class LogoutConfirmModal : Modal
{
    [Authored] private Button _yesButton = null!;
    [Authored] private Button _cancelButton = null!;

    public override Button? PositiveButton => _yesButton;

    public override Button? NegativeButton => _cancelButton;

    public void Initialize(Action logOut)
    {
        Initialize();
        CloseAfter(_yesButton, logOut);
    }
}

public class LoginConfirmModal : LogoutConfirmModal;

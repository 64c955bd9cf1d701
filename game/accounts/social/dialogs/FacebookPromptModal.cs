using Core.Auth;

namespace UI.Modals;

/// <summary>Asks the player to log in at Facebook. The dialog is gone when the callbacks hear what came of it.</summary>
public abstract class FacebookPromptModal : Modal
{
    [Authored] private Button logInButton = null!;

    private Action _onSuccess = null!;
    private AuthManager.ErrorCallback _onError = null!;

    public override Button? PositiveButton => logInButton;

    public override Button? NegativeButton => _closeButton;

    public void Initialize(Action onSuccess, AuthManager.ErrorCallback onError)
    {
        Initialize();
        (_onSuccess, _onError) = (onSuccess, onError);
        CloseAfter(logInButton, OnLogin);
    }

    protected virtual void OnLogin() => AuthManager.Instance.FacebookAuthManager.LinkFacebookToAnonymousAccount(_onSuccess, _onError).DoNotAwait();
}

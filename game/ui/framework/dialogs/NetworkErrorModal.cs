using System.Collections;
using Localization;

namespace UI.Modals;

/// <summary>Says that the server can't be reached, and stays until a retry succeeds.</summary>
public class NetworkErrorModal : Modal
{
    private const int DotSteps = 4;

    [Authored]
    private SceneObject _infoScreen = null!;

    [Authored]
    private SceneObject _retryingScreen = null!;

    [Authored]
    private Button _retryButton = null!;

    [Authored]
    private Label _titleText = null!;

    [Authored]
    private Label _messageText = null!;

    [Authored]
    private Label _retryingAnimation = null!;

    private Func<Task<bool>> retry = null!;

    public override bool AllowBackButtonClosing => false;

    /// <param name="retryAction">Gives whether it succeeded.</param>
    /// <param name="messageOverride">The key of the message.</param>
    /// <param name="titleKey">The key of the title.</param>
    public void Initialize(Func<Task<bool>> retryAction, string messageOverride, string titleKey = "networkerror_title")
    {
        Initialize();
        retry = retryAction;
        ShowRetrying(false);
        _titleText.Text = Translator.Phrase(titleKey);
        _messageText.Text = Translator.Phrase(messageOverride);
        _retryButton.Clicked.Clear();
        _retryButton.Clicked.Add(() => OnRetryButton().DoNotAwait());
    }

    public async Task OnRetryButton()
    {
        ShowRetrying(true);
        StartRoutine(AnimateRetrying());
        bool succeeded = false;
        try
        {
            succeeded = await retry();
        }
        finally
        {
            if (this.Exists())
            {
                if (succeeded) Close();
                else ShowRetrying(false);
            }
        }
    }

    private void ShowRetrying(bool on)
    {
        _infoScreen.SetActive(!on);
        _retryingScreen.SetActive(on);
    }

    private IEnumerator AnimateRetrying()
    {
        var wait = new WaitSeconds(0.5f);
        for (int dots = 1; _retryingScreen.ActiveInTree; dots = (dots + 1) % DotSteps)
        {
            _retryingAnimation.Text = Translator.Phrase("networkerror_retrying") + new string('.', dots);
            yield return wait;
        }
    }
}

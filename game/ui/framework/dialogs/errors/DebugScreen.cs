using Core.Analytics;
using Core.Loading;
using Server;

namespace UI.Screens;

/// <summary>Says that the game can't go on, and leads back to its start.</summary>
public class DebugScreen : Component
{
    [Authored]
    private Label _versionDisplay = null!;

    [Authored]
    private Label _messageDisplay = null!;

    [Authored]
    private Button _closeButton = null!;

    [Authored]
    private Canvas _canvas = null!;

    [Authored]
    private Label _userInfoDisplay = null!;

    /// <summary>The size of the code against that of the message.</summary>
    [Authored(Optional = true)]
    public int errorCodeSizePercentage = 60;

    /// <summary>For a code without an entry.</summary>
    [Authored(Optional = true)]
    public string defaultMessage = "Oops! Something went wrong.";

    [Authored(Optional = true)]
    public List<ErrorMessage> errorMessages = [];

    public void ShowError(int errorCode)
    {
        Debug.LogError($"showing code {errorCode}");
        Show();
        _messageDisplay.Text = GetErrorMessage(errorCode);
    }

    public void ShowError(string message, string debugDetails)
    {
        Debug.LogError($"showing message {message}, details: {debugDetails}");
        Show();
        _messageDisplay.Text = message;
    }

    public void Show()
    {
        SetUserInfoDisplay();
        _closeButton.Clicked.Add(OnCloseButton);
        _versionDisplay.Text = App.Version;
        _canvas.Enabled = true;
        AnalyticsMediator.Report(platform => platform.OnScreenView("DebugScreen", GetType().Name));
    }

    public void SetUserInfoDisplay()
    {
        string id = UserService.Instance.GetUserId();
        if (id != "") _userInfoDisplay.Text = "USER ID: " + id;
    }

    public string GetErrorMessage(int errorCode) => errorMessages.Find(entry => entry.errorCode == errorCode) is { } found
        ? $"{found.message}\n<size={errorCodeSizePercentage}%>[{errorCode}]</size>"
        : defaultMessage;

    public void OnCloseButton() => Scenes.Load(LoadingManager.SceneName);

    public class ErrorMessage
    {
        public int errorCode;
        public string message = "New Message";
        public bool showContactButton;
    }
}

using Core.Loading;
using Localization;

namespace UI.Modals;

/// <summary>Says that something went wrong, and starts the game anew if it can't go on.</summary>
public class GeneralErrorModal : Modal
{
    [Authored]
    private Button _okayButton = null!;

    [Authored]
    private Label _titleText = null!;

    [Authored]
    private Label _bodyText = null!;

    private bool _restartRequired;

    /// <param name="titleLocKey">Null leaves the text of the template, like <paramref name="bodyLocKey"/>.</param>
    public void Initialize(string? titleLocKey, string? bodyLocKey, bool restart)
    {
        Initialize();
        if (!string.IsNullOrEmpty(bodyLocKey)) _bodyText.Text = Translator.Phrase(bodyLocKey);
        if (!string.IsNullOrEmpty(titleLocKey)) _titleText.Text = Translator.Phrase(titleLocKey);
        _restartRequired = restart;
        _okayButton.Clicked.Add(OnOkayButton);
    }

    public void OnOkayButton()
    {
        Close();
        if (_restartRequired) Scenes.Load(LoadingManager.SceneName);
    }
}

using System.Collections;
using Core;
using Core.Loading;
using Core.Loading.AssetLoading;
using Localization;
using Server;
using Vuxo.Utils;

namespace UI.Screens;

/// <summary>Covers the start of the game: shows how far it is, what happens now, and a tip while the player waits.</summary>
public class LoadingScreen : Component
{
    private const float UserIdInterval = 0.25f;
    private const string LastTipKey = "LastLoadingTip";

    [Authored]
    private Label _versionDisplay = null!;

    /// <summary>The tip.</summary>
    [Authored]
    private Label _messageDisplay = null!;

    [Authored]
    private Label _userIdDisplay = null!;

    [Authored]
    private Label _assetVersionDisplay = null!;

    /// <summary>What happens now.</summary>
    [Authored]
    private Label _progressMessageDisplay = null!;

    [Authored]
    private Label _progressPercentDisplay = null!;

    /// <summary>How a download goes, or how often something was tried again.</summary>
    [Authored]
    private Label _secondaryMessageDisplay = null!;

    [Authored]
    private Slider _totalProgressBar = null!;

    [Authored]
    private Slider _stageProgressBar = null!;

    [Authored(Optional = true)]
    private float _tutorialPhraseCycleTime = 4;

    [Authored]
    private LoadingPhrases _loadingPhrases = null!;

    /// <summary>The same in other languages.</summary>
    [Authored(Optional = true)]
    private LoadingPhrases[] _translatedPhrases = [];

    [Authored]
    private Button _visitSupportPageButton = null!;

    private int _tutorialPhraseIndex;
    private string _currentLoadingStage = "";
    private float _totalProgress;
    private float _stageProgress;

    /// <param name="totalProgress">From 0 to 100.</param>
    /// <param name="loadingStage">The one that runs.</param>
    public void SetProgress(float totalProgress, LoadingStage loadingStage)
    {
        _totalProgress = totalProgress / 100;
        _stageProgress = loadingStage.Progress / 100;
        if (loadingStage.Name != _currentLoadingStage)
        {
            _currentLoadingStage = loadingStage.Name;
            _progressMessageDisplay.Text = _loadingPhrases.GetLoadingStepPhrase(loadingStage);
            _assetVersionDisplay.Text = BuildVersionService.GetVersionDescription();
        }
        _secondaryMessageDisplay.Object.SetActive(false);
        if (loadingStage is IAssetLoadingStage asset) SetAssetLoadingProgress(asset);
        else SetSecondaryLoadingMessage(loadingStage);
    }

    public void SetAssetLoadingProgress(IAssetLoadingStage stage) => ShowSecondary(DownloadText.Of(stage));

    public void SetSecondaryLoadingMessage(LoadingStage stage)
    {
        if (stage.RetryCount >= 1) ShowSecondary($"{Translator.PhraseOr("networkerror_retrying", "Retrying")}... {stage.RetryCount}");
    }

    /// <summary>False while nobody knows who plays.</summary>
    public bool SetUserId()
    {
        string id = UserService.GetLastKnownUserId();
        if (id == "") return false;
        _userIdDisplay.Text = id;
        return true;
    }

    public string GetNextTutorialPhrase()
    {
        List<string> phrases = _loadingPhrases.LoadingTutorialPhrases;
        if (++_tutorialPhraseIndex >= phrases.Count) _tutorialPhraseIndex = 0;
        Preferences.SetNumber(LastTipKey, _tutorialPhraseIndex);
        return phrases[_tutorialPhraseIndex];
    }

    public void UpdateProgressBarPercentDisplay() => _progressPercentDisplay.Text = ProgressBars.Percent(_totalProgressBar.Value);

    public void OnVisitSupportPageButton() => EmailSupport.OpenSupportEmail("", isLoadingScreen: true);

    public new void Destroy() => Object.Destroy();

    protected override void OnCreated()
    {
        _loadingPhrases = Array.Find(_translatedPhrases, phrases => phrases.Language == Translator.PlayerLanguage) ?? _loadingPhrases;
        // A start shows hardly more than one tip, so the next one goes on from there.
        _tutorialPhraseIndex = Preferences.GetNumber(LastTipKey);
    }

    protected override void OnEnabled() => StartRoutine(UpdateProgress());

    protected override void OnStarted()
    {
        _totalProgressBar.Value = 0;
        _progressPercentDisplay.Text = "0%";
        _versionDisplay.Text = App.Version;
        StartRoutine(CycleTips());
        StartRoutine(WaitForUserId());
        _visitSupportPageButton.Clicked.Add(OnVisitSupportPageButton);
    }

    private void ShowSecondary(string? text)
    {
        if (text is null) return;
        _secondaryMessageDisplay.Text = text;
        _secondaryMessageDisplay.Object.SetActive(true);
    }

    private IEnumerator UpdateProgress()
    {
        while (true)
        {
            ProgressBars.Approach(_totalProgressBar, _totalProgress);
            ProgressBars.Approach(_stageProgressBar, _stageProgress);
            UpdateProgressBarPercentDisplay();
            yield return null;
        }
    }

    private IEnumerator CycleTips()
    {
        var wait = new WaitSeconds(_tutorialPhraseCycleTime);
        while (true)
        {
            _messageDisplay.Text = GetNextTutorialPhrase();
            yield return wait;
        }
    }

    private IEnumerator WaitForUserId()
    {
        var wait = new WaitSeconds(UserIdInterval);
        while (!SetUserId()) yield return wait;
    }
}

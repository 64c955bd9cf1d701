using System.Collections;
using Core;
using Core.Analytics;
using Core.Loading;
using Core.Loading.AssetLoading;
using Veltrane;

namespace UI.Screens;

/// <summary>
/// Covers the change to another content, and offers to cancel when assets take long. The offer is gone for good as soon as
/// something else is loaded after them.
/// </summary>
public abstract class ContentLoadingScreen : Component
{
    [Authored]
    protected Label _title = null!;

    [Authored]
    protected Label _progressMessageDisplay = null!;

    [Authored]
    private Label _progressPercentDisplay = null!;

    [Authored]
    private Label _downloadProgressDisplay = null!;

    [Authored]
    protected Picture _loadingBackgroundImage = null!;

    [Authored]
    private Slider _progressBar = null!;

    [Authored]
    private SceneObject _cancelFooter = null!;

    [Authored]
    private Button _cancelLoadingButton = null!;

    [Authored(Optional = true)]
    private int _cancelTimeoutSeconds = 10;

    protected ScreenManager? _screenManager;
    private double _progressValue;
    private Routine? _cancelTimeout;
    private bool _hasLoadedAssets;

    /// <summary>Raised with the event that isn't to be loaded.</summary>
    public event Action<IEventCalendarItem?>? LoadingCancelled;

    /// <param name="totalProgress">From 0 to 100.</param>
    /// <param name="loadingStage">The one that runs, if any.</param>
    public void SetProgress(float totalProgress, LoadingStage? loadingStage = null)
    {
        _progressValue = totalProgress / 100;
        if (loadingStage is IAssetLoadingStage asset)
        {
            if (!_hasLoadedAssets) RestartCancelTimeout();
            _hasLoadedAssets = true;
            SetAssetLoadingProgress(asset);
            return;
        }
        HideCancelButton();
        _downloadProgressDisplay.Object.SetActive(false);
    }

    public void SetAssetLoadingProgress(IAssetLoadingStage stage)
    {
        string? text = DownloadText.Of(stage);
        _downloadProgressDisplay.Text = text ?? "";
        _downloadProgressDisplay.Object.SetActive(text is not null);
    }

    public void SetProgressText() => _progressPercentDisplay.Text = ProgressBars.Percent(_progressBar.Value);

    public IEnumerator ShowCancelButton()
    {
        yield return new WaitSeconds(_cancelTimeoutSeconds);
        _cancelFooter.SetActive(true);
    }

    public void HideCancelButton()
    {
        StopRoutine(_cancelTimeout);
        _cancelTimeout = null;
        _cancelFooter.SetActive(false);
    }

    public abstract void OnCancelClicked();

    protected void TellCancelled(IEventCalendarItem? eventCalendarItem) => LoadingCancelled?.Invoke(eventCalendarItem);

    protected override void OnEnabled()
    {
        string name = GetType().Name;
        AnalyticsMediator.Report(platform => platform.OnScreenView(name, name));
        _cancelLoadingButton.Clicked.Clear();
        _cancelLoadingButton.Clicked.Add(OnCancelClicked);
        _hasLoadedAssets = false;
        RestartCancelTimeout();
        _screenManager = PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>();
    }

    protected override void OnFrame()
    {
        ProgressBars.Approach(_progressBar, (float)_progressValue);
        SetProgressText();
    }

    private void RestartCancelTimeout()
    {
        HideCancelButton();
        _cancelTimeout = StartRoutine(ShowCancelButton());
    }
}

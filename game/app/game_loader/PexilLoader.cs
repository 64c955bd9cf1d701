using System.Globalization;
using Core.Analytics;
using Core.Auth;
using Core.Loading.StageLoading;
using Core.Services.EventLeaderboards;
using Server;
using Services;
using Services.Notifications;
using Services.SupportDesk;
using UI.Modals;
using Veltrane;
using Vuxo.Audio;

namespace Core;

/// <summary>
/// The game loader: starts the game, starts it anew with another content, and keeps what is loaded. Through its container
/// everything of the application is reached. It outlives the scenes.
/// </summary>
public partial class PexilLoader
{
    private ContentInfo _currentContentInfo = new();
    private int _restartCount;
    private Action<float>? _progress;
    private Action? _restarted;
    private Action? _stageBuilt;
    private Action? _stageLoaded;

    /// <summary>Told how far a start is, from 0 to 100.</summary>
    public static event Action<float>? OnProgress
    {
        add => Instance._progress += value;
        remove => Instance._progress -= value;
    }

    /// <summary>Raised when the game can be played again after it was restarted with another content.</summary>
    public static event Action? OnRestart
    {
        add => Instance._restarted += value;
        remove => Instance._restarted -= value;
    }

    /// <summary>Raised each time a stage stands in the model. What it earned in the time away comes next: who counts that listens from here on.</summary>
    public static event Action? OnStageBuilt
    {
        add => Instance._stageBuilt += value;
        remove => Instance._stageBuilt -= value;
    }

    /// <summary>Raised each time a stage has loaded, with its screens.</summary>
    public static event Action? OnLoadStageEvent
    {
        add => Instance._stageLoaded += value;
        remove => Instance._stageLoaded -= value;
    }

    public static PexilLoader Instance => ProcessState.Of<PexilLoader>();

    /// <summary>True from the moment the game can be played until it is started or restarted.</summary>
    public bool IsLoaded { get; internal set; }

    /// <summary>Null until the application has composed its services.</summary>
    public DependencyContainer? DependencyContainer { get; private set; }

    public IContent? CurrentContent { get; internal set; }

    /// <summary>Null between the end of a stage and the load of the next one.</summary>
    public IStage? CurrentStage { get; internal set; }

    /// <summary>The saved stage, also while none is loaded. Null before the first one.</summary>
    public string? CurrentStageId => PlayerSaveState.Instance.CurrentSave.CurrentStage?.stageID;

    /// <summary>Its place in the content's play order; -1 when the content doesn't have it, null before there is a content.</summary>
    public int? CurrentStageIndex =>
        CurrentStageId is { } id && CurrentContent is { } content ? Array.IndexOf(content.contentData.StageIds, id) : null;

    /// <summary>As players count, from 1.</summary>
    public int? CurrentStageNumber => CurrentStageIndex + 1;

    private DependencyContainer Container => DependencyContainer ?? throw new InvalidOperationException("The services aren't composed yet");

    private IActionManager Bus => Container.Resolve<IActionManager>();

    private ISharedContentData SharedData => Container.Resolve<ISharedContent>().SharedContentData;

    /// <summary>Takes the services that the application has composed. Nothing of the game runs on them yet.</summary>
    public void Initialize(DependencyContainer container)
    {
        IsLoaded = false;
        DependencyContainer = container;
    }

    public void SetProgress(float progress) => _progress?.Invoke(progress);

    /// <summary>Starts the main game.</summary>
    public Task StartGame(CancellationToken cancellationToken)
    {
        IsLoaded = false;
        return DoStartGame(BuildVersionService.Instance!.MainContentInto, cancellationToken);
    }

    /// <summary>Leaves the running content for another. A failure is shown to the player, and thrown.</summary>
    public async Task RestartGame(ContentInfo contentInfo, CancellationToken cancellationToken)
    {
        IsLoaded = false;
        await NextLateUpdate();
        try
        {
            Cleanup();
            await DoStartGame(contentInfo, cancellationToken);
            _restarted?.Invoke();
        }
        catch (Exception failure)
        {
            HandleLoadingException(failure);
            throw;
        }
    }

    private async Task DoStartGame(ContentInfo contentInfo, CancellationToken cancellationToken)
    {
        _currentContentInfo = contentInfo;
        TellCrashReports();
        LoadServices();
        SetProgress(10);
        await LoadVisualData(cancellationToken);
        SetProgress(20);
        SetContent(contentInfo);
        await LoadSharedContentData(cancellationToken);
        SetProgress(30);
        await LoadContentData(cancellationToken);
        SetProgress(35);
        LoadSharedContent();
        LoadAdvertising();
        LoadFreeOfferData();
        LoadCharacters();
        SetProgress(50);
        await LoadTranslator();
        SetProgress(70);
        LoadContent();
        string? stageIdBefore = CurrentStageId;
        await LoadStage(cancellationToken);
        await LoadPlotPoints(stageIdBefore);
        SafeLoad<ISocial>();
        SafeLoad<EventLeaderboardsManager>();
        LoadingAnalytics.Instance.CompleteStep("load_content");
        await LoadNotifications();
        cancellationToken.ThrowIfCancellationRequested();
        SafeLoad<ConnectionChecker>();
        Container.TryResolveNullable<HelpshiftManager>()?.Initialize();
        Sounds.PlayMusic();
        LoadingAnalytics.Instance.CompleteStep("game_playable");
        LoadingAnalytics.Instance.CompleteLastStep();
        IsLoaded = true;
        SetProgress(100);
        OnPlayable();
    }

    private void TellCrashReports()
    {
        Debug.SetAttribute("CurrentStaticData", _currentContentInfo.staticDataId);
        Debug.SetAttribute("CurrentGameContent", _currentContentInfo.contentDataId);
        Debug.SetAttribute("GameRestarts", _restartCount.ToString(CultureInfo.InvariantCulture));
        Debug.SetAttribute("HasRestarted", _restartCount > 0 ? "True" : "False");
        _restartCount++;
    }

    /// <summary>The tutorials that were loaded before the stage are the right ones, unless the player has come to another stage.</summary>
    private async Task LoadPlotPoints(string? stageIdBefore)
    {
        bool isSameStage = CurrentStageId == stageIdBefore || CurrentContent is IEventContent;
        if (isSameStage && Container.Resolve<IPlotPointDataResolver>().HasData()) return;
        await new StageBootLoader(coroutineRunner: null, cancellationTokenSource: null, onlyPlotPoints: true).LoadAsync();
        Container.Resolve<IPlotPointService>().PlotPointsLoadFromStage(CurrentStageId, true);
    }

    /// <summary>The game can be played without them.</summary>
    private async Task LoadNotifications()
    {
        try
        {
            await Container.Resolve<IZuvirevizurozasManager>().LoadAsync();
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
        }
    }

    private void OnPlayable()
    {
        SaveNotices.TellOfLoss();
        SaveNotices.TellOfStrangers([]);
        UserService.Instance.UserSaver.RequestSave(immediately: true, critical: false).DoNotAwait();
        if (!GoogleTestLab.IsInTestLab && TermsAgreementModal.NewTermsAgreementRequired())
            Container.Resolve<ScreenManager>().GetInChildren<TermsAgreementModal>(inactive: true)?.Object.SetActive(true);
        Container.TryResolveNullable<WelcomeBack>()?.CheckWelcomeBackModal(ProcessUserMessages);
        ProcessUserMessages();
        AnalyticsSaveData.Instance?.UpdateAttributionSave();
        AnalyticsSaveData.Instance?.UpdateSpenderCohort();
    }

    private static void ProcessUserMessages() => UserMessageProcessor.Instance.ProcessUserMessageQueue().DoNotAwait();

    private Task NextLateUpdate()
    {
        var engine = Container.Resolve<IEngineEventListener>();
        var reached = new TaskCompletionSource();
        void Reach(float deltaTime, float unscaledDeltaTime)
        {
            engine.OnLateUpdate -= Reach;
            reached.SetResult();
        }
        engine.OnLateUpdate += Reach;
        return reached.Task;
    }
}

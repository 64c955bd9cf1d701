using Core.Analytics;
using DefaultNamespace;
using Server;
using Services.StoreService;
using UI;
using UI.Screens;
using Veltrane;

namespace Core;

// The stages of the running content: load, end, ascension.
public partial class PexilLoader
{
    /// <summary>Loads the stage that the player is on, with its screens, and sets it going.</summary>
    public async Task LoadStage(CancellationToken cancellationToken)
    {
        FirebaseAnalyticsPlatform.UpdateCrashlyticsCurrencies();
        GarbageCollector.Collect();
        IStage stage = BuildStage();
        Container.Resolve<ActionLayer>().Initialize(Container);
        Container.Resolve<EntityStats>().Initialize(Container);
        Container.Resolve<WelcomeBack>().Initialize(Container);
        LoadStoreData();
        bool isFirstVisit = !stage.stageSavedData.hasStarted;
        _stageBuilt?.Invoke();
        CurrentContent!.BeginStage(stage);
        SetProgress(75);

        var screens = Container.Resolve<ScreenManager>();
        await screens.Initialize(Container, cancellationToken);
        await ((MainScreen)screens.GetScreen(GameScreen.Type.MainScreen)).InitializeAsync(Container);
        SetProgress(80);
        SetProgress(85);
        UserService.Instance.UserSaver.InitializeSyncEventListeners();
        ScrollCuller.cullingEnabled = true;
        SetProgress(90);

        Bus.SubscribeOnce<LoadStageCompleteEvent>(_ => ProcessUserMessages());
        var complete = Bus.GetEvent<LoadStageCompleteEvent>();
        complete.stage = stage;
        Bus.QueueEvent(complete);
        _stageLoaded?.Invoke();
        TellOfVisit(isFirstVisit);
    }

    /// <summary>Builds the stage that the player is on. <see cref="IContent.BeginStage"/> sets it going.</summary>
    public IStage BuildStage()
    {
        BaseSaveData save = PlayerSaveState.Instance.CurrentSave;
        if (save is MainSaveData main) RequireKnownStage(main);
        ChooseStage(save);
        // The evening's save is sent just before the content moves on: after a kill it would stay a day behind for good.
        if (save is MainSaveData town && CurrentStageIndex > 0) town.ContentSavedData.currentStageId = CurrentStageId;
        CurrentStage = Container.Resolve<ILoaderService>().LoadStage(save.CurrentStage!);
        var action = Bus.GetAction<LoadStageAction>();
        action.Load(CurrentStage);
        action.Do();
        Container.Bind(action.stage);
        Bus.DispatchEventImmediate(action);
        return CurrentStage;
    }

    /// <summary>Takes the running stage out of the model.</summary>
    public void EndStage()
    {
        ScrollCuller.cullingEnabled = false;
        if (CurrentStage is { } stage)
            Container.Resolve<IModifierManager>().UnregisterModifiers(Array.ConvertAll(stage.generators, generator => (IModifier)generator));
        CurrentContent?.EndStage();
        CurrentStage?.End();
        CurrentStage = null;
    }

    /// <summary>Opens the battle at the end of a stage.</summary>
    public void StartAscend()
    {
        IContent content = CurrentContent!;
        double secondsReady = TimerUtil.Now - PlayerSaveState.Instance.CurrentSave.CurrentStage!.AscensionReadyTime;
        AnalyticsMediator.Report(
            platform => platform.OnAscensionStarted(content.currentStageIndex + 1, content.contentData.id, CurrentStageId!, secondsReady));
        Container.Resolve<ActionLayer>().Cleanup();
        Container.Resolve<ScreenManager>().ShowBossBattle();
    }

    /// <summary>Ends the current stage for good. The next load begins the one after it.</summary>
    public void Ascend()
    {
        try
        {
            var content = Container.Resolve<IContent>();
            Bus.SubscribeOnce<AscendAction>(_ => EndStage());
            content.Ascend();
            content.AdvanceStage();
        }
        catch (Exception failure)
        {
            HandleLoadingException(failure);
            throw;
        }
    }

    /// <summary>Starting over would overwrite a game that another version can go on with.</summary>
    private void RequireKnownStage(MainSaveData save)
    {
        foreach (string? id in (string?[])[save.CurrentStage?.stageID, save.ContentSavedData.currentStageId])
        {
            if (string.IsNullOrEmpty(id) || CurrentContent!.contentData.StageIds.Contains(id)) continue;
            // No upload either: it would drop whatever else of the save this version doesn't know.
            PlayerSaveState.Instance.Initialized = false;
            throw new UnknownStageException(id);
        }
    }

    /// <summary>An ended stage is followed by the next one. After the last there is none, and it is played again.</summary>
    private void ChooseStage(BaseSaveData save)
    {
        int index = CurrentStageIndex ?? -1;
        string[] stages = CurrentContent!.contentData.StageIds;
        if (index >= 0 && (save.CurrentStage is { hasEnded: false } || index + 1 == stages.Length)) return;
        save.CurrentStage = new StageSavedData { stageID = stages[index + 1] };
        save.GeneratorLookup.Clear();
    }

    private void LoadStoreData()
    {
        Container.Bind(new Store(Container));
        Container.TryResolveNullable<PromotionsManager>()?.Cleanup();
        Container.Bind(new PromotionsManager(Container));
    }

    private void TellOfVisit(bool isFirst)
    {
        IContent content = CurrentContent!;
        int index = content.currentStageIndex;
        AnalyticsMediator.Report(platform => platform.OnLevelStart(index, content.contentData.id, CurrentStage!.stageData.id));
        if (!isFirst)
        {
            ShouldReshowEmailCollectionModal(index, justEnteredMinimumStage: false);
            return;
        }
        Achievements.Instance.StageReached(index);
        if (PexilRemoteConfig.Instance.EmailColModalMinLevelReq == index + 1)
            ShouldReshowEmailCollectionModal(index, justEnteredMinimumStage: true);
    }
}

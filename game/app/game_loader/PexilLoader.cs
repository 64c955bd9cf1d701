using Veltrane;

namespace Core;

/// <summary>
/// The game loader: what is loaded now, and the container through which everything is reached.
/// The model's steps of a start come in this order: set the content, load its data, the shared content, the content, the stage.
/// </summary>
public class PexilLoader
{
    private ContentInfo _currentContentInfo = new();
    private Action<float>? _progress;
    private Action? _restarted;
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

    public IContent? CurrentContent { get; set; }

    /// <summary>Null between the end of a stage and the load of the next one.</summary>
    public IStage? CurrentStage { get; set; }

    /// <summary>The saved stage, also while none is loaded. Null before the first one.</summary>
    public virtual string? CurrentStageId => PlayerSaveState.Instance.CurrentSave.CurrentStage?.stageID;

    /// <summary>Its place in the content's play order; -1 when the content doesn't have it.</summary>
    public virtual int? CurrentStageIndex => CurrentStageId is { } id ? Array.IndexOf(CurrentContent!.contentData.StageIds, id) : null;

    public int? CurrentStageNumber => CurrentStageIndex + 1;

    private DependencyContainer Services => DependencyContainer ?? throw new InvalidOperationException("The services aren't composed yet");

    private IActionManager Bus => Services.Resolve<IActionManager>();

    /// <summary>Takes the services that the application has composed. Nothing of the game runs on them yet.</summary>
    public void Initialize(DependencyContainer container)
    {
        IsLoaded = false;
        DependencyContainer = container;
    }

    public void SetProgress(float progress) => _progress?.Invoke(progress);

    /// <summary>Chooses what is played from here on, and with it the branch of the save.</summary>
    public void SetContent(ContentInfo contentInfo)
    {
        _currentContentInfo = contentInfo;
        var action = Bus.GetAction<SetContentAction>();
        action.Load(PlayerSaveState.Instance.Root.SharedSave.UserSavedData, contentInfo);
        Bus.QueueAction(action);
    }

    public void LoadSharedContent()
    {
        var action = Bus.GetAction<LoadSharedContentAction>();
        action.Load();
        action.Do();
        Services.Bind(action.sharedContent);
    }

    public void LoadContent()
    {
        var action = Bus.GetAction<LoadContentAction>();
        action.Load(_currentContentInfo);
        action.Do();
        Services.Bind(action.content);
        CurrentContent = action.content;
        Bus.DispatchEventImmediate(action);
    }

    /// <summary>Builds the stage that the player is on. <see cref="IContent.BeginStage"/> sets it going.</summary>
    public IStage BuildStage()
    {
        BaseSaveData save = PlayerSaveState.Instance.CurrentSave;
        ChooseStage(save);
        CurrentStage = Services.Resolve<ILoaderService>().LoadStage(save.CurrentStage!);
        var action = Bus.GetAction<LoadStageAction>();
        action.Load(CurrentStage);
        action.Do();
        Services.Bind(action.stage);
        Bus.DispatchEventImmediate(action);
        return CurrentStage;
    }

    /// <summary>Takes the running stage out of the model.</summary>
    public void EndStage()
    {
        if (CurrentStage is { } stage)
            Services.Resolve<IModifierManager>().UnregisterModifiers(Array.ConvertAll(stage.generators, generator => (IModifier)generator));
        CurrentContent?.EndStage();
        CurrentStage?.End();
        CurrentStage = null;
    }

    /// <summary>Ends the current stage for good. The next load begins the one after it.</summary>
    public void Ascend()
    {
        var content = Services.Resolve<IContent>();
        Bus.SubscribeOnce<AscendAction>(_ => EndStage());
        content.Ascend();
        content.AdvanceStage();
    }

    /// <summary>Leaves the content: the registries empty themselves.</summary>
    public void CleanContent()
    {
        if (!Services.TryResolve(out IContent? content))
            return;
        Bus.DispatchEventImmediate(Bus.GetEvent<PreClearContentEvent>());
        var action = Bus.GetAction<ClearContentAction>();
        action.Load(new UserSavedData(), content);
        Bus.QueueAction(action);
    }

    /// <summary>An ended stage is followed by the next one. After the last there is none, and it is played again.</summary>
    private void ChooseStage(BaseSaveData save)
    {
        int index = CurrentStageIndex ?? -1;
        string[] stages = CurrentContent!.contentData.StageIds;
        if (index >= 0 && (save.CurrentStage is { hasEnded: false } || index + 1 == stages.Length))
            return;
        save.CurrentStage = new StageSavedData { stageID = stages[index + 1] };
        save.GeneratorLookup.Clear();
    }
}

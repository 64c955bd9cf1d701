/*
 * Runs one playable content: it holds the stage being played and works out the stages around it
 * from the data's play order. BeginStage sets the running stage and EndStage clears it. In
 * between, currentStageId comes from that stage, and otherwise from the save, with the first stage
 * as fallback. The index and the previous and next ids all follow from currentStageId. Ascending
 * and stage selection go out through the action manager's queue.
 */
namespace Veltrane;

public class Content : IContent
{
    protected readonly IActionManager _actionManager;
    protected readonly ITimerService _timerService;
    private readonly IContentData _contentData;
    private readonly ContentSavedData _contentSavedData;
    private readonly TradeSet? _tradeSet;
    private readonly ICollectorEntity[] _collectorEntities;
    private IStage? _currentStage;

    public Content(ContentParameters parameters)
    {
        _contentData = parameters.contentData;
        _contentSavedData = parameters.contentSavedData;
        _actionManager = parameters.actionManager;
        _timerService = parameters.timerService;
        _tradeSet = parameters.tradeSet;
        _collectorEntities = parameters.collectorEntities;
        // Building a Content already changes the save: from here on the record says which content
        // it belongs to.
        _contentSavedData.contentInfo = parameters.contentInfo;
    }

    public string Id => _contentData.id;

    public IContentData contentData => _contentData;

    public ContentSavedData contentSavedData => _contentSavedData;

    /// <summary>
    /// ElementAtOrDefault gives null for a negative index, so index 0 asks for -1 and gets null.
    /// </summary>
    public string? previousStageId => _contentData.StageIds.ElementAtOrDefault(currentStageIndex - 1);

    public IStage? currentStage => _currentStage;

    /// <summary>
    /// Without the test for 0 or more, an unknown stage at -1 would name the stage at 0 as its
    /// next.
    /// </summary>
    public string? nextStageId =>
        currentStageIndex is >= 0 and int index ? _contentData.StageIds.ElementAtOrDefault(index + 1) : null;

    public string? currentStageId
    {
        get
        {
            if (_currentStage is { } stage)
                return stage.stageData.id;
            string? saved = _contentSavedData.currentStageId;
            return string.IsNullOrEmpty(saved) ? _contentData.StageIds.FirstOrDefault() : saved;
        }
    }

    public int currentStageIndex => Array.IndexOf(_contentData.StageIds, currentStageId);

    public TradeSet? TradeSet => _tradeSet;

    /// <summary>The content's own set. The collectors that run are those of the collector manager.</summary>
    public ICollectorEntity[] CollectorEntities => _collectorEntities;

    /// <summary>By the id of its collector data. Throws when there is none.</summary>
    public ICollectorEntity GetCollector(string collectorId) =>
        Array.Find(_collectorEntities, collector => collector.collectorData.id == collectorId)
        ?? throw new KeyNotFoundException($"Collector entity with id: \"{collectorId}\" not found");

    public virtual void Load()
    {
        foreach (ICollectorEntity collector in _collectorEntities)
            collector.Initialize();
    }

    public void Ascend()
    {
        if (_currentStage is not { } stage || !stage.CanAscend())
            return;
        AscendAction action = _actionManager.GetAction<AscendAction>();
        action.Load(this);
        _actionManager.QueueAction(action, stage);
    }

    /// <summary>
    /// The field is set before the event is queued and the stage begins, so code reached from
    /// either finds the new stage in currentStage. A stage that is still running isn't ended here;
    /// call EndStage first.
    /// </summary>
    public virtual void BeginStage(IStage stage)
    {
        _currentStage = stage;
        StageSelectedEvent selected = _actionManager.GetEvent<StageSelectedEvent>();
        selected.content = this;
        _actionManager.QueueEvent(selected, stage);
        stage.Begin();
    }

    public virtual void EndStage()
    {
        if (_currentStage is not { } stage)
            return;
        _contentSavedData.timeModified = TimerUtil.NowMs;
        stage.End();
        // Cleared last, so currentStage still answers while stage.End runs.
        _currentStage = null;
    }

    public void AdvanceStage()
    {
        // While a stage runs, the next id is counted from it, so a repeated call writes the same
        // id. After EndStage it is counted from the save, and each call moves on by one.
        _contentSavedData.currentStageId = nextStageId;
        string? mainStageId = PlayerSaveState.Instance.Root.MainSave.CurrentStage?.stageID;
        if (mainStageId != currentStageId)
        {
            // A mismatch with the main save is logged and nothing is corrected.
            Debug.LogWarning(
                $"The stage has been advanced to {_contentSavedData.currentStageId} but the MainSave is {mainStageId}");
        }
    }
}

/*
 * Ties the tutorials to the life of a stage. A loaded stage clears what was there, becomes _stage
 * and has the resolver's records copied into the data provider, from which the base class sets up
 * collection and conditions. The base class then asks back through GetSavedData and ShouldRecord
 * where and whether to record an ended sequence. Clearing content drops the tutorials but keeps
 * their record, while the end of an ascension deletes it too.
 */
using Core;
using Quarn.Framework;
using Quarn.Implementation;
using Quarn.IoC;

namespace Veltrane;

/// <summary>Loads the tutorials with each stage, and keeps in the stage's save which of them have been played.</summary>
public class PlotPointService : Quarn.Implementation.PlotPointService, IPlotPointService, IService
{
    private readonly Subscriptions _subscriptions = new();
    private IActionManager _actionManager = null!;
    private IPlotPointDataResolver _plotPointDataResolver = null!;
    private IStage _stage = null!;

    public IPlotPointController plotPointController => _plotPointController;

    public override void Inject(IResolver resolver)
    {
        base.Inject(resolver);
        _actionManager = resolver.Resolve<IActionManager>();
        _plotPointDataResolver = resolver.Resolve<IPlotPointDataResolver>();
    }

    public void Load(Action<IService>? callback = null)
    {
        Initialize();
        _subscriptions.Add<LoadStageAction>(_actionManager, OnStageLoaded);
        _subscriptions.Add<ClearContentAction>(_actionManager, OnClearContent);
        _subscriptions.Add<AscensionEndedEvent>(_actionManager, OnAscend);
        callback?.Invoke(this);
    }

    public override void Cleanup()
    {
        _subscriptions.Clear();
        // Comes before Resume, which would otherwise start a sequence that still waits in the
        // loaded collection's queue.
        CleanupPlotPoints(deleteSavedData: false);
        // A dialog that holds playback back can no longer tell of its going.
        _plotPointController.Resume();
        base.Cleanup();
    }

    /// <summary>
    /// Goes over the bus; the base class's handler for the action pauses or resumes the controller.
    /// </summary>
    public void PausePlayback() => SetPlayback(canPlay: false);

    public void ResumePlayback() => SetPlayback(canPlay: true);

    public void PlotPointsLoadFromStage(string? stageId, bool dispatchPlotPointsLoadedAction)
    {
        // Returns before any cleanup, so a direct call with tutorials turned off leaves loaded
        // ones as they are.
        if (!Start.Options.Tutorials) return;
        if (_plotPointDataResolver.GetData() is { } database) LoadPlotPoint(database, dispatchPlotPointsLoadedAction);
        else Debug.LogWarning("PlotPointDataResolver does not (yet) have data, thus cannot load data for stage ID: " + stageId);
    }

    /// <summary>
    /// Needs _stage, so a stage must have been loaded before any collection is.
    /// </summary>
    protected override IPlotPointSequenceCollectionSavedData GetSavedData(string collectionId) => _stage.stageSavedData.GetPlotPointSequenceSaveData(collectionId);

    protected override bool ShouldRecord(IPlotPointSequenceData sequence) => sequence.save;

    protected override void CleanupSequenceCollection(IPlotPointSequenceCollectionData collection, bool deleteSavedData)
    {
        // Reached only while a collection is loaded; without one, CleanupPlotPoints returns
        // earlier and the record stays.
        if (deleteSavedData) _stage.stageSavedData.DeletePlotPointSequenceSavedData(collection.id);
        base.CleanupSequenceCollection(collection, deleteSavedData);
    }

    private void LoadPlotPoint(StaticPlotPointDatabase database, bool dispatch)
    {
        CleanupPlotPoints(deleteSavedData: false);
        // The stage's own records come first, and win over shared ones of the same id.
        IPlotPointData?[] shared = (_plotPointController as PlotPointController)?.shared.staticData ?? [];
        foreach (IPlotPointData record in database.staticData.Concat(shared).OfType<IPlotPointData>()) _plotPointDataProvider.AddData(record);
        LoadPlotPoints();
        // Sent even when the records held no collection, so it does not prove that a condition
        // listens.
        if (dispatch) _actionService.Dispatch<PlotPointsLoadedAction>();
    }

    private void SetPlayback(bool canPlay)
    {
        var availability = _actionService.Get<SetPlotPointPlaybackAvailabilityAction>();
        availability.canPlay = canPlay;
        _actionService.Dispatch(availability);
    }

    private void OnStageLoaded(LoadStageAction loaded)
    {
        // A stage without tutorials must not go on with those of the one before.
        CleanupPlotPoints(deleteSavedData: false);
        // Set before loading, because GetSavedData reads the new stage's save.
        _stage = loaded.stage;
        PlotPointsLoadFromStage(_stage.stageData.id, dispatchPlotPointsLoadedAction: true);
    }

    private void OnClearContent(ClearContentAction clear) => CleanupPlotPoints(deleteSavedData: false);

    private void OnAscend(AscensionEndedEvent ended) => CleanupPlotPoints(deleteSavedData: true);
}

/*
 * Turns conditions that come true into playing sequences. LoadPlotPoints takes a collection from
 * the data provider, binds its saved data and subscribes a condition for each activator whose
 * sequence is not yet completed. A condition that is met is handed to ActivatePlotPoint, which
 * queues its sequences on the controller. The controller's events come back here, where an ended
 * sequence is recorded and all is passed on to the bus. Initialize must run before playback for
 * that, and CleanupPlotPoints before another collection is loaded.
 */
using Quarn.Framework;
using Quarn.IoC;

namespace Quarn.Implementation;

/// <summary>Stands between conditions and controller, and tells the tutorials' bus what the controller does.</summary>
public class PlotPointService : BindingService, IPlotPointService
{
    protected IPlotPointController _plotPointController = null!;
    protected IPlotPointDataProvider _plotPointDataProvider = null!;
    protected IActionService _actionService = null!;
    private IResolver _resolver = null!;

    public IPlotPointSequenceCollectionData? activeSequenceCollectionData { get; private set; }

    public override void Inject(IResolver resolver)
    {
        base.Inject(resolver);
        _resolver = resolver;
        _plotPointController = resolver.Resolve<IPlotPointController>();
        _plotPointDataProvider = resolver.Resolve<IPlotPointDataProvider>();
        _actionService = resolver.Resolve<IActionService>();
    }

    public override void Initialize(Action<IService>? callback = null)
    {
        // A second call without Cleanup in between would add these handlers again, and each event
        // would be told twice.
        _plotPointController.onSequenceQueued += Tell<PlotPointSequenceQueuedAction>;
        _plotPointController.onSequenceLoaded += Tell<PlotPointSequenceLoadedAction>;
        _plotPointController.onSequenceStarted += Tell<PlotPointSequenceStartedAction>;
        _plotPointController.onSequenceCompleted += Tell<PlotPointSequenceCompletedAction>;
        _plotPointController.onSequenceEnded += OnPlotPointSequenceEnded;
        _plotPointController.onFramePlayed += OnPlotPointFramePlayed;
        _actionService.Subscribe<SetPlotPointPlaybackAvailabilityAction>(OnSetPlotPointPlaybackAvailability, ListenerPriority.MEDIUM);
        _actionService.Subscribe<ClearContentAction>(OnClearContent, ListenerPriority.MEDIUM);
        callback?.Invoke(this);
    }

    public override void Cleanup()
    {
        // Removing works although each line makes a new delegate, since delegates with the same
        // target and method are equal. The loaded collection is not touched here;
        // CleanupPlotPoints does that.
        _plotPointController.onSequenceQueued -= Tell<PlotPointSequenceQueuedAction>;
        _plotPointController.onSequenceLoaded -= Tell<PlotPointSequenceLoadedAction>;
        _plotPointController.onSequenceStarted -= Tell<PlotPointSequenceStartedAction>;
        _plotPointController.onSequenceCompleted -= Tell<PlotPointSequenceCompletedAction>;
        _plotPointController.onSequenceEnded -= OnPlotPointSequenceEnded;
        _plotPointController.onFramePlayed -= OnPlotPointFramePlayed;
        _actionService.Unsubscribe<SetPlotPointPlaybackAvailabilityAction>(OnSetPlotPointPlaybackAvailability);
        _actionService.Unsubscribe<ClearContentAction>(OnClearContent);
        base.Cleanup();
    }

    /// <summary>Without a collection nothing can start by itself, but a nudge still finds its frames.</summary>
    public void LoadPlotPoints()
    {
        // Only the first collection counts, even if the provider holds several.
        if (_plotPointDataProvider.GetAllData<IPlotPointSequenceCollectionData>() is not [var collection, ..]) return;
        // Must come before OpenActivators is walked, since that reads the saved data which is set
        // here.
        LoadSequenceCollection(collection);
        foreach (IPlotPointActivatorData activator in OpenActivators(collection)) LoadActivationCondition(activator.plotPointActivationConditionId);
    }

    public void ActivatePlotPoint(IPlotPointActivationCondition condition)
    {
        if (activeSequenceCollectionData is not { } collection)
        {
            Debug.LogWarning("<b>[PLOT POINT]</b>: There is no activeSequenceCollectionData currently loaded.");
            return;
        }
        // First, since a sequence may end, and tell of it, as soon as it is queued.
        condition.Unsubscribe();
        UnbindObject(condition, condition.staticDataId);
        // One condition may open several sequences: if activators for S1 and S2 both name
        // condition C, both are queued, in the collection's order. The filter runs as the loop
        // goes, so a sequence that has ended and been recorded meanwhile is not queued again by a
        // later activator.
        foreach (IPlotPointActivatorData activator in OpenActivators(collection))
        {
            if (activator.plotPointActivationConditionId == condition.staticDataId)
                QueueSequence(_plotPointDataProvider.GetData<IPlotPointSequenceData>(activator.plotPointSequenceId), condition.WaitForClearMainScreenToActivate);
        }
    }

    public void CleanupPlotPoints(bool deleteSavedData)
    {
        // Done even without a collection, since records may have been added without one. The
        // collection object is still held below, so its activators can be walked after this.
        _plotPointDataProvider.Cleanup();
        if (activeSequenceCollectionData is not { } collection) return;
        // Walks all activators, not only the open ones: a sequence may have been completed by way
        // of one condition while another that leads to it is still bound.
        foreach (IPlotPointActivatorData activator in collection.activators) CleanupActivationCondition(activator.plotPointActivationConditionId);
        CleanupSequenceCollection(collection, deleteSavedData);
        // Sent only if a collection was loaded, so a repeated cleanup stays silent.
        _actionService.Dispatch<PlotPointsClearedAction>();
    }

    protected void QueueSequence(IPlotPointSequenceData? sequence, bool waitForClearMainScreen) =>
        _plotPointController.Play(sequence, waitForClearMainScreen);

    protected virtual IPlotPointSequenceCollectionSavedData GetSavedData(string collectionId) => new PlotPointSequenceCollectionSavedData(collectionId);

    /// <summary>Whether it is never to play again once it has ended.</summary>
    protected virtual bool ShouldRecord(IPlotPointSequenceData sequence) => true;

    protected virtual void CleanupSequenceCollection(IPlotPointSequenceCollectionData collection, bool deleteSavedData)
    {
        // The controller's Cleanup raises no ended event, so a sequence cut off here is not
        // recorded as completed.
        _plotPointController.Cleanup();
        UnbindObject(collection.savedData!, collection.id);
        collection.savedData = null;
        activeSequenceCollectionData = null;
    }

    /// <summary>
    /// Evaluated lazily against the saved data, which must be set for as long as the result is
    /// being walked.
    /// </summary>
    private static IEnumerable<IPlotPointActivatorData> OpenActivators(IPlotPointSequenceCollectionData collection) =>
        collection.activators.Where(activator => !collection.savedData!.completedSequenceIds.Contains(activator.plotPointSequenceId));

    private void LoadSequenceCollection(IPlotPointSequenceCollectionData collection)
    {
        activeSequenceCollectionData = collection;
        // Bound under the collection's id and then resolved by it, so the collection holds what
        // the container gives out for that id.
        BindObject(GetSavedData(collection.id), collection.id);
        collection.savedData = _resolver.Resolve<IPlotPointSequenceCollectionSavedData>(collection.id);
    }

    private void LoadActivationCondition(string id)
    {
        // Activators may share a condition; it is bound and subscribed for the first, and the
        // others find it here.
        if (_resolver.CanResolve<IPlotPointActivationCondition>(id)) return;
        // Without a record there is no condition, and the activator's sequence does not start
        // through it.
        if (_plotPointDataProvider.GetData<IPlotPointActivationConditionData>(id) is not { } record) return;
        BindObject(record.CreateCondition(), id);
        _resolver.Resolve<IPlotPointActivationCondition>(id).Subscribe();
    }

    private void CleanupActivationCondition(string id)
    {
        // A condition that has fired was already unbound by ActivatePlotPoint, and a shared one by
        // an earlier activator.
        if (!_resolver.CanResolve<IPlotPointActivationCondition>(id)) return;
        var condition = _resolver.Resolve<IPlotPointActivationCondition>(id);
        condition.Cleanup();
        UnbindObject(condition, id);
    }

    private void OnPlotPointSequenceEnded(IPlotPointSequenceData sequence)
    {
        // Ended covers sequences that were given up as well as completed ones, so both are
        // recorded. This comes before the message, so that its listeners find the record up to
        // date.
        if (ShouldRecord(sequence)) activeSequenceCollectionData?.savedData!.AddCompletedSequence(sequence.id);
        Tell<PlotPointSequenceEndedAction>(sequence);
    }

    private void OnPlotPointFramePlayed(IPlotPointFrameData frame, int index)
    {
        var played = _actionService.Get<PlotPointFramePlayedAction>();
        (played.index, played.plotPointFrameData) = (index, frame);
        _actionService.Dispatch(played);
    }

    private void OnSetPlotPointPlaybackAvailability(SetPlotPointPlaybackAvailabilityAction availability)
    {
        // Pausing does not stop a sequence that is playing; resuming may start the next one at
        // once.
        if (availability.canPlay) _plotPointController.Resume();
        else _plotPointController.Pause();
    }

    private void OnClearContent(ClearContentAction clear) => CleanupPlotPoints(deleteSavedData: false);

    /// <summary>
    /// Its signature fits the controller's sequence events, so Initialize can attach it directly,
    /// with the message type as the only difference.
    /// </summary>
    private void Tell<T>(IPlotPointSequenceData sequence) where T : PlotPointSequenceAction
    {
        T action = _actionService.Get<T>();
        action.sequenceData = sequence;
        _actionService.Dispatch(action);
    }
}

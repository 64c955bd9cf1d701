/*
 * Joins a milestone's fixed target to its saved progress and announces each change of it. It
 * doesn't judge its own completion: EventContent compares the progress with the target after each
 * gain.
 */
namespace Veltrane;

public class Milestone(MilestoneParameters parameters) : IMilestone
{
    private readonly IEventManager _eventManager = parameters.eventManager;

    public IMilestoneData milestoneData { get; } = parameters.milestoneData;

    public MilestoneSavedData milestoneSavedData { get; } = parameters.milestoneSavedData;

    public double targetProgression => milestoneData.targetAmount;

    /// <summary>
    /// Progress may pass the target, so 150 of 100 gives 1 and not 1.5.
    /// </summary>
    public float normalizedProgress => Math.Clamp((float)(milestoneSavedData.progress / targetProgression), 0, 1);

    /// <summary>
    /// Goes through Progress, so an activation is announced even when the initial progress is 0.
    /// </summary>
    public void Activate(double initialProgress) => Progress(initialProgress);

    public void Deactivate()
    {
    }

    public void Progress(double increment)
    {
        // The save is updated first, so that the event carries the new total next to the
        // increment.
        milestoneSavedData.Progress(increment);
        SendOnProgress(milestoneSavedData.progress, targetProgression, increment);
    }

    protected void SendOnProgress(double currentProgression, double targetProgress, double difference)
    {
        MilestoneProgressEvent progressed = _eventManager.GetEvent<MilestoneProgressEvent>();
        progressed.milestone = this;
        progressed.currentProgression = currentProgression;
        progressed.targetProgression = targetProgress;
        progressed.difference = difference;
        _eventManager.QueueEvent(progressed);
    }
}

namespace Veltrane;

public class Milestone(MilestoneParameters parameters) : IMilestone
{
    private readonly IEventManager _eventManager = parameters.eventManager;

    public virtual IMilestoneData milestoneData { get; } = parameters.milestoneData;

    public virtual MilestoneSavedData milestoneSavedData { get; } = parameters.milestoneSavedData;

    public virtual double targetProgression => milestoneData.targetAmount;

    public virtual float normalizedProgress => Math.Clamp((float)(milestoneSavedData.progress / targetProgression), 0, 1);

    public virtual void Activate(double initialProgress) => Progress(initialProgress);

    public virtual void Deactivate()
    {
    }

    public virtual void Progress(double increment)
    {
        milestoneSavedData.Progress(increment);
        SendOnProgress(milestoneSavedData.progress, targetProgression, increment);
    }

    protected virtual void SendOnProgress(double currentProgression, double targetProgress, double difference)
    {
        MilestoneProgressEvent progressed = _eventManager.GetEvent<MilestoneProgressEvent>();
        progressed.milestone = this;
        progressed.currentProgression = currentProgression;
        progressed.targetProgression = targetProgress;
        progressed.difference = difference;
        _eventManager.QueueEvent(progressed);
    }
}

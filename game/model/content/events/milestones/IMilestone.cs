namespace Veltrane;

/// <summary>An amount to earn in an event.</summary>
public interface IMilestone
{
    IMilestoneData milestoneData { get; }

    MilestoneSavedData milestoneSavedData { get; }

    double targetProgression { get; }

    /// <summary>From 0 to 1.</summary>
    float normalizedProgress { get; }

    void Activate(double initialProgress);

    void Deactivate();

    void Progress(double increment);
}

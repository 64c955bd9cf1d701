namespace Veltrane;

/// <summary>One objective of the current stage. It counts into its slot's saved record and keeps no progress of its own.</summary>
public interface IGoal
{
    IGoalData goalData { get; }

    /// <summary>The record of the goal's slot, which all goals of the slot share.</summary>
    GoalSequenceSavedData goalSequenceSavedData { get; }
    double targetProgression { get; }

    /// <summary>From 0 to 1.</summary>
    float normalizedProgress { get; }
    bool canClaim { get; }
    void Claim();
    void Activate();
    void Deactivate();
}

namespace Veltrane;

/// <summary>One objective of the current stage. It counts into its slot's saved record and keeps no progress of its own.</summary>
public interface IGoal
{
    IGoalData goalData { get; }

    /// <summary>Title and wording. A few types have none and throw.</summary>
    GoalExtendedData goalExtendedData { get; }

    /// <summary>The record of the goal's slot, which all goals of the slot share.</summary>
    GoalSequenceSavedData goalSequenceSavedData { get; }
    double targetProgression { get; }

    /// <summary>From 0 to 1; not a number while there is neither progress nor a target.</summary>
    float normalizedProgress { get; }
    bool canClaim { get; }

    /// <summary>The last step of <see cref="ClaimGoalAction"/>, which pays the reward and moves the slot on.</summary>
    void Claim();

    /// <summary>Tells the progress so far and begins to count.</summary>
    void Activate();

    /// <summary>Stops counting. The slot's record keeps the progress.</summary>
    void Deactivate();
}

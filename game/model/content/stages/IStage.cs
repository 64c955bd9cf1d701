namespace Veltrane;

/// <summary>The running stage: its businesses, its goal slots and its card shelves.</summary>
public interface IStage : IModifiable
{
    IGenerator[] generators { get; }

    /// <summary>One entry for each goal slot; null where the slot has run out of goals.</summary>
    IGoal?[] activeGoals { get; }

    ITimedCurrencySet[] timedCurrencySets { get; }

    IStageData stageData { get; }

    StageSavedData stageSavedData { get; }

    StageVisualData? VisualData { get; }

    /// <summary>Whether enough goals are claimed.</summary>
    bool CanAscend();

    void Begin();

    /// <summary>It can't begin again: the next load builds a new stage.</summary>
    void End();

    /// <summary>Pays the goal's reward and puts the slot's next goal on offer. Nothing happens when the goal can't be claimed.</summary>
    void ClaimGoal(IGoal goal);

    /// <summary>Claims all that can be claimed, also those that a claim makes ready.</summary>
    void ClaimReadyGoals();

    /// <summary>The business with that id; a miss is reported unless <paramref name="suppressNotFound"/> is set, and gives null.</summary>
    IGenerator? GetGenerator(string id, bool suppressNotFound = false);

    /// <summary>What the player gained of the currency while this stage ran.</summary>
    double GetCurrencyEarned(string currencyId);

    /// <summary>The goal with that id, if a slot offers it now; a miss is reported and gives null.</summary>
    IGoal? GetGoal(string id);
}

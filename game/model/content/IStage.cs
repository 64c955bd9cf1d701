namespace Veltrane;

/// <summary>The running stage: its businesses and its goal slots.</summary>
public interface IStage : IModifiable
{
    IGenerator[] generators { get; }

    /// <summary>One entry for each goal slot; null where the slot has run out of goals.</summary>
    IGoal?[] activeGoals { get; }
    IStageData stageData { get; }
    StageSavedData stageSavedData { get; }
    bool CanAscend();
    void Begin();
    void End();
    void ClaimGoal(IGoal goal);

    /// <summary>What the player gained of the currency while this stage ran.</summary>
    double GetCurrencyEarned(string currencyId);

    /// <summary>The business with that id; a miss is reported unless <paramref name="suppressNotFound"/> is set, and gives null.</summary>
    IGenerator? GetGenerator(string id, bool suppressNotFound = false);
}

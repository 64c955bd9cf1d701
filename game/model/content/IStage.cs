namespace Veltrane;

/// <summary>The running stage: its businesses and its goal slots.</summary>
public interface IStage
{
    /// <summary>One entry for each goal slot; null where the slot has run out of goals.</summary>
    IGoal?[] activeGoals { get; }
    IStageData stageData { get; }
    bool CanAscend();
    void Begin();
    void End();
    void ClaimGoal(IGoal goal);
}

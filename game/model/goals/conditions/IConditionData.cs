namespace Veltrane;

public interface IConditionData
{
    /// <summary>The condition holds only on its own stage.</summary>
    bool LockToStage { get; }

    int StageIndex { get; }

    ICondition CreateCondition();
}

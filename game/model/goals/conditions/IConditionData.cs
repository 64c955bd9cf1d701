namespace Veltrane;

public interface IConditionData : IStaticData
{
    /// <summary>The condition holds only on its own stage.</summary>
    bool LockToStage { get; }

    /// <summary>The place of the condition's stage in its content.</summary>
    int StageIndex { get; }

    ICondition CreateCondition();
}

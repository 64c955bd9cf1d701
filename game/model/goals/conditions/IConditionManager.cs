namespace Veltrane;

/// <summary>What the player must have reached for each feature, by the condition's id.</summary>
public interface IConditionManager
{
    void RegisterConditions(ICondition[] conditions);

    /// <summary>Replaces a condition of the same id.</summary>
    void RegisterCondition(ICondition condition);

    /// <summary>Without an id a condition that is always met. An unknown id is reported and gives null.</summary>
    ICondition? GetCondition(string? conditionId);
}

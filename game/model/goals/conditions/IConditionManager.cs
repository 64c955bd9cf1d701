namespace Veltrane;

public interface IConditionManager
{
    void RegisterConditions(ICondition[] conditions);

    void RegisterCondition(ICondition condition);

    /// <summary>An empty id counts as met. Null, after a report, for an id that isn't registered.</summary>
    ICondition? GetCondition(string? conditionId);
}

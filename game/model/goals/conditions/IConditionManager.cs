namespace Veltrane;

public interface IConditionManager
{
    void RegisterConditions(ICondition[] conditions);

    void RegisterCondition(ICondition condition);

    ICondition GetCondition(string conditionId);
}

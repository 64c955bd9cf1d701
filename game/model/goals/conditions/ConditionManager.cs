/*
 * Keeps the registered conditions by id and answers lookups for them. A missing id yields a shared
 * condition that is already met, whereas an unknown id is sent to the event manager as an
 * exception and yields null, so callers must handle both.
 */
namespace Veltrane;

public class ConditionManager(IEventManager eventManager) : IConditionManager, IService
{
    // Replacing an entry keeps its place, which plain dictionaries don't promise.
    private readonly OrderedDictionary<string, ICondition> _conditions = [];
    /// <summary>
    /// Has no ConditionData and stands outside the dictionary, so Cleanup doesn't reach it.
    /// </summary>
    private readonly Condition _defaultCondition = new(new ConditionSavedData { met = true });

    public void Load(Action<IService>? callback = null) => callback?.Invoke(this);

    /// <summary>The conditions stop listening, and can still be asked for.</summary>
    public void Cleanup()
    {
        foreach (ICondition condition in _conditions.Values) condition.Cleanup();
    }

    public void RegisterConditions(ICondition[] conditions) => Array.ForEach(conditions, RegisterCondition);

    /// <summary>
    /// The indexer overwrites an entry with the same id, where Add would throw. The id is read from
    /// ConditionData, so a condition without data can't be registered.
    /// </summary>
    public void RegisterCondition(ICondition condition) => _conditions[condition.ConditionData.id] = condition;

    public ICondition? GetCondition(string? conditionId)
    {
        if (string.IsNullOrEmpty(conditionId))
        {
            Debug.LogWarning("The given condition is null. Auto-setting to true");
            return _defaultCondition;
        }
        if (_conditions.TryGetValue(conditionId, out ICondition? condition)) return condition;
        SendNotFoundException(conditionId);
        return null;
    }

    protected void SendNotFoundException(string id) =>
        eventManager.SendException(this, new Exception($"Condition Condition id: {id} not found"));
}

namespace Veltrane;

public class ConditionManager(IEventManager eventManager) : IConditionManager, IService
{
    private readonly Dictionary<string, ICondition> _conditions = [];
    private readonly AlwaysMet _defaultCondition = new();

    public virtual void Load(Action<IService>? callback = null) => callback?.Invoke(this);

    public virtual void Cleanup()
    {
        foreach (ICondition condition in _conditions.Values)
            condition.Cleanup();
    }

    public virtual void RegisterConditions(ICondition[] conditions) => Array.ForEach(conditions, RegisterCondition);

    public virtual void RegisterCondition(ICondition condition) => _conditions[((IStaticData)condition.ConditionData).id] = condition;

    public virtual ICondition? GetCondition(string? conditionId)
    {
        if (string.IsNullOrEmpty(conditionId))
        {
            Debug.LogWarning("The given condition is null. Auto-setting to true");
            return _defaultCondition;
        }

        if (_conditions.TryGetValue(conditionId, out ICondition? condition))
            return condition;
        eventManager.SendException(this, new Exception($"Condition Condition id: {conditionId} not found"));
        return null;
    }

    /// <summary>Stands where a feature asks for no condition.</summary>
    private sealed class AlwaysMet : ICondition
    {
        public ConditionSavedData SavedData { get; } = new() { met = true };

        public IConditionData ConditionData => null!;

        public bool ConditionMet => true;

        public void Load(DependencyContainer dependencyContainer)
        {
        }

        public void Cleanup()
        {
        }

        public void CheckConditions()
        {
        }

        public string ReadableCondition() => "";
    }
}

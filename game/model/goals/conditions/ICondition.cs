namespace Veltrane;

/// <summary>Something the player must have reached before a feature opens.</summary>
public interface ICondition
{
    ConditionSavedData SavedData { get; }

    IConditionData ConditionData { get; }

    bool ConditionMet { get; }

    /// <summary>Takes its services, listens, and may find itself met at once.</summary>
    void Load(DependencyContainer dependencyContainer);

    void Cleanup();

    /// <summary>Evaluates now; may be called at any time.</summary>
    void CheckConditions();

    /// <summary>A short text that says what unlocks it.</summary>
    string ReadableCondition();
}

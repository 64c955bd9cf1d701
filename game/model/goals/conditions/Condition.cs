using Core;

namespace Veltrane;

/// <summary>
/// The base of all conditions: it follows the stages until it is met. Whether it was met is all that the save keeps.
/// </summary>
public class Condition : ICondition
{
    protected IActionManager? _actionManager;
    private readonly Subscriptions _subscriptions = new();

    public Condition(IConditionData conditionData, ConditionSavedData savedData) : this(savedData) => ConditionData = conditionData;

    /// <summary>A condition that nobody wrote, for features that ask for none.</summary>
    public Condition(ConditionSavedData savedData) => SavedData = savedData;

    public ConditionSavedData SavedData { get; }

    public IConditionData ConditionData { get; } = null!;

    public bool ConditionMet => SavedData.met;

    /// <summary>Null until a stage is known, and again after <see cref="Cleanup"/>.</summary>
    protected IStage? CurrentStage { get; set; }

    public override string ToString() => ConditionData?.id ?? "";

    public virtual void Load(DependencyContainer dependencyContainer)
    {
        _actionManager = dependencyContainer.Resolve<IActionManager>();
        CurrentStage = PexilLoader.Instance.CurrentStage;
        Listen<LoadStageAction>(OnLoadStageAction);
    }

    public void Cleanup()
    {
        CurrentStage = null;
        _subscriptions.Clear();
    }

    public virtual void CheckConditions()
    {
    }

    public virtual string ReadableCondition()
    {
        Debug.LogException(new InvalidOperationException("Condition must implement own readable condition"));
        return "";
    }

    /// <summary>Hears all events of the type until the condition is met or cleaned up.</summary>
    protected void Listen<T>(EventHandler<T> listener) where T : IEvent =>
        _subscriptions.Add(_actionManager!, listener);

    protected void OnLoadStageAction(LoadStageAction action)
    {
        CurrentStage = action.stage;
        CheckConditions();
    }

    /// <summary>Tells it, also when it was met before, and stops listening. The current stage is gone afterwards.</summary>
    protected void SetConditionMet()
    {
        SavedData.met = true;
        ConditionMetEvent met = _actionManager!.GetEvent<ConditionMetEvent>();
        met.condition = this;
        _actionManager.QueueEvent(met, this);
        Cleanup();
    }
}

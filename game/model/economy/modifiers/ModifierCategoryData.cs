namespace Veltrane;

/// <summary>
/// Which number a modifier changes, and how. The concrete class is the number: modifiers of one class are looked up
/// and applied together.
/// </summary>
public abstract class ModifierCategoryData : VisualEntityData<ModifierCategoryVisualData>, IModifierCategoryData, IStaticData
{
    private string _id = Chance.NewId().ToString();
    private string _operation = null!;
    private int _priority;

    protected ModifierCategoryData()
    {
    }

    protected ModifierCategoryData(string id, int priority, string operation)
    {
        _id = id;
        _priority = priority;
        _operation = operation;
    }

    public string id => _id;

    public string operation => _operation;

    public int priority => _priority;

    public bool isContentSpecific => false;

    public virtual void Apply(double modifierAmount, ref double modifiedValue) => modifiedValue = _operation switch
    {
        ModifierOperator.PLUS => modifiedValue + modifierAmount,
        ModifierOperator.MULTIPLY => modifiedValue * modifierAmount,
        _ => throw new DataNotFoundException(
            $"Invalid symbol [{_operation}] found for the ModifierCategoryData {_id}."),
    };

    public override int GetHashCode() => _id.GetHashCode();
}

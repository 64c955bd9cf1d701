/*
 * Turns a designer's goal into registered data. Load finds the crate by its slot, puts it on Data
 * and gives Data to the static data manager; the generic subclass supplies Data.
 */
namespace Veltrane;

public interface IGoalDataAsset : IGuidReferenceableAsset<IGoalData>;

/// <summary>A goal as the designers write it, with the crate that stands for its reward.</summary>
public abstract class GoalDataAsset : IGoalDataAsset
{
    [VisualDataSlot(VisualDataSlotType.Cooler)]
    private int visualDataSlot;

    public int VisualDataSlot => visualDataSlot;

    public abstract string id { get; }

    public abstract IGoalData Data { get; }

    public void Load(IStaticDataManager staticDataManager)
    {
        // Reads the current looks, so the visual database must be set before goals load. An
        // unknown slot is logged and gives the last crate, or null if there is none.
        Data.SetCoolerVisualData(VisualDataManager.Instance.GetCoolerVisualData(visualDataSlot));
        staticDataManager.AddData(Data);
    }
}

public abstract class GoalDataAsset<TData> : GoalDataAsset where TData : class, IGoalData, new()
{
    [Inline]
    protected TData _data = new();

    public override string id => _data.id;

    public override IGoalData Data => _data;
}

namespace Veltrane;

/// <summary>What the designers say about every condition. Each type makes its own.</summary>
public class ConditionData : IConditionData
{
    private string _id = "";

    /// <summary>The main game and each event find out for themselves.</summary>
    private bool _isContentSpecific;
    private bool lockToStage;
    private int stageIndex;

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;

    public bool LockToStage => lockToStage;

    public int StageIndex
    {
        get => stageIndex;
        set => stageIndex = value;
    }

    /// <summary>Made when it is missing. Belongs to the content that is being played, or to all.</summary>
    protected ConditionSavedData ConditionSaveData
    {
        get
        {
            PlayerSaveState state = PlayerSaveState.Instance;
            return (isContentSpecific ? state.CurrentSave.ConditionsLookup : state.Root.SharedSave.ConditionsLookup).DefaultGet(id);
        }
    }

    /// <summary>Without a type of its own a condition is never met.</summary>
    public virtual ICondition CreateCondition() => new Condition(this, ConditionSaveData);
}

public abstract class ConditionDataAsset<TData> : StaticDataAsset<TData, IConditionData>, IConditionDataAsset
    where TData : ConditionData, new();

public interface IConditionDataAsset : IGuidReferenceableAsset<IConditionData>;

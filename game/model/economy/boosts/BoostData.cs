/*
 * Describes a boost and builds the running one from that description. CreateBoost finds the saved
 * record by id through LoadSave and passes it on together with this data. A subclass can override
 * CreateBoost to build another kind of boost and still use LoadSave.
 */
namespace Veltrane;

[Serializable]
public class BoostData : IBoostData, IModifierDataCollection, IStaticData
{
    private string _id = null!;
    private ModifierData[] _modifierDatas = [];
    private bool _isContentSpecific;
    private BoostExtendedData _boostExtendedData = new();

    public BoostData()
    {
    }

    public BoostData(string id, ModifierData[] modifierDatas, bool isContentSpecific)
    {
        _id = id;
        _modifierDatas = modifierDatas;
        _isContentSpecific = isContentSpecific;
    }

    /// <summary>
    /// The copy shares the modifier array with the other one, but gets extended data of its own.
    /// </summary>
    public BoostData(BoostData other) : this(other._id, other._modifierDatas, other._isContentSpecific)
    {
    }

    public string id => _id;
    public IModifierData[] modifierDatas => _modifierDatas;
    public bool isContentSpecific => _isContentSpecific;
    public virtual BoostExtendedData boostExtendedData => _boostExtendedData;

    /// <summary>
    /// The save is looked up at the call, so the boost stays tied to the record that was current
    /// then.
    /// </summary>
    public virtual IBoost CreateBoost(IModifierManager modifierManager, IActionManager actionManager) =>
        new Boost(this, LoadSave(), modifierManager, actionManager);

    /// <summary>Plain boosts keep their record in the table of the timed ones.</summary>
    protected TimedBoostSavedData LoadSave() => PlayerSaveState.Instance.CurrentSave.TimedBoostLookup.DefaultGet(_id);
}

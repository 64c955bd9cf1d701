/*
 * Holds the identity of a collector record: an id that is passed in or newly generated. Subclasses
 * supply the ids of the definition and balance records.
 */
namespace Veltrane;

public abstract class BaseCollectorEntityData : VisualEntityData<ICollectorVisualData>, IBaseCollectorEntityData
{
    private string _id = Chance.NewId().ToString();
    private bool _isContentSpecific = true;

    protected BaseCollectorEntityData()
    {
    }

    protected BaseCollectorEntityData(string id) => _id = id;

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;

    public abstract string baseCollectorDataId { get; }

    public abstract string balanceDataId { get; }
}

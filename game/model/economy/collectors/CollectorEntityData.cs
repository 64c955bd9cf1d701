/*
 * Links a collector to its definition and its balance numbers by id. The general ids of the base
 * class are answered from the same two fields, so both views agree.
 */
namespace Veltrane;

/// <summary>One collector of a content: which definition and which numbers it has.</summary>
public class CollectorEntityData : BaseCollectorEntityData, ICollectorEntityData
{
    [GuidReference(typeof(ICollectorData))]
    private string _collectorDataId = null!;
    [GuidReference(typeof(ICollectorBalanceData))]
    private string _collectorBalanceId = null!;
    private bool _autoBuyWhenAvailable;

    /// <summary>
    /// Leaves both reference ids null until they are filled from outside, while the base class
    /// still generates an id.
    /// </summary>
    public CollectorEntityData()
    {
    }

    public CollectorEntityData(string id, string collectorDataId, string collectorBalanceId, bool autoBuyWhenAvailable)
        : base(id)
    {
        _collectorDataId = collectorDataId;
        _collectorBalanceId = collectorBalanceId;
        _autoBuyWhenAvailable = autoBuyWhenAvailable;
    }

    public string collectorDataId => _collectorDataId;

    public override string baseCollectorDataId => _collectorDataId;

    public override string balanceDataId => _collectorBalanceId;

    public bool autoBuyWhenAvailable => _autoBuyWhenAvailable;
}

/*
 * Holds the fixed values of a milestone: its id, the currency it counts and the amount to reach.
 * The constructor without parameters leaves both ids null despite their types, so they must be
 * filled in before use.
 */
namespace Veltrane;

public class MilestoneData : IMilestoneData
{
    private string _id = null!;
    [GuidReference(typeof(ICurrencyData))]
    private string _currencyId = null!;
    private double _targetAmount;

    public MilestoneData()
    {
    }

    public MilestoneData(string id, string currencyId, double targetAmount)
    {
        _id = id;
        _currencyId = currencyId;
        _targetAmount = targetAmount;
    }

    public string id => _id;

    public bool isContentSpecific => true;

    public string currencyId => _currencyId;

    public double targetAmount => _targetAmount;
}

public class MilestoneExtendedData;

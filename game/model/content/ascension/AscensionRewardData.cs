namespace Veltrane;

/// <summary>What ending a stage pays, in groups that ask for more and more ascension power.</summary>
public class AscensionRewardData : IStaticData
{
    private string _id = null!;

    /// <summary>For the designers' overview only.</summary>
    [GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    private string[] _availableCurrencyIds = [];

    private AscensionRewardGroup[] _ascensionRewardGroups = [];

    public AscensionRewardData()
    {
    }

    public AscensionRewardData(string id, AscensionRewardGroup[] ascensionRewardGroups)
    {
        _id = id;
        _ascensionRewardGroups = ascensionRewardGroups;
    }

    /// <summary>The same groups under an id of its own.</summary>
    public AscensionRewardData(AscensionRewardData other)
        : this(Chance.NewId().ToString(), other._ascensionRewardGroups)
    {
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public string[] availableCurrencyIds => _availableCurrencyIds;

    public AscensionRewardGroup[] ascensionRewardGroups => _ascensionRewardGroups;
}

public class AscensionRewardExtendedData;

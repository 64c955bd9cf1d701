/*
 * Holds the bank's claim limit and its filling profiles, listed in claim order.
 */
using System.Diagnostics.CodeAnalysis;

namespace Veltrane;

public class BankConfigurationData : IBankConfigurationData
{
    public List<BankProfileData> profiles = [];

    private string _id = "<content>_BankConfigurationData";
    private bool _isContentSpecific;
    private int _maxPurchaseCount;

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;

    public int maxPurchaseCount => _maxPurchaseCount;

    /// <summary>
    /// An index below zero or past the end gives false and null: with 3 profiles, index 3 fails.
    /// </summary>
    public bool TryGetProfile(int index, [NotNullWhen(true)] out BankProfileData? profile) => (profile = profiles.ElementAtOrDefault(index)) is not null;
}

public class BankConfigurationAsset : StaticDataAsset<BankConfigurationData, IBankConfigurationData>;

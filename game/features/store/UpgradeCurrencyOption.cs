using UI;
using Veltrane;

namespace Services.StoreService;

/// <summary>A pack of the currency that upgrades cost.</summary>
public struct UpgradeCurrencyOption
{
    /// <summary>Which of the currency's purchase tiers names and pictures it.</summary>
    public int PurchaseTier;

    public int Amount;
    public float Cost;

    /// <summary>Must be the hard currency: that is what the price is shown in and checked against.</summary>
    [GuidReference(typeof(ICurrencyData))]
    public string PurchaseCurrency;

    [GuidReference(typeof(ICurrencyData))]
    public string RewardCurrency;

    public ParticleCount ParticleCount;
}

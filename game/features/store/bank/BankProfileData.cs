using System.Text.Json.Serialization;

namespace Veltrane;

/// <summary>One filling of the bank: from its starting amount along a power curve, through the target and on without a limit.</summary>
public class BankProfileData
{
    public double startingAmount = 1000;
    public float rewardPower = 0.25f;
    public float rewardMultiplier = 1;

    /// <summary>What has been spent when the bank holds its target.</summary>
    public double estimatedSpendAmount = 900;

    /// <summary>The target.</summary>
    public double targetSpendAmount = 1750;

    [GuidReference(typeof(IStoreOfferData))]
    public string storeOfferId = null!;

    /// <summary>What analytics call the offer, if not by its id.</summary>
    public string purchaseAnalyticOverrideId = "";

    /// <summary>Known once the profile is the current one.</summary>
    [JsonIgnore]
    public IStoreOfferData? Offer;

    /// <summary>What spending so much has added to the starting amount.</summary>
    public double FilledBy(double spent) => estimatedSpendAmount > 0
        ? (targetSpendAmount - startingAmount) * Math.Pow(1 / estimatedSpendAmount, rewardPower) * Math.Pow(spent, rewardPower) * rewardMultiplier
        : throw new InvalidDataException("Bank profile estimated spend amount is an invalid number");
}

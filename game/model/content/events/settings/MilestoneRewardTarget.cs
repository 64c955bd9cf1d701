/*
 * Couples a milestone with the currency and amount it earns, and holds beside them a list of live
 * currencies with amounts. SetMilestoneReward overwrites the first three together with server
 * values but leaves the list alone, which only AddCurrencyReward fills and Clear empties. The list
 * is marked JsonIgnore, so JSON serialization skips it.
 */
using System.Text.Json.Serialization;

namespace Veltrane;

/// <summary>What completing a milestone earns.</summary>
public class MilestoneRewardTarget
{
    [GuidReference(typeof(IMilestoneData))]
    private string _milestoneId = null!;
    [GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    private string _currencyId = null!;
    private double _amount;
    [JsonIgnore]
    private List<MilestoneCurrencyRewardPair> _rewardCurrencies = [];

    private MilestoneRewardTarget()
    {
    }

    public MilestoneRewardTarget(string milestoneId, string currencyId, double currencyAmount)
    {
        _milestoneId = milestoneId;
        _currencyId = currencyId;
        _amount = currencyAmount;
    }

    public string milestoneId => _milestoneId;

    public string currencyid => _currencyId;

    public double amount => _amount;

    /// <summary>Filled in the content where the rewards are claimed.</summary>
    public List<MilestoneCurrencyRewardPair> rewardCurrencies => _rewardCurrencies;

    /// <summary>
    /// Puts a new list in place instead of emptying the old one, so a caller that still holds the
    /// earlier list keeps its entries.
    /// </summary>
    public void Clear() => _rewardCurrencies = [];

    /// <summary>Takes over what the server pays.</summary>
    public void SetMilestoneReward(MilestoneReward milestoneReward)
    {
        // The id is replaced too, not compared, so the caller has to match reward and target
        // beforehand.
        _milestoneId = milestoneReward.milestoneId;
        _currencyId = milestoneReward.currencyId;
        _amount = milestoneReward.amount;
    }

    public void AddCurrencyReward(ICurrency? currency, double currencyAmount) =>
        _rewardCurrencies.Add(new MilestoneCurrencyRewardPair(currency, currencyAmount));
}

/// <param name="currency">Null when the content has no such currency.</param>
public readonly record struct MilestoneCurrencyRewardPair(ICurrency? currency, double amount);

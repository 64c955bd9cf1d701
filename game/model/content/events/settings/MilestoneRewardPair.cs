namespace Veltrane;

/// <summary>A milestone that earns a reward in place of an amount. No event has one.</summary>
public class MilestoneRewardPair
{
    [GuidReference(typeof(IMilestoneData))]
    private string _milestoneId = null!;
    [GuidReference(typeof(IRewardData))]
    private string _rewardId = null!;

    public string milestoneId => _milestoneId;

    public string rewardId => _rewardId;

    public List<MilestoneCurrencyRewardPair> rewardCurrencies { get; private set; } = [];

    public void Clear() => rewardCurrencies = [];

    public void AddCurrencyReward(ICurrency? currency, double currencyAmount) =>
        rewardCurrencies.Add(new MilestoneCurrencyRewardPair(currency, currencyAmount));
}

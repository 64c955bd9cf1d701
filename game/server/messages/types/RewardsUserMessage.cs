using Veltrane;

namespace Server;

public class CurrencyUpdateAmount
{
    public string currencyId = "";
    public double currencyAmount;
}

/// <summary>A message that brings rewards. It waits until the loaded content has all of their currencies.</summary>
public abstract class RewardsUserMessage : UserMessageType
{
    public CurrencyUpdateAmount[]? rewards;

    protected CurrencyUpdateAmount[] Rewards => rewards ?? [];

    protected CurrencyUpdateAmount? FirstUnknownReward(ICurrencyManager currencies) =>
        Array.Find(Rewards, reward => !currencies.CurrencyExists(reward.currencyId));
}

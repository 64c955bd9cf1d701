namespace Veltrane;

/// <summary>What an event's own currency is worth when the event is over.</summary>
public class EventCurrencyRewardPair
{
    [GuidReference(typeof(ICurrencyData))]
    public string eventCurrencyId = null!;

    [GuidReference(typeof(ICurrencyData))]
    public string rewardCurrencyId = null!;

    /// <summary>Reward units for each event unit.</summary>
    public float exchangeRate;
    public double maxRewardAmount;
}

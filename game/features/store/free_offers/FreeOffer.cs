namespace Core;

/// <summary>Hard currency for something done outside the game.</summary>
public class FreeOffer
{
    public string Id = null!;

    /// <summary>It must be completed before all offers count as completed.</summary>
    public bool CountTowardsAllOffersComplete;

    [Veltrane.GuidReference(typeof(Veltrane.ICurrencyData))]
    public string Currency = null!;
    public int Amount;

    /// <summary>Otherwise the reward comes from the game server later.</summary>
    public bool RewardImmediately;
}

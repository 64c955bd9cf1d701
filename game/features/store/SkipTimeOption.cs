using UI;
using Veltrane;

namespace Services.StoreService;

/// <summary>A stretch of time that the store sells.</summary>
public struct SkipTimeOption
{
    /// <summary>Its title, and the end of the source under which it is booked.</summary>
    [Phrase]
    public string OfferId;

    /// <summary>Which of the store screen's icons it has.</summary>
    public int PurchaseTier;

    /// <summary>In seconds.</summary>
    public double TimeAmount;

    /// <summary>In hard currency, for a player who holds no such time skip.</summary>
    public double Cost;

    public ParticleCount ParticleCount;
}

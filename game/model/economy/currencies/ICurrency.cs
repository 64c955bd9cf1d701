using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>
/// Anything the player holds an amount of. Every change goes out on the bus with the source that caused it.
/// </summary>
public interface ICurrency : IExchangeable, IUnlockable, IVisualEntity<ICurrencyVisualData>
{
    ICurrencyData currencyData { get; }

    CurrencySavedData currencySavedData { get; }

    ITagData[]? tagDatas { get; }

    IRarityData rarityData { get; }

    /// <summary>Whether a tag of the currency, or its rarity, has that id.</summary>
    bool ContainsTagOrRarity(string tagId);

    double Get();

    /// <param name="location">Where on the screen the gain comes from.</param>
    /// <param name="holdSpray">Keeps the events back until the currency's FireHeldEvents.</param>
    void Add(
        double amount, string source, Vector2 location, SprayVisuals sprayVisuals, ParticleCount particleCount,
        bool holdSpray = false);

    /// <summary>Refuses, with an exception event, to take more than there is.</summary>
    void Remove(double amount, string source);

    void Set(double amount, string source);

    void Unlock();
}

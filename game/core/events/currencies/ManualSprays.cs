using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>Shows an amount that was added as <see cref="SprayVisuals.ManuallyCalled"/>. Amount and source must be the ones it was added with.</summary>
public static class ManualSprays
{
    /// <summary>Lets it fly into the header from a place in the world.</summary>
    public static void Spray(
        this IEventManager bus, ICurrency currency, double amount, string source, Vector2 from, ParticleCount particleCount = ParticleCount.Default)
    {
        CurrencyManuallySprayedEvent sprayed = Announce(bus, currency, amount, source);
        sprayed.location = from;
        sprayed.particleCount = particleCount;
        bus.QueueEvent(sprayed);
    }

    /// <summary>Lets the header count it at once, with nothing flying.</summary>
    public static void SkipSpray(this IEventManager bus, ICurrency currency, double amount, string source)
    {
        CurrencyManuallySprayedEvent sprayed = Announce(bus, currency, amount, source);
        sprayed.hidden = true;
        bus.QueueEvent(sprayed);
    }

    private static CurrencyManuallySprayedEvent Announce(IEventManager bus, ICurrency currency, double amount, string source)
    {
        var sprayed = bus.GetEvent<CurrencyManuallySprayedEvent>();
        sprayed.currency = currency;
        sprayed.difference = amount;
        sprayed.source = source;
        return sprayed;
    }
}

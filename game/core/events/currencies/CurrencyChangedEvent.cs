/*
 * Reports a change of a currency's balance, with what the display needs to show it: the cause, a
 * screen position and the choice of spray.
 */
using System.Numerics;
using UI;

namespace Veltrane;

public class CurrencyChangedEvent : CurrencyEvent
{
    public override Type[] dispatchAs => DispatchAs<CurrencyChangedEvent>.Own;

    public double oldValue { get; set; }

    public double newValue { get; set; }

    /// <summary>
    /// Stored as given, not worked out from the old and new values, so the publisher must set all
    /// three.
    /// </summary>
    public double difference { get; set; }

    /// <summary>What caused the change, such as "buy_generator".</summary>
    public string source { get; set; } = "";

    /// <summary>Where on the screen the coins fly from.</summary>
    public Vector2 location { get; set; }

    public ParticleCount particleCount { get; set; }

    public SprayVisuals sprayVisuals { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        oldValue = 0;
        newValue = 0;
        difference = 0;
        source = "";
        location = default;
        particleCount = ParticleCount.Default;
        // Set by name so that a reused event starts with the spray enabled, whatever its last
        // publisher chose.
        sprayVisuals = SprayVisuals.Enabled;
    }
}

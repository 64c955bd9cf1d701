using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>A screen plays the coin spray of a change that was announced without one.</summary>
public class CurrencyManuallySprayedEvent : CurrencyEvent
{
    public override Type[] dispatchAs => DispatchAs<CurrencyManuallySprayedEvent>.Own;

    public string source { get; set; } = "";

    public double difference { get; set; }

    public Vector2 location { get; set; }

    public ParticleCount particleCount { get; set; }

    public bool hidden { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        source = "";
        difference = 0;
        location = default;
        particleCount = ParticleCount.Default;
        hidden = false;
    }
}

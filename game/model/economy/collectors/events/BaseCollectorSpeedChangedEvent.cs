namespace Veltrane;

/// <summary>Speeds are the durations of a cycle in milliseconds.</summary>
public abstract class BaseCollectorSpeedChangedEvent : BaseCollectorEvent
{
    public double previousSpeed { get; set; }

    public double currentSpeed { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        previousSpeed = 0;
        currentSpeed = 0;
    }
}

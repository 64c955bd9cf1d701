namespace Veltrane;

public class StageBeganEvent : StageEvent
{
    public override Type[] dispatchAs => DispatchAs<StageBeganEvent>.Own;

    /// <summary>Whether the stage began for the first time.</summary>
    public bool wasNew { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        wasNew = false;
    }
}

namespace Veltrane;

/// <summary>An error that the model met and reported instead of throwing it at its caller.</summary>
public abstract class ErrorEvent : PooledEvent
{
    /// <summary>Who detected the error.</summary>
    public object? caller { get; set; }

    public virtual string? message { get; set; }

    public virtual bool restart => false;

    public override void OnReturnToPool()
    {
        caller = null;
        message = null;
    }
}

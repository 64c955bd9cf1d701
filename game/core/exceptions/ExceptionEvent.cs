namespace Veltrane;

/// <summary>The model's error channel: setting the exception reports it, dispatching the event tells the listeners.</summary>
public class ExceptionEvent : ErrorEvent
{
    private static readonly Type[] _typesToDispatchAs = [typeof(ExceptionEvent), typeof(ErrorEvent)];
    private Exception? _exception;

    public override Type[] dispatchAs => _typesToDispatchAs;

    public override string? message => _exception?.Message;

    public Exception? exception
    {
        get => _exception;
        set
        {
            _exception = value;
            if (value is not null) Debug.LogException(value);
        }
    }

    public override bool restart => true;

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        _exception = null;
    }
}

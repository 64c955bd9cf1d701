using Veltrane;

namespace Core;

/// <summary>The player is back after a long absence.</summary>
public class NewSessionEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<NewSessionEvent>.Own;
}

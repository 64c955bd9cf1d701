namespace Veltrane;

/// <summary>A link from outside asks for the event to be opened.</summary>
public class DeepLinkEventButtonInvocationEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<DeepLinkEventButtonInvocationEvent>.Own;
}

using Veltrane;

namespace Core;

/// <summary>It is known now how the coming event looks.</summary>
public class EventPreviewLoadedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<EventPreviewLoadedEvent>.Own;
}

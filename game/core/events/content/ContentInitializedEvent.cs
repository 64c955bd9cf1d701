namespace Veltrane;

/// <summary>A content, the main game or an event, has loaded.</summary>
public class ContentInitializedEvent : ContentEvent
{
    public override Type[] dispatchAs => DispatchAs<ContentInitializedEvent>.Own;
}

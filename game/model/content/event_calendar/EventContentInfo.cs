namespace Veltrane;

/// <summary>The identity of a timed event's content. Its class is what marks a content as an event.</summary>
public class EventContentInfo : ContentInfo
{
    public EventContentTypes type;
}

public enum EventContentTypes
{
    Mini = 0,
    Weekend = 1,
}

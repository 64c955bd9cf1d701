namespace Veltrane;

public interface IEventContentData : IContentData
{
    EventContentExtendedData eventContentExtendedData { get; }

    /// <summary>In the order in which they are played.</summary>
    string[] milestoneDataIds { get; }
}

public class EventContentExtendedData;

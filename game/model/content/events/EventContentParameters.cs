namespace Veltrane;

/// <summary>What an <see cref="EventContent"/> is made of: its data and save are those of a content as well.</summary>
public class EventContentParameters : ContentParameters
{
    public IEventContentManager eventContentManager { get; set; } = null!;

    public IMilestone[] milestones { get; set; } = [];

    public IEventContentData eventContentData => (IEventContentData)contentData;

    public EventContentSavedData eventContentSavedData => (EventContentSavedData)contentSavedData;
}

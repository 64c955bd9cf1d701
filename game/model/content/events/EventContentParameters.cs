namespace Veltrane;

/// <summary>What an <see cref="EventContent"/> is made of: its data and save are those of a content as well.</summary>
public class EventContentParameters : ContentParameters
{
    public required IEventContentManager eventContentManager { get; set; }

    public required IMilestone[] milestones { get; set; }

    public IEventContentData eventContentData => (IEventContentData)contentData;

    public EventContentSavedData eventContentSavedData => (EventContentSavedData)contentSavedData;
}

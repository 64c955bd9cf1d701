namespace Veltrane;

/// <summary>A timed event, played beside the main game toward its milestones.</summary>
public interface IEventContent : IContent
{
    EventContentSavedData eventContentSavedData { get; }

    /// <summary>In the order in which they are played.</summary>
    IMilestone[] milestones { get; }
}

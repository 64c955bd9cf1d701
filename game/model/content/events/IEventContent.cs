namespace Veltrane;

/// <summary>A timed event, played beside the main game toward its milestones.</summary>
public interface IEventContent : IContent
{
    IEventContentData eventContentData { get; }

    EventContentSavedData eventContentSavedData { get; }

    /// <summary>Null when the content was started under a plain identity.</summary>
    EventContentInfo? eventContentInfo { get; }

    /// <summary>In the order in which they are played.</summary>
    IMilestone[] milestones { get; }

    /// <summary>The milestone that earnings count towards: null before a stage has begun, and the last one when all are complete.</summary>
    IMilestone? activeMilestone { get; }

    bool allMilestonesComplete { get; }
}

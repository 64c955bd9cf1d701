namespace Veltrane;

/// <summary>The settings of all events by the data id of their content. Event ends are in epoch milliseconds.</summary>
public interface IEventContentManager : IService
{
    void RegisterEventSettings(IEventSettings[] eventSettings);

    /// <summary>Settings that are registered already stay, and are loaded again for the content that is being loaded.</summary>
    void RegisterEventSettings(IEventSettings eventSettings);

    IEventSettings[] GetAllEventSettings();

    /// <summary>Throws when no event has that content id.</summary>
    IEventSettings GetEventSettings(string eventContentId);

    bool HasEventSettings(string eventContentId);

    /// <summary>Whether the event's rewards can be claimed in the content that is being played.</summary>
    bool CanClaimRewards(string eventContentId, long eventEndTimestampInMilliseconds);

    /// <summary>Pays the event's rewards and ends its leaderboard.</summary>
    void ClaimRewards(string eventContentId, long eventEndTimestampInMilliseconds);
}

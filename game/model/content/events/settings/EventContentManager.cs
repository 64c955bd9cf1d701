/*
 * Finds an event's settings by the id of its content and passes claims on to them. Load starts
 * listening for SetContentAction, which keeps _currentContentId up to date, and Cleanup ends that
 * but leaves the settings registered. Claims are judged against this id.
 */
using Core;
using Core.Services.EventLeaderboards;

namespace Veltrane;

public class EventContentManager(IEventManager eventManager) : IEventContentManager
{
    private readonly Dictionary<string, IEventSettings> _eventSettingsLookup = [];
    private string? _currentContentId;

    public void Load(Action<IService>? callback = null)
    {
        eventManager.SubscribeEventListener<SetContentAction>(OnSetContent);
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        eventManager.UnsubscribeEventListener<SetContentAction>(OnSetContent);
        _currentContentId = null;
    }

    public void RegisterEventSettings(IEventSettings[] eventSettings) => Array.ForEach(eventSettings, RegisterEventSettings);

    public void RegisterEventSettings(IEventSettings eventSettings)
    {
        // The content id becomes the key, so settings without one are refused before the lookup is
        // touched. When an array is registered, the exception also stops the entries after the
        // faulty one.
        IEventSettingsData data = eventSettings.eventSettingsData;
        if (string.IsNullOrEmpty(data.eventContentId))
            throw new DataException("Missing required field eventContentId in EventSettings " + data.id);
        _eventSettingsLookup.TryAdd(data.eventContentId, eventSettings);
        _eventSettingsLookup[data.eventContentId].Load(_currentContentId);
    }

    public IEventSettings[] GetAllEventSettings() => [.. _eventSettingsLookup.Values];

    public IEventSettings GetEventSettings(string eventContentId) => _eventSettingsLookup.GetValueOrDefault(eventContentId)
        ?? throw new DataNotFoundException("Could not find EventSettings for " + eventContentId);

    public bool HasEventSettings(string eventContentId) => _eventSettingsLookup.ContainsKey(eventContentId);

    public bool CanClaimRewards(string eventContentId, long eventEndTimestampInMilliseconds) =>
        GetEventSettings(eventContentId).CanClaimRewards(_currentContentId, eventEndTimestampInMilliseconds);

    public void ClaimRewards(string eventContentId, long eventEndTimestampInMilliseconds)
    {
        // The leaderboard's end is started but not awaited, so the claim goes on without its
        // result. Without a container or a leaderboard manager this step is skipped.
        PexilLoader.Instance.DependencyContainer?.TryResolveNullable<EventLeaderboardsManager>()?.FinishEventLeaderboard().DoNotAwait();
        GetEventSettings(eventContentId).ClaimRewards(_currentContentId, eventEndTimestampInMilliseconds);
    }

    /// <summary>
    /// Only the id held here changes. Settings keep the id they were last loaded with until they
    /// are registered again.
    /// </summary>
    private void OnSetContent(SetContentAction setContentAction) => _currentContentId = setContentAction.contentInfo.contentDataId;
}

using Veltrane;

namespace Core;

/// <summary>Push topics that the device has subscribed to.</summary>
public class TopicsSubscribedSaveData
{
    public List<string> _topicsSubscribed = [];

    /// <summary>The shared record, made when it is missing; null until the player's state is loaded.</summary>
    public static TopicsSubscribedSaveData? Instance => PlayerSaveState.LoadedSharedSave is { } save
        ? save.TopicsSubscribedSaveData ??= new TopicsSubscribedSaveData()
        : null;

    public List<string> TopicsSubscribed => _topicsSubscribed;
}

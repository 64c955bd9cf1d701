using Server;

namespace Veltrane;

/// <summary>Throws away the player's progress in an event, so that the next one starts fresh.</summary>
public class ClearEventSaveDataAction : PooledEvent, IAction
{
    private IEventSettings? _eventSettings;

    public override Type[] dispatchAs => DispatchAs<ClearEventSaveDataAction>.Own;

    /// <summary>Without settings, as for an event that this version doesn't know, only the event's save is cleared.</summary>
    public void Load(IEventSettings? eventSettings) => _eventSettings = eventSettings;

    public void Do()
    {
        _eventSettings?.eventSettingsSavedData.Reset();
        PlayerSaveRoot root = PlayerSaveState.Instance.Root;
        root.EventSave = new EventSaveData();
        root.MainSave.CompletedEventPromoTypes.Clear();
        UserService.Instance.UserSaver.RequestSave(true, false).DoNotAwait();
    }

    public override void OnReturnToPool() => _eventSettings = null;
}

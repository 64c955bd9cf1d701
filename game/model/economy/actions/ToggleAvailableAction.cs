/*
 * Holds the wanted status from Load until Do writes it into the unlockable's saved data, so
 * loading alone changes nothing; a return to the pool clears both.
 */
namespace Veltrane;

/// <summary>Offers a currency to the player, or takes it back.</summary>
public class ToggleAvailableAction : PooledEvent, IAction
{
    private bool _status;

    public override Type[] dispatchAs => DispatchAs<ToggleAvailableAction>.Own;

    public IUnlockable unlockable { get; private set; } = null!;

    public void Load(IUnlockable unlockableItem, bool status)
    {
        unlockable = unlockableItem;
        _status = status;
    }

    public void Do() => unlockable.unlockableSavedData.Available = _status;

    public override void OnReturnToPool()
    {
        unlockable = null!;
        _status = false;
    }
}

/*
 * Counterpart of ModifierRegisteredEvent, told apart by its dispatch type alone.
 */
namespace Veltrane;

public class ModifierUnregisteredEvent : ModifierEvent
{
    public override Type[] dispatchAs => DispatchAs<ModifierUnregisteredEvent>.Own;
}

/*
 * Adds only its type; the modifier and its clearing are inherited.
 */
namespace Veltrane;

public class ModifierRegisteredEvent : ModifierEvent
{
    public override Type[] dispatchAs => DispatchAs<ModifierRegisteredEvent>.Own;
}

/*
 * Groups the effects of one modifier, which ModifierCache files separately.
 */
namespace Veltrane;

public interface IModifierDataCollection
{
    IModifierData[] modifierDatas { get; }
}

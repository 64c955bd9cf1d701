/*
 * Adds to the general reward data the slots that a crate draws from, so that they can be read
 * without knowing the concrete class.
 */
namespace Veltrane;

public interface IGachaRewardData : IRewardData
{
    GachaSlot[] gachaSlots { get; }
}

namespace Veltrane;

/// <summary>An asset whose place in its database's array is written with it, because others refer to it by that number.</summary>
public interface IHasSlot
{
    int slot { get; }
}

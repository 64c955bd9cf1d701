namespace Veltrane;

/// <summary>One draw of a crate: so many different items out of a weighted list.</summary>
public struct GachaSlot
{
    private int _gachaItemPickCount;
    private GachaItem[] _gachaItems;

    public GachaSlot(GachaItem[] gachaItems, int gachaItemPickCount = 1)
    {
        _gachaItemPickCount = gachaItemPickCount;
        _gachaItems = gachaItems;
    }

    public readonly int GachaItemPickCount => Math.Max(_gachaItemPickCount, 1);

    public readonly GachaItem[] GachaItems => _gachaItems;
}

namespace Veltrane;

/// <summary>Base of the designer assets that hold one visual record, written with the slot by which entities refer to it.</summary>
public abstract class VisualDataAsset<TVisuals> : IVisualDataAsset<TVisuals>, IHasSlot
    where TVisuals : VisualRecord, new()
{
    private int slot;

    [Inline]
    protected TVisuals _visualData = new();

    public TVisuals VisualData => _visualData;

    int IHasSlot.slot => slot;

    public IVisualDataAsset<TVisuals> Clone()
    {
        var clone = (VisualDataAsset<TVisuals>)MemberwiseClone();
        clone._visualData = (TVisuals)_visualData.Copy();
        return clone;
    }
}

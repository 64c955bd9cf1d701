using Quarn.Implementation;
using UI;

namespace Veltrane;

/// <summary>Lifts a control above a tutorial and its actors, until this is destroyed.</summary>
public class PlotPointHighlightLayerResolver : HighlightLayerResolver
{
    private const int ActorLayers = 4;

    private int _offset;

    /// <summary>Decides between several things that are lifted.</summary>
    public void SetLayerOffset(int offset)
    {
        _offset = offset;
        Set(nameof(SortingLayer.PlotPoints), ActorLayers * PlotPointLayerResolver.LAYER_SIZE + offset);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetLayerOffset(_offset);
    }
}

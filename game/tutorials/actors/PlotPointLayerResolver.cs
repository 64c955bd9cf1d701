/*
 * Turns a layer and an offset into the sorting order of the canvas on the same object.
 */
using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>Sorts an actor's canvas among the others: ten places to a layer.</summary>
public class PlotPointLayerResolver : Component
{
    public const int LAYER_SIZE = 10;

    private Canvas? _canvas;

    public PlotPointLayer layer { get; private set; }

    public int layerOffset { get; private set; }

    public void Set(PlotPointLayer layer, int offset)
    {
        (this.layer, layerOffset) = (layer, offset);
        Resolve();
    }

    protected override void OnCreated()
    {
        _canvas = Get<Canvas>()!;
        (_canvas.OverrideSorting, _canvas.Layer) = (true, SortingLayer.PlotPoints);
        // Applies what Set stored while there was no canvas yet.
        Resolve();
    }

    /// <summary>
    /// Layer 2 with offset 3 gives 23; an offset of 10 would reach the next layer.
    /// </summary>
    private void Resolve() => _canvas?.Order = (int)layer * LAYER_SIZE + layerOffset;
}

namespace Lantern;

/// <summary>The coarse order of drawing, from back to front. Within a layer the order number decides.</summary>
public enum SortingLayer
{
    Default,
    Background,
    Midground,
    Foreground,
    InputBlocker,
    PlotPoints,
    Overlay,
}

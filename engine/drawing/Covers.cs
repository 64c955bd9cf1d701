using SkiaSharp;

namespace Lantern;

/// <summary>The bands across the whole picture through which nothing shines, such as bars and backdrops: what changes behind them needs no drawing.</summary>
internal sealed class Covers
{
    private readonly List<(int Top, int Bottom)> _bands = [];

    public void Clear() => _bands.Clear();

    /// <summary>Notes an opaque area, if it reaches from side to side.</summary>
    public void Add(SKRectI opaque, SKRectI picture)
    {
        if (opaque.Left <= picture.Left && opaque.Right >= picture.Right)
            _bands.Add((opaque.Top, opaque.Bottom));
    }

    /// <summary>Adds to the changed pixels what can be seen of an area that lies behind all bands so far.</summary>
    public void AddUncovered(SKRectI area, ChangedArea changed, int firstBand = 0)
    {
        if (Pixels.IsEmpty(area))
            return;
        for (int i = firstBand; i < _bands.Count; i++)
        {
            (int top, int bottom) = _bands[i];
            if (area.Bottom <= top || area.Top >= bottom)
                continue;
            AddUncovered(area with { Bottom = top }, changed, i + 1);
            AddUncovered(area with { Top = bottom }, changed, i + 1);
            return;
        }
        changed.Add(area);
    }
}

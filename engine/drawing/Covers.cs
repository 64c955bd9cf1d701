using SkiaSharp;

namespace Lantern;

/// <summary>The large areas through which nothing shines, such as bars, backdrops and dialogs: what changes behind them needs no drawing.</summary>
internal sealed class Covers
{
    private const int LeastShare = 8;

    private readonly List<SKRectI> _covers = [];

    public void Clear() => _covers.Clear();

    /// <summary>Notes an opaque area, if it reaches from side to side or takes a good share of the picture.</summary>
    public void Add(SKRectI opaque, SKRectI picture)
    {
        if (opaque.Left <= picture.Left && opaque.Right >= picture.Right || Pixels.Count(opaque) * LeastShare >= Pixels.Count(picture))
            _covers.Add(opaque);
    }

    /// <summary>Adds to the changed pixels what can be seen of an area that lies behind all covers so far.</summary>
    public void AddUncovered(SKRectI area, ChangedArea changed, int firstCover = 0)
    {
        if (Pixels.IsEmpty(area))
            return;
        for (int i = firstCover; i < _covers.Count; i++)
        {
            SKRectI hidden = Pixels.Intersect(area, _covers[i]);
            if (Pixels.IsEmpty(hidden))
                continue;
            AddUncovered(area with { Bottom = hidden.Top }, changed, i + 1);
            AddUncovered(area with { Top = hidden.Bottom }, changed, i + 1);
            AddUncovered(hidden with { Left = area.Left, Right = hidden.Left }, changed, i + 1);
            AddUncovered(hidden with { Left = hidden.Right, Right = area.Right }, changed, i + 1);
            return;
        }
        changed.Add(area);
    }
}

using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lantern;

/// <summary>The pixels to be drawn again, as a few rectangles that don't overlap much.</summary>
internal sealed class ChangedArea
{
    private const int Most = 12;

    private readonly List<SKRectI> _parts = [];

    public IReadOnlyList<SKRectI> Parts => _parts;

    public ReadOnlySpan<SKRectI> Span => CollectionsMarshal.AsSpan(_parts);

    public void Clear() => _parts.Clear();

    public void Add(SKRectI area)
    {
        if (Pixels.IsEmpty(area))
            return;
        // Joined when that costs few extra pixels; the result may then be joined with others in turn.
        for (int i = 0; i < _parts.Count; i++)
        {
            SKRectI both = Pixels.Union(_parts[i], area);
            if (Pixels.Count(both) > (Pixels.Count(_parts[i]) + Pixels.Count(area)) * 5 / 4 + 500)
                continue;
            _parts.RemoveAt(i);
            area = both;
            i = -1;
        }
        _parts.Add(area);
        if (_parts.Count > Most)
            JoinCheapestPair();
    }

    private void JoinCheapestPair()
    {
        Span<SKRectI> parts = CollectionsMarshal.AsSpan(_parts);
        (int first, int second, long least) = (0, 1, long.MaxValue);
        for (int i = 0; i < parts.Length; i++)
        {
            for (int j = i + 1; j < parts.Length; j++)
            {
                long extra = Pixels.Count(Pixels.Union(parts[i], parts[j])) - Pixels.Count(parts[i]) - Pixels.Count(parts[j]);
                if (extra < least)
                    (first, second, least) = (i, j, extra);
            }
        }
        SKRectI joined = Pixels.Union(parts[first], parts[second]);
        _parts.RemoveAt(second);
        _parts.RemoveAt(first);
        Add(joined);
    }
}

using System.Runtime.InteropServices;

namespace Lantern;

/// <summary>One line of a text.</summary>
/// <param name="First">Its first glyph.</param>
/// <param name="End">The glyph after its last.</param>
/// <param name="Width">Without blanks at the end.</param>
/// <param name="FontSize">The largest in it.</param>
internal readonly record struct TextLine(int First, int End, float Width, float FontSize)
{
    /// <summary>What a line takes above and below the foot of its letters, in parts of the font size.</summary>
    public const float Ascent = 0.98f, Descent = 0.27f;

    /// <summary>The height of capital letters.</summary>
    public const float CapHeight = 0.714f;
}

/// <summary>A text broken into lines for one font size and width.</summary>
internal sealed class TextLines
{
    private readonly List<TextLine> _lines = [];
    private IReadOnlyList<Glyph> _glyphs = [];
    private IReadOnlyList<TextStretch> _stretches = [];
    private float _fontSize;

    public ReadOnlySpan<TextLine> All => CollectionsMarshal.AsSpan(_lines);
    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>Whether a line ends inside a word, which it only does when the word alone is too long.</summary>
    public bool BreaksWord
    {
        get
        {
            for (int i = 0; i < _lines.Count - 1; i++)
            {
                TextLine line = _lines[i];
                if (line.End > line.First && line.End == _lines[i + 1].First && _glyphs[line.End - 1].Kind == GlyphKind.Letter)
                    return true;
            }
            return false;
        }
    }

    /// <param name="text">The text.</param>
    /// <param name="fontSize">The font size where no tag says otherwise.</param>
    /// <param name="room">The width at which lines are broken; infinite for none.</param>
    /// <param name="spacing">The distance of the lines, 1 for the usual one.</param>
    public void Break(ShapedText text, float fontSize, float room, float spacing)
    {
        (_glyphs, _stretches, _fontSize) = (text.Glyphs, text.Stretches, fontSize);
        _lines.Clear();
        int first = 0, breakAt = -1;
        // The width up to here, up to the last letter, and the latter where the line could end.
        float width = 0, inked = 0, inkedAtBreak = 0;
        for (int i = 0; i < _glyphs.Count; i++)
        {
            Glyph glyph = _glyphs[i];
            if (glyph.Kind == GlyphKind.LineEnd)
            {
                Add(first, i, inked);
                // A name that follows a number on a line of its own keeps its blank to itself.
                while (i + 2 < _glyphs.Count && _glyphs[i + 1].Kind == GlyphKind.Blank)
                    i++;
                (first, breakAt, width, inked) = (i + 1, -1, 0, 0);
                continue;
            }
            width += glyph.Advance * SizeOf(glyph);
            if (glyph.Kind == GlyphKind.Blank)
            {
                (breakAt, inkedAtBreak) = (i + 1, inked);
                continue;
            }
            // A rounding error must not break a line that was measured to fit.
            if (width > room + 0.01f && i > first)
            {
                int end = breakAt > first ? breakAt : i;
                Add(first, end, breakAt > first ? inkedAtBreak : inked);
                (first, breakAt, width, inked) = (end, -1, 0, 0);
                i = end - 1;
                continue;
            }
            inked = width;
            if (glyph.Kind == GlyphKind.BreakAfter)
                (breakAt, inkedAtBreak) = (i + 1, inked);
        }
        if (first < _glyphs.Count || _glyphs.Count == 0 || _glyphs[^1].Kind == GlyphKind.LineEnd)
            Add(first, _glyphs.Count, inked);
        Measure(spacing);
    }

    /// <summary>Breaks the text again at the least width that needs no further line, so that no last word stands alone.</summary>
    public void Balance(ShapedText text, float spacing)
    {
        int count = _lines.Count;
        if (count < 2 || BreaksWord)
            return;
        (float low, float high) = (Width / 2, Width);
        while (high - low > _fontSize / 2)
        {
            float middle = (low + high) / 2;
            Break(text, _fontSize, middle, spacing);
            if (_lines.Count > count || BreaksWord)
                low = middle;
            else
                high = middle;
        }
        Break(text, _fontSize, high, spacing);
    }

    /// <summary>Keeps only the lines that fit into a height, at least one.</summary>
    /// <returns>Whether lines were left out.</returns>
    public bool Limit(float height, float spacing)
    {
        int count = _lines.Count;
        while (_lines.Count > 1 && Height > height + 0.01f)
        {
            _lines.RemoveAt(_lines.Count - 1);
            Measure(spacing);
        }
        return _lines.Count < count;
    }

    public float SizeOf(in Glyph glyph) => _stretches[glyph.Stretch].Look.FontSize(_fontSize);

    /// <summary>How far the foot of a line lies below that of the line before it; for the first line, below the top.</summary>
    public static float Step(TextLine? before, TextLine line, float spacing) =>
        before is { } above
            ? (above.FontSize * TextLine.Descent + line.FontSize * TextLine.Ascent) * spacing
            : line.FontSize * TextLine.Ascent;

    private void Add(int first, int end, float width)
    {
        float size = 0;
        for (int i = first; i < end; i++)
            size = MathF.Max(size, SizeOf(_glyphs[i]));
        _lines.Add(new TextLine(first, end, width, size > 0 ? size : _fontSize));
    }

    private void Measure(float spacing)
    {
        Width = Height = 0;
        TextLine? before = null;
        foreach (TextLine line in _lines)
        {
            Width = MathF.Max(Width, line.Width);
            Height += Step(before, line, spacing);
            before = line;
        }
        Height += before?.FontSize * TextLine.Descent ?? 0;
    }
}

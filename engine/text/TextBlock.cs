using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lantern;

/// <summary>Letters of one colour, ready to be drawn.</summary>
/// <param name="Color">Null for the label's colour.</param>
internal readonly record struct TextPart(SKTextBlob Letters, Color? Color);

/// <summary>A picture among the letters.</summary>
/// <param name="Area">With y pointing down, like all in a text block.</param>
/// <param name="TextColor">The colour that the letters have there; null for the label's.</param>
internal readonly record struct TextIcon(SpriteTag Tag, SKRect Area, Color? TextColor);

/// <summary>A text whose letters have their places. It starts at the foot of the first line, y pointing down.</summary>
internal sealed class TextBlock : IDisposable
{
    private readonly List<TextPart> _parts = [];
    private readonly List<TextIcon> _icons = [];
    private readonly List<Glyph> _line = [];
    private readonly List<ushort> _ids = [];
    private readonly List<SKPoint> _places = [];
    private readonly SKTextBlobBuilder _builder = new();
    private (FontFace? Face, float Size, Color? Color) _run;

    public ReadOnlySpan<TextPart> Parts => CollectionsMarshal.AsSpan(_parts);
    public ReadOnlySpan<TextIcon> Icons => CollectionsMarshal.AsSpan(_icons);

    /// <summary>All that the letters may touch: slanted and accented ones reach beyond their own place.</summary>
    public SKRect Area { get; private set; }

    /// <summary>How far the last line lies below the first.</summary>
    public float Depth { get; private set; }

    /// <param name="text">The text.</param>
    /// <param name="lines">The lines that it was broken into.</param>
    /// <param name="spacing">The distance of the lines, 1 for the usual one.</param>
    /// <param name="alignment">0 starts all lines at x = 0, 0.5 centres them there, 1 lets them end there.</param>
    /// <param name="ending">What stands at the end of the last line because the text was cut.</param>
    /// <param name="room">The width that the last line may take with the ending.</param>
    public void Build(ShapedText text, TextLines lines, float spacing, float alignment, ShapedText? ending = null, float room = 0)
    {
        Clear();
        Depth = 0;
        Area = SKRect.Empty;
        TextLine? before = null;
        ReadOnlySpan<TextLine> all = lines.All;
        for (int i = 0; i < all.Length; i++)
        {
            TextLine line = all[i];
            if (before != null)
                Depth += TextLines.Step(before, line, spacing);
            before = line;
            _line.Clear();
            for (int g = line.First; g < line.End; g++)
                _line.Add(text.Glyphs[g]);
            float width = line.Width;
            if (ending != null && i == all.Length - 1)
                width = End(ending, lines, room);
            ReadingOrder.Arrange(CollectionsMarshal.AsSpan(_line), static glyph => glyph.Level);
            float start = -width * alignment, size = line.FontSize;
            Area = SKRect.Union(Area, new SKRect(start - size / 4, Depth - size * 1.1f, start + width + size / 4, Depth + size * 0.4f));
            AddLine(text, lines, start, Depth);
        }
        EndPart();
    }

    public void Dispose()
    {
        Clear();
        _builder.Dispose();
    }

    private void Clear()
    {
        foreach (TextPart part in _parts)
            part.Letters.Dispose();
        _parts.Clear();
        _icons.Clear();
    }

    /// <summary>Shortens the line until the ending fits behind it, and adds that.</summary>
    /// <returns>The line's new width.</returns>
    private float End(ShapedText ending, TextLines lines, float room)
    {
        Glyph dots = ending.Glyphs[0];
        float width = 0;
        foreach (Glyph glyph in _line)
            width += glyph.Advance * lines.SizeOf(glyph);
        int stretch = _line.Count > 0 ? _line[^1].Stretch : 0;
        float dotsWidth = dots.Advance * lines.SizeOf(dots with { Stretch = stretch });
        while (_line.Count > 0 && (width + dotsWidth > room + 0.01f || _line[^1].Kind == GlyphKind.Blank))
        {
            width -= _line[^1].Advance * lines.SizeOf(_line[^1]);
            _line.RemoveAt(_line.Count - 1);
        }
        _line.Add(dots with { Stretch = stretch });
        return width + dotsWidth;
    }

    private void AddLine(ShapedText text, TextLines lines, float x, float y)
    {
        foreach (Glyph glyph in _line)
        {
            float size = lines.SizeOf(glyph);
            TextLook look = text.Stretches[glyph.Stretch].Look;
            if (glyph.Kind == GlyphKind.Sprite && glyph.Advance > 0)
            {
                float height = ShapedText.SpriteHeight * size, middle = y - TextLine.CapHeight / 2 * size;
                var area = new SKRect(x + ShapedText.SpriteMargin * size, middle - height / 2,
                    x + (glyph.Advance - ShapedText.SpriteMargin) * size, middle + height / 2);
                _icons.Add(new TextIcon(look.Sprite!, area, look.Color));
            }
            else if (glyph.Kind is GlyphKind.Letter or GlyphKind.BreakAfter && look.Color is not { A: <= 0 })
            {
                Begin(glyph.Face!, size, look.Color);
                _ids.Add(glyph.Id);
                _places.Add(new SKPoint(x + glyph.X * size, y - glyph.Y * size));
            }
            x += glyph.Advance * size;
        }
    }

    private void Begin(FontFace face, float size, Color? color)
    {
        if (_run == (face, size, color))
            return;
        if (_run.Color == color)
            EndRun();
        else
            EndPart();
        _run = (face, size, color);
    }

    private void EndRun()
    {
        if (_ids.Count > 0)
            _run.Face!.Write(_builder, CollectionsMarshal.AsSpan(_ids), _run.Size, CollectionsMarshal.AsSpan(_places));
        _ids.Clear();
        _places.Clear();
    }

    private void EndPart()
    {
        EndRun();
        if (_builder.Build() is { } letters)
            _parts.Add(new TextPart(letters, _run.Color));
        _run = default;
    }
}

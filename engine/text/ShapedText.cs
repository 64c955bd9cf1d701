using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Lantern;

/// <summary>A letter or picture with its place, in parts of its font size.</summary>
/// <param name="Face">Null for a picture or the end of a line.</param>
/// <param name="Start">The character that it stands for.</param>
/// <param name="Stretch">The stretch of the rich text that it belongs to.</param>
/// <param name="Level">Odd when it is read from right to left.</param>
internal readonly record struct Glyph(
    FontFace? Face, ushort Id, int Start, int Stretch, float Advance, float X, float Y, byte Level, GlyphKind Kind);

internal enum GlyphKind : byte
{
    Letter,

    /// <summary>A blank: a line may end after it, and it takes no room there.</summary>
    Blank,

    /// <summary>A line may end after it.</summary>
    BreakAfter,
    Sprite,
    LineEnd,
}

/// <summary>A rich text as glyphs in reading order. Good for every font size, width and colour.</summary>
internal sealed class ShapedText
{
    /// <summary>The height of a picture among letters, and the room beside it.</summary>
    public const float SpriteHeight = 1.15f, SpriteMargin = 0.12f;

    [ThreadStatic]
    private static Buffer? _buffer;

    private readonly List<Glyph> _glyphs = [];
    private readonly RichText _text;
    private readonly Font _font;
    private readonly FontStyle _style;

    public ShapedText(RichText text, Font font, FontStyle style)
    {
        (_text, _font, _style) = (text, font, style);
        byte[] levels = ReadingOrder.Levels(text.Characters);
        int stretch = 0;
        for (int at = 0; at < text.Characters.Length;)
        {
            stretch = StretchAt(at, stretch);
            char c = text.Characters[at];
            if (c == '\n')
                _glyphs.Add(new Glyph(null, 0, at++, stretch, 0, 0, 0, 0, GlyphKind.LineEnd));
            else if (c == RichText.SpriteCharacter)
                AddSprite(at++, stretch, levels);
            else
                at = Shape(at, stretch, levels);
        }
    }

    public IReadOnlyList<Glyph> Glyphs => _glyphs;
    public IReadOnlyList<TextStretch> Stretches => _text.Stretches;

    public bool HasSprites { get; private set; }

    public static Sprite? FindSprite(SpriteTag tag) =>
        TextSprites.Find(tag.Name) is { } set && tag.Index >= 0 && tag.Index < set.Sprites.Length ? set.Sprites[tag.Index] : null;

    private int StretchAt(int character, int from)
    {
        while (from + 1 < _text.Stretches.Count && _text.Stretches[from + 1].Start <= character)
            from++;
        return from;
    }

    private void AddSprite(int at, int stretch, byte[] levels)
    {
        HasSprites = true;
        float width = _text.Stretches[stretch].Look.Sprite is { } tag && FindSprite(tag) is { } sprite
            ? SpriteHeight * sprite.Size.X / sprite.Size.Y + 2 * SpriteMargin
            : 0;
        _glyphs.Add(new Glyph(null, 0, at, stretch, width, 0, 0, levels[at], GlyphKind.Sprite));
    }

    /// <summary>Shapes the longest run of characters that share face, size and direction. Colours may change inside it.</summary>
    private int Shape(int start, int stretch, byte[] levels)
    {
        string characters = _text.Characters;
        TextLook look = _text.Stretches[stretch].Look;
        FontFace own = _font.Face(_style | look.Style);
        FontFace face = FaceFor(own, characters, start);
        int end = start, last = stretch;
        while (end < characters.Length && characters[end] is not '\n' and not RichText.SpriteCharacter && levels[end] == levels[start])
        {
            last = StretchAt(end, last);
            if (_text.Stretches[last].Look with { Color = look.Color } != look || FaceFor(own, characters, end) != face)
                break;
            end += char.IsHighSurrogate(characters[end]) && end + 1 < characters.Length ? 2 : 1;
        }
        if (end == start)
            end++;

        Buffer buffer = _buffer ??= new Buffer();
        buffer.ClearContents();
        buffer.AddUtf16(characters.AsSpan(), start, end - start);
        buffer.GuessSegmentProperties();
        bool isReversed = levels[start] % 2 == 1;
        buffer.Direction = isReversed ? Direction.RightToLeft : Direction.LeftToRight;
        face.Shape(buffer);
        ReadOnlySpan<GlyphInfo> infos = buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> places = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            // What reads from right to left comes in the order of the picture: turned round, all is in reading order.
            int from = isReversed ? infos.Length - 1 - i : i;
            int character = (int)infos[from].Cluster;
            stretch = StretchAt(character, stretch);
            _glyphs.Add(new Glyph(face, (ushort)infos[from].Codepoint, character, stretch, face.ToEm(places[from].XAdvance),
                face.ToEm(places[from].XOffset), face.ToEm(places[from].YOffset), levels[start], KindOf(characters, character)));
        }
        return end;
    }

    private static FontFace FaceFor(FontFace own, string characters, int at)
    {
        if (Rune.DecodeFromUtf16(characters.AsSpan(at), out Rune letter, out _) != System.Buffers.OperationStatus.Done
            || letter.Value < 0x20 || own.Has(letter.Value) || Rune.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.NonSpacingMark)
            return own;
        return FallbackFonts.For(letter) ?? own;
    }

    private static GlyphKind KindOf(string characters, int at)
    {
        char c = characters[at];
        if (c is ' ' or '\t' or '\u200B' or '\u2002' or '\u2003')
            return GlyphKind.Blank;
        // Chinese, Japanese and Korean lines may end anywhere.
        return c is '-' or '\u2013' or '\u2014' or (>= '\u3000' and <= '\u9FFF') or (>= '\uAC00' and <= '\uD7AF')
            ? GlyphKind.BreakAfter
            : GlyphKind.Letter;
    }
}

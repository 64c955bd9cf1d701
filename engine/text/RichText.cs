using System.Globalization;
using System.Text;

namespace Lantern;

/// <summary>How a stretch of text looks, beside what its label says.</summary>
/// <param name="Size">A part of the label's font size, or a font size of its own if <paramref name="IsOwnSize"/>.</param>
/// <param name="Color">Null for the label's colour.</param>
/// <param name="Sprite">The picture that stands for the single character of the stretch.</param>
internal readonly record struct TextLook(float Size, bool IsOwnSize, FontStyle Style, Color? Color, SpriteTag? Sprite)
{
    public static readonly TextLook Plain = new(1, false, FontStyle.Normal, null, null);

    public float FontSize(float labelSize) => IsOwnSize ? Size : Size * labelSize;
}

/// <summary>A picture between the letters.</summary>
internal sealed record SpriteTag(string Name, int Index, Color? Color, bool IsTinted);

internal readonly record struct TextStretch(int Start, TextLook Look);

/// <summary>
/// A text taken apart into its characters and their looks. Tags: <c>b</c>, <c>i</c>, <c>size</c>, <c>color</c>, <c>#RRGGBB</c>
/// and <c>sprite</c>; what looks like a tag but is none stays in the text.
/// </summary>
internal sealed class RichText
{
    public const char SpriteCharacter = '\uFFFC';

    private readonly StringBuilder _characters = new();
    private readonly List<TextStretch> _stretches = [new TextStretch(0, TextLook.Plain)];
    private readonly Stack<(float Size, bool IsOwn)> _sizes = [];
    private readonly Stack<Color?> _colors = [];
    private int _bold, _italic;

    /// <param name="text">What to read.</param>
    /// <param name="isLiteral">Whether nothing in it is a tag: for what players wrote.</param>
    public RichText(string text, bool isLiteral)
    {
        ReadOnlySpan<char> rest = text;
        while (!rest.IsEmpty)
        {
            int tag = isLiteral ? -1 : rest.IndexOf('<');
            Append(tag < 0 ? rest : rest[..tag]);
            if (tag < 0)
                break;
            rest = rest[tag..];
            int end = rest.IndexOf('>');
            if (end > 0 && TryTag(rest[1..end].Trim()))
            {
                rest = rest[(end + 1)..];
                continue;
            }
            _characters.Append('<');
            rest = rest[1..];
        }
        Characters = _characters.ToString();
    }

    public string Characters { get; }

    /// <summary>Each goes on until the next one starts.</summary>
    public IReadOnlyList<TextStretch> Stretches => _stretches;

    private void Append(ReadOnlySpan<char> text)
    {
        foreach (char c in text)
        {
            if (c is not '\r' and not SpriteCharacter)
                _characters.Append(c);
        }
    }

    private bool TryTag(ReadOnlySpan<char> tag)
    {
        if (tag.IsEmpty)
            return false;
        int split = tag.IndexOfAny('=', ' ');
        ReadOnlySpan<char> name = split < 0 ? tag : tag[..split];
        ReadOnlySpan<char> value = split < 0 ? default : tag[(split + 1)..];
        switch (name)
        {
            case "b": _bold++; break;
            case "/b": _bold = Math.Max(0, _bold - 1); break;
            case "i": _italic++; break;
            case "/i": _italic = Math.Max(0, _italic - 1); break;
            case "size":
                if (!TrySize(Unquote(value), out (float, bool) size))
                    return false;
                _sizes.Push(size);
                break;
            case "/size": _sizes.TryPop(out _); break;
            case "color": PushColor(Unquote(value)); break;
            case "/color": _colors.TryPop(out _); break;
            case "sprite": AddSprite(value); return true;
            default:
                if (tag[0] != '#' || !Color.TryParse(tag, out _))
                    return false;
                PushColor(tag);
                break;
        }
        Begin(Now(null));
        return true;
    }

    private TextLook Now(SpriteTag? sprite)
    {
        (float size, bool isOwn) = _sizes.TryPeek(out (float, bool) top) ? top : (1, false);
        FontStyle style = (_bold > 0 ? FontStyle.Bold : 0) | (_italic > 0 ? FontStyle.Italic : 0);
        return new TextLook(size, isOwn, style, _colors.TryPeek(out Color? color) ? color : null, sprite);
    }

    private void Begin(TextLook look)
    {
        if (_stretches[^1].Start == _characters.Length)
            _stretches.RemoveAt(_stretches.Count - 1);
        if (_stretches.Count == 0 || _stretches[^1].Look != look)
            _stretches.Add(new TextStretch(_characters.Length, look));
    }

    // A colour that can't be read changes nothing, but its end tag still belongs to it.
    private void PushColor(ReadOnlySpan<char> text) =>
        _colors.Push(Color.TryParse(text, out Color color) ? color : _colors.TryPeek(out Color? outer) ? outer : null);

    private static bool TrySize(ReadOnlySpan<char> text, out (float Size, bool IsOwn) size)
    {
        bool isPart = text.EndsWith("%");
        bool isNumber = float.TryParse(isPart ? text[..^1] : text, CultureInfo.InvariantCulture, out float number) && number >= 0;
        size = isPart ? (number / 100, false) : (number, true);
        return isNumber;
    }

    /// <summary>Reads <c>"Name" index=0 color=#RRGGBBAA tint=1</c>; all but the name may be missing.</summary>
    private void AddSprite(ReadOnlySpan<char> text)
    {
        ReadOnlySpan<char> name = NextWord(ref text);
        (int index, Color? color, bool isTinted) = (0, null, false);
        while (!text.IsEmpty)
        {
            int equals = text.IndexOf('=');
            if (equals < 0)
                break;
            ReadOnlySpan<char> key = text[..equals].Trim();
            text = text[(equals + 1)..];
            ReadOnlySpan<char> value = NextWord(ref text);
            if (key is "index" && int.TryParse(value, CultureInfo.InvariantCulture, out int number))
                index = number;
            else if (key is "color" && Color.TryParse(value, out Color parsed))
                color = parsed;
            else if (key is "tint")
                isTinted = value is "1";
        }
        Begin(Now(new SpriteTag(name.ToString(), index, color, isTinted)));
        _characters.Append(SpriteCharacter);
        Begin(Now(null));
    }

    /// <summary>Takes a quoted text, or else all up to the next blank.</summary>
    private static ReadOnlySpan<char> NextWord(ref ReadOnlySpan<char> text)
    {
        text = text.TrimStart();
        bool isQuoted = text.StartsWith("\"");
        if (isQuoted)
            text = text[1..];
        int end = text.IndexOf(isQuoted ? '"' : ' ');
        ReadOnlySpan<char> word = end < 0 ? text : text[..end];
        text = end < 0 ? default : text[(end + 1)..].TrimStart();
        return word;
    }

    private static ReadOnlySpan<char> Unquote(ReadOnlySpan<char> text) => text.Trim().Trim('"');
}

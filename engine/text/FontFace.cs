using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Lantern;

/// <summary>The letters of one font file. Sizes are parts of the font size throughout.</summary>
internal sealed class FontFace
{
    private const float Slant = -0.2f;

    private readonly SKTypeface _typeface;
    private readonly SKFont _font;
    private readonly int _unitsPerEm;
    private readonly bool?[] _known = new bool?[0x500];
    private HarfBuzzSharp.Font? _shaper;

    private FontFace(SKTypeface typeface, bool isEmboldened, bool isSlanted)
    {
        _typeface = typeface;
        _unitsPerEm = Math.Max(1, typeface.UnitsPerEm);
        // Without hinting a text keeps its proportions at every size, so it is laid out once for all of them.
        _font = new SKFont(typeface, 1)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
            Embolden = isEmboldened,
            SkewX = isSlanted ? Slant : 0,
        };
    }

    public static FontFace Load(string path) =>
        TryLoad(path) ?? throw new FormatException($"{path} is no font that can be read.");

    public static FontFace? TryLoad(string path) => Of(SKTypeface.FromFile(path));

    public static FontFace? Of(SKTypeface? typeface) => typeface == null ? null : new FontFace(typeface, false, false);

    /// <summary>The same letters, made bolder or slanted.</summary>
    public FontFace With(bool bold, bool italic) =>
        bold || italic ? new FontFace(_typeface, bold || _font.Embolden, italic || _font.SkewX != 0) : this;

    public bool Has(int codePoint)
    {
        if (codePoint >= _known.Length)
            return _font.ContainsGlyph(codePoint);
        ref bool? known = ref _known[codePoint];
        return known ??= _font.ContainsGlyph(codePoint);
    }

    /// <summary>Turns letters into glyphs with their places: kerned, and joined as the script demands.</summary>
    public void Shape(Buffer buffer) => (_shaper ??= CreateShaper()).Shape(buffer);

    public float ToEm(int units) => (float)units / _unitsPerEm;

    /// <summary>Adds glyphs of that size to a text that is being built.</summary>
    public void Write(SKTextBlobBuilder text, ReadOnlySpan<ushort> glyphs, float size, ReadOnlySpan<SKPoint> places)
    {
        // Tests that run side by side share the font.
        lock (_font)
        {
            _font.Size = size;
            text.AddPositionedRun(glyphs, _font, places);
        }
    }

    private HarfBuzzSharp.Font CreateShaper()
    {
        using Blob file = ReadAll(out int index);
        using var face = new Face(file, index);
        var shaper = new HarfBuzzSharp.Font(face);
        shaper.SetScale(_unitsPerEm, _unitsPerEm);
        shaper.SetFunctionsOpenType();
        return shaper;
    }

    private Blob ReadAll(out int index)
    {
        using SKStreamAsset stream = _typeface.OpenStream(out index);
        int length = stream.Length;
        IntPtr data = Marshal.AllocHGlobal(length);
        int read = stream.Read(data, length);
        return new Blob(data, read, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(data));
    }
}

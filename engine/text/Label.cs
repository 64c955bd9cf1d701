using System.Numerics;
using SkiaSharp;

namespace Lantern;

public enum TextOverflow
{
    /// <summary>What doesn't fit is drawn beyond the rectangle.</summary>
    Overflow,

    /// <summary>The text is cut and ends with dots.</summary>
    Ellipsis,
}

/// <summary>
/// Shows a text with tags: <c>&lt;b&gt;</c>, <c>&lt;i&gt;</c>, <c>&lt;size=60%&gt;</c>, <c>&lt;color=#RRGGBBAA&gt;</c>, <c>&lt;#RRGGBB&gt;</c>
/// and <c>&lt;sprite="Name" index=0&gt;</c>. Distances are in the units of its rectangle.
/// </summary>
public class Label : Graphic, ILayoutElement
{
    private const float SizeStep = 0.5f;

    private static readonly Dictionary<(Font, FontStyle), ShapedText> Dots = [];

    private readonly TextLines _lines = new(), _trial = new();
    private string _text = "";
    private bool _literal, _wrap = true, _autoSize;
    private Font? _font;
    private FontStyle _fontStyle;
    private float _fontSize = 36, _minFontSize = 12, _lineSpacing = 1, _outlineWidth;
    private Alignment _alignment = Alignment.MiddleCenter;
    private TextOverflow _overflow;
    private Color _outlineColor = Color.Black, _shadowColor = Color.Clear;
    private Vector2 _shadowOffset = new(0, -3);

    private ShapedText? _shaped;
    private TextBlock? _block;
    private Vector2 _blockSize, _start;
    private float _shownFontSize;
    private int _spritesVersion;

    public string Text
    {
        get => _text;
        set => SetText(ref _text, value ?? "");
    }

    /// <summary>Whether nothing in the text is read as a tag: always for what players wrote.</summary>
    public bool Literal
    {
        get => _literal;
        set => SetText(ref _literal, value);
    }

    /// <summary>Null for the game's usual one.</summary>
    public Font? Font
    {
        get => _font;
        set => SetText(ref _font, value);
    }

    public FontStyle FontStyle
    {
        get => _fontStyle;
        set => SetText(ref _fontStyle, value);
    }

    public float FontSize
    {
        get => _fontSize;
        set => SetForm(ref _fontSize, value);
    }

    /// <summary>Whether the text gets smaller, down to <see cref="MinFontSize"/>, until it fits.</summary>
    public bool AutoSize
    {
        get => _autoSize;
        set => SetForm(ref _autoSize, value);
    }

    public float MinFontSize
    {
        get => _minFontSize;
        set => SetForm(ref _minFontSize, value);
    }

    public Alignment Alignment
    {
        get => _alignment;
        set => SetForm(ref _alignment, value);
    }

    /// <summary>Whether lines are broken at the rectangle's width. Centred ones come out about equally long.</summary>
    public bool Wrap
    {
        get => _wrap;
        set => SetForm(ref _wrap, value);
    }

    public TextOverflow Overflow
    {
        get => _overflow;
        set => SetForm(ref _overflow, value);
    }

    /// <summary>The distance of lines, as a factor.</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set => SetForm(ref _lineSpacing, value);
    }

    /// <summary>How far the outline reaches beyond the letters; 0 for none.</summary>
    public float OutlineWidth
    {
        get => _outlineWidth;
        set => Set(ref _outlineWidth, value);
    }

    public Color OutlineColor
    {
        get => _outlineColor;
        set => Set(ref _outlineColor, value);
    }

    /// <summary>Transparent for no shadow.</summary>
    public Color ShadowColor
    {
        get => _shadowColor;
        set => Set(ref _shadowColor, value);
    }

    /// <summary>Where the shadow falls; y points up.</summary>
    public Vector2 ShadowOffset
    {
        get => _shadowOffset;
        set => Set(ref _shadowOffset, value);
    }

    /// <summary>The width of the text if no line had to be broken.</summary>
    public float PreferredWidth => GetPreferredSize(float.PositiveInfinity).X;

    /// <summary>The height of the text in the width that there is.</summary>
    public float PreferredHeight => GetPreferredSize(_wrap ? Rect.Width : float.PositiveInfinity).Y;

    /// <summary>The size that the text is drawn with: smaller than <see cref="FontSize"/> if it had to shrink.</summary>
    public float ShownFontSize
    {
        get
        {
            Arrange();
            return _shownFontSize;
        }
    }

    // Another set of inline sprites changes the text without anyone touching it.
    internal override int FineLook => _shaped?.HasSprites == true ? TextSprites.Version : 0;

    private TextForm Form =>
        new(_outlineWidth, _outlineColor, _shadowColor, _shadowOffset, Gradient, TextLine.CapHeight * _shownFontSize);

    protected internal override Rect DrawnExtent
    {
        get
        {
            Arrange();
            SKRect text = _block!.Area;
            return Extent.Union(new Rect(_start.X + text.Left, _start.Y - text.Bottom, text.Width, text.Height).Expand(Form.Reach));
        }
    }

    /// <summary>The size that another text would need in this label, with lines no longer than that.</summary>
    public Vector2 GetPreferredSize(string text, float maxWidth = float.PositiveInfinity) =>
        GetPreferredSize(Shape(text, _literal), maxWidth);

    LayoutSize ILayoutElement.Measure(Axis axis) =>
        new(0, axis == Axis.Horizontal ? PreferredWidth : PreferredHeight, -1);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        TextChanged();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Layout.MarkChanged(Rect);
    }

    protected override void OnDestroyed() => _block?.Dispose();

    protected internal override void Draw(Painter painter)
    {
        Arrange();
        if (_block == null)
            return;
        Color color = Color * Tint;
        painter.Draw(_block, _start, Form, color);
        foreach (TextIcon icon in _block.Icons)
        {
            if (ShapedText.FindSprite(icon.Tag) is not { } sprite)
                continue;
            var area = new Rect(_start.X + icon.Area.Left, _start.Y - icon.Area.Bottom, icon.Area.Width, icon.Area.Height);
            Color white = Color.White.WithAlpha((icon.TextColor ?? Color.White).A * color.A);
            painter.Draw(sprite, area, icon.Tag.Color is { } own ? own * white : icon.Tag.IsTinted ? (icon.TextColor ?? color) * white : white);
        }
    }

    private Vector2 GetPreferredSize(float maxWidth) => GetPreferredSize(Shaped(), maxWidth);

    private Vector2 GetPreferredSize(ShapedText text, float maxWidth)
    {
        _trial.Break(text, _fontSize, maxWidth, _lineSpacing);
        // Rounded up, so that a rectangle of this size never breaks a line.
        return new Vector2(MathF.Ceiling(_trial.Width), MathF.Ceiling(_trial.Height));
    }

    private ShapedText Shape(string text, bool isLiteral) => new(new RichText(text, isLiteral), _font ?? Font.Default, _fontStyle);

    private ShapedText Shaped()
    {
        if (_shaped != null && _spritesVersion != TextSprites.Version)
            Forget();
        _spritesVersion = TextSprites.Version;
        return _shaped ??= Shape(_text, _literal);
    }

    /// <summary>Gives the letters their places, if text, form or size changed since the last time.</summary>
    private void Arrange()
    {
        Rect area = Extent;
        ShapedText text = Shaped();
        if (_block != null && _blockSize == area.Size)
            return;
        _blockSize = area.Size;
        float room = _wrap ? area.Width : float.PositiveInfinity;
        _shownFontSize = _autoSize ? FittingSize(text, area) : _fontSize;
        _lines.Break(text, _shownFontSize, room, _lineSpacing);
        bool isCut = _overflow == TextOverflow.Ellipsis && (_lines.Limit(area.Height, _lineSpacing) | _lines.Width > area.Width + 0.01f);
        float along = _alignment.Along(Axis.Horizontal);
        if (_wrap && along == 0.5f && !isCut)
            _lines.Balance(text, _lineSpacing);
        _block ??= new TextBlock();
        _block.Build(text, _lines, _lineSpacing, along, isCut ? EndingDots() : null, area.Width);
        _start = new Vector2(area.X + area.Width * along, area.YMax - TopToFoot(area.Height));
    }

    /// <summary>How far below the rectangle's top the foot of the first line lies.</summary>
    private float TopToFoot(float height)
    {
        float firstSize = _lines.All[0].FontSize;
        float fromTop = firstSize * TextLine.Ascent;
        float fromBottom = height - _block!.Depth - _lines.All[^1].FontSize * TextLine.Descent;
        // In the middle the capitals count: that looks centred, whatever hangs below the line.
        float fromMiddle = (height - _block.Depth + firstSize * TextLine.CapHeight) / 2;
        return _alignment.Along(Axis.Vertical) switch
        {
            0 => fromTop,
            1 => fromBottom,
            _ => fromMiddle,
        };
    }

    private float FittingSize(ShapedText text, Rect area)
    {
        bool Fits(float size)
        {
            _trial.Break(text, size, _wrap ? area.Width : float.PositiveInfinity, _lineSpacing);
            return _trial.Width <= area.Width + 0.01f && _trial.Height <= area.Height + 0.01f && !_trial.BreaksWord;
        }

        if (Fits(_fontSize))
            return _fontSize;
        (float low, float high) = (_minFontSize, _fontSize);
        while (high - low > SizeStep)
        {
            float middle = (low + high) / 2;
            if (Fits(middle))
                low = middle;
            else
                high = middle;
        }
        return low;
    }

    private ShapedText EndingDots()
    {
        (Font, FontStyle) key = (_font ?? Font.Default, _fontStyle);
        if (!Dots.TryGetValue(key, out ShapedText? dots))
            Dots.Add(key, dots = Shape("\u2026", isLiteral: true));
        return dots;
    }

    private void Forget()
    {
        _shaped = null;
        _blockSize = new Vector2(float.NaN);
    }

    private void SetText<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Forget();
        TextChanged();
    }

    private void SetForm<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _blockSize = new Vector2(float.NaN);
        TextChanged();
    }

    private void TextChanged()
    {
        MarkChanged();
        Layout.MarkChanged(this);
    }
}

using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>Shows a sprite in its rectangle, or a plain colour when it has none.</summary>
public class Picture : Graphic, ILayoutElement
{
    private static readonly Sprite Blank = MakeBlank();

    private Sprite? _sprite, _overrideSprite;
    private PictureMode _mode;
    private FillMethod _fillMethod;
    private FillOrigin _fillOrigin;
    private bool _keepAspect;
    private float _fillAmount = 1, _borderScale = 1;

    public Picture() => TakesTaps = true;

    public Sprite? Sprite
    {
        get => _sprite;
        set => SetSprite(ref _sprite, value);
    }

    /// <summary>Shown instead of the sprite while it is set.</summary>
    public Sprite? OverrideSprite
    {
        get => _overrideSprite;
        set => SetSprite(ref _overrideSprite, value);
    }

    public PictureMode Mode
    {
        get => _mode;
        set => Set(ref _mode, value);
    }

    public FillMethod FillMethod
    {
        get => _fillMethod;
        set => Set(ref _fillMethod, value);
    }

    public FillOrigin FillOrigin
    {
        get => _fillOrigin;
        set => Set(ref _fillOrigin, value);
    }

    /// <summary>How much is shown in the mode <see cref="PictureMode.Filled"/>, from 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_fillAmount == value)
                return;
            _fillAmount = value;
            // Not "looks different" yet: the renderer compares the pixels that are filled.
            DrawOrder.Current.MarkChanged();
        }
    }

    /// <summary>Makes a sliced sprite's border thicker or thinner, and a tile larger or smaller.</summary>
    public float BorderScale
    {
        get => _borderScale;
        set => Set(ref _borderScale, value);
    }

    /// <summary>Fits the sprite into the rectangle without distorting it.</summary>
    public bool KeepAspect
    {
        get => _keepAspect;
        set => Set(ref _keepAspect, value);
    }

    /// <summary>Whether it covers its rectangle fully, with straight edges.</summary>
    internal bool IsPlainRectangle => Shown is null or { IsBlank: true } && _mode != PictureMode.Filled;

    // A slow bar is drawn again only when its edge has moved by a pixel.
    internal override int FineLook => _mode != PictureMode.Filled ? 0 : _fillAmount >= 1 ? int.MaxValue : Fill.Steps;

    internal override Rect? SnappedArea => _mode == PictureMode.Filled || Material != null ? null : DrawnArea();

    private PictureFill Fill => new(_fillMethod, _fillOrigin, _fillAmount, DrawnArea().Size * Drawn.Scale);

    private Sprite? Shown => _overrideSprite ?? _sprite;

    /// <summary>Gives the rectangle the sprite's own size.</summary>
    public void SetNativeSize()
    {
        if (Shown is { } sprite)
            Rect.SetSize(sprite.Size);
    }

    internal override Rect? FineChange(int before) =>
        _mode == PictureMode.Filled && _fillAmount < 1 && before != int.MaxValue && Fill is { IsStraight: true } fill ? fill.Since(before, DrawnArea()) : null;

    LayoutSize ILayoutElement.Measure(Axis axis)
    {
        if (Shown is not { } sprite)
            return LayoutSize.None;
        bool isSliced = _mode == PictureMode.Sliced;
        float size = isSliced ? sprite.Border.Along(axis) * _borderScale : axis == Axis.Horizontal ? sprite.Size.X : sprite.Size.Y;
        return new LayoutSize(0, size, -1);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Layout.MarkChanged(Rect);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Layout.MarkChanged(Rect);
    }

    protected internal override void Draw(Painter painter)
    {
        if (_mode != PictureMode.Filled || _fillAmount >= 1)
        {
            DrawWhole(painter);
            return;
        }
        PictureFill fill = Fill;
        if (fill.Amount <= 0)
            return;
        if (fill.IsStraight)
        {
            painter.BeginPart(fill.Part(DrawnArea()));
        }
        else
        {
            using SKPath sector = fill.Sector(DrawnArea());
            painter.BeginPart(sector);
        }
        DrawWhole(painter);
        painter.EndPart();
    }

    private void DrawWhole(Painter painter)
    {
        Rect area = DrawnArea();
        Color color = Color * Tint;
        if (Shown is { } sprite)
            painter.Draw(sprite, area, ModeFor(sprite), color, Material, Gradient, _borderScale);
        else if (Gradient != null)
            painter.Draw(Blank, area, PictureMode.Plain, color, Material, Gradient);
        else
            painter.Fill(area, color);
    }

    private PictureMode ModeFor(Sprite sprite) => _mode switch
    {
        PictureMode.Tiled => PictureMode.Tiled,
        PictureMode.Plain => PictureMode.Plain,
        _ => sprite.Border.IsEmpty ? PictureMode.Plain : PictureMode.Sliced,
    };

    private Rect DrawnArea()
    {
        Rect area = Extent;
        if (!_keepAspect || Shown is not { } sprite || ModeFor(sprite) != PictureMode.Plain)
            return area;
        Vector2 size = sprite.Size * MathF.Min(area.Width / sprite.Size.X, area.Height / sprite.Size.Y);
        Vector2 corner = area.Center - size / 2;
        return new Rect(corner.X, corner.Y, size.X, size.Y);
    }

    private void SetSprite(ref Sprite? field, Sprite? value)
    {
        if (field == value)
            return;
        field = value;
        MarkChanged();
        Layout.MarkChanged(this);
    }

    private static Sprite MakeBlank()
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(new SKRect(0, 0, 1, 1)).DrawColor(SKColors.White);
        return new Sprite("blank", recorder.EndRecording(), Vector2.One);
    }
}

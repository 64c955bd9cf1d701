using System.Numerics;
using SkiaSharp;

namespace Lantern;

public enum FillMethod
{
    Horizontal,
    Vertical,

    /// <summary>A quarter of a circle around a corner.</summary>
    Radial90,

    /// <summary>Half a circle around the middle of an edge.</summary>
    Radial180,

    /// <summary>A full circle around the middle.</summary>
    Radial360,
}

/// <summary>Where a fill begins. For <see cref="FillMethod.Radial90"/> the corner that follows the edge clockwise.</summary>
public enum FillOrigin
{
    Left,
    Top,
    Right,
    Bottom,
}

/// <summary>Shows a sprite in its rectangle, or a plain colour when it has none.</summary>
public class Picture : Graphic, ILayoutElement
{
    private Sprite? _sprite, _overrideSprite;
    private PictureMode _mode;
    private FillMethod _fillMethod;
    private FillOrigin _fillOrigin;
    private bool _fillClockwise = true, _keepAspect;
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

    public bool FillClockwise
    {
        get => _fillClockwise;
        set => Set(ref _fillClockwise, value);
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
    internal bool IsPlainRectangle => Shown == null && _mode != PictureMode.Filled;

    internal override int FineLook => _mode == PictureMode.Filled ? FilledPixels() : 0;

    private Sprite? Shown => _overrideSprite ?? _sprite;

    /// <summary>Gives the rectangle the sprite's own size.</summary>
    public void SetNativeSize()
    {
        if (Shown is { } sprite)
            Rect.SetSize(sprite.Size);
    }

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

    protected internal override void Draw(Painter painter)
    {
        if (_mode != PictureMode.Filled)
        {
            DrawWhole(painter);
            return;
        }
        if (_fillAmount <= 0)
            return;
        if (_fillAmount >= 1)
        {
            DrawWhole(painter);
            return;
        }
        if (_fillMethod <= FillMethod.Vertical)
        {
            painter.BeginPart(FilledPart());
        }
        else
        {
            using SKPath sector = Sector();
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

    private static readonly Sprite Blank = MakeBlank();

    private static Sprite MakeBlank()
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(new SKRect(0, 0, 1, 1)).DrawColor(SKColors.White);
        return new Sprite("blank", recorder.EndRecording(), Vector2.One);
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

    private Rect FilledPart()
    {
        Rect area = DrawnArea();
        if (_fillMethod == FillMethod.Horizontal)
        {
            float width = area.Width * ShownFill();
            return area with { X = _fillOrigin == FillOrigin.Right ? area.XMax - width : area.X, Width = width };
        }
        float height = area.Height * ShownFill();
        return area with { Y = _fillOrigin == FillOrigin.Top ? area.YMax - height : area.Y, Height = height };
    }

    /// <summary>The way that the filled edge goes from 0 to 1, in pixels of the screen.</summary>
    private float FillWay()
    {
        Vector2 size = DrawnArea().Size * Drawn.Scale;
        return _fillMethod switch
        {
            FillMethod.Horizontal => size.X,
            FillMethod.Vertical => size.Y,
            // Along the arc that the outermost point describes.
            _ => 2 * MathF.Max(size.X, size.Y),
        };
    }

    /// <summary>The filled part in whole pixels, so that a slow bar is drawn again only when it has moved by one.</summary>
    private int FilledPixels() => _fillAmount >= 1 ? int.MaxValue : (int)MathF.Round(FillWay() * _fillAmount);

    /// <summary>The fill amount that is seen.</summary>
    private float ShownFill() => MathF.Min(1, FilledPixels() / MathF.Max(FillWay(), 1));

    /// <summary>The filled part of a circle, with y pointing down.</summary>
    private SKPath Sector()
    {
        Rect area = DrawnArea();
        int origin = (int)_fillOrigin;
        // Clockwise from the left: the middles of the edges, and the corners that follow them.
        Vector2 toEdge = origin switch { 0 => new(-1, 0), 1 => new(0, -1), 2 => new(1, 0), _ => new(0, 1) };
        Vector2 toCorner = origin switch { 0 => new(-1, -1), 1 => new(1, -1), 2 => new(1, 1), _ => new(-1, 1) };
        Vector2 middle = new(area.Center.X, -area.Center.Y), half = area.Size / 2;
        (Vector2 center, float turn, float start) = _fillMethod switch
        {
            FillMethod.Radial90 => (middle + toCorner * half, 90, 90 * origin),
            FillMethod.Radial180 => (middle + toEdge * half, 180, 90 * origin - 90),
            _ => (middle, 360f, 180 + 90 * origin),
        };
        float angle = turn * ShownFill();
        if (!_fillClockwise)
            (start, angle) = (start + turn, -angle);
        float radius = area.Size.Length() * 2;
        using var path = new SKPathBuilder();
        path.MoveTo(center.X, center.Y);
        path.ArcTo(new SKRect(center.X - radius, center.Y - radius, center.X + radius, center.Y + radius), start, angle, forceMoveTo: false);
        path.Close();
        return path.Detach();
    }

    private void SetSprite(ref Sprite? field, Sprite? value)
    {
        if (field == value)
            return;
        field = value;
        MarkChanged();
        if (ActiveAndEnabled)
            Layout.MarkChanged(Rect);
    }
}

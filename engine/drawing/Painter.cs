using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>What a <see cref="Graphic"/> draws itself with. Places are in the node's own coordinates, y pointing up.</summary>
public sealed class Painter : IDisposable
{
    /// <summary>Larger pictures are drawn from a smaller raster: they'd take more memory than they are worth.</summary>
    private const float MostPixels = 16_000_000;

    private static readonly SKSamplingOptions Sharp = new(SKFilterMode.Nearest);
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SpriteRasters _rasters;
    private readonly SKPaint _paint = new() { IsAntialias = true };
    private readonly TextPainter _text = new();
    private readonly Dictionary<Look, SKColorFilter?> _filters = [];
    private Matrix3x2 _toPicture;
    private SKRectI _opaque;
    private float _alpha;
    private Unrest _unrest;
    private bool _isShape;

    internal Painter(SpriteRasters rasters) => _rasters = rasters;

    /// <summary>Draws into the picture's own pixels, y pointing down; see <see cref="EnterNode"/>.</summary>
    public SKCanvas Canvas { get; internal set; } = null!;

    /// <summary>How many pixels a unit of the node gets.</summary>
    public Vector2 Scale => new(
        new Vector2(_toPicture.M11, _toPicture.M12).Length(), new Vector2(_toPicture.M21, _toPicture.M22).Length());

    private bool IsUpright => _toPicture.M12 == 0 && _toPicture.M21 == 0;

    /// <summary>Lets the canvas draw in the node's coordinates, with y pointing down as texts and pictures need it.</summary>
    public void EnterNode()
    {
        Matrix3x2 matrix = Matrix3x2.CreateScale(1, -1) * _toPicture;
        Canvas.SetMatrix(Pixels.ToMatrix(matrix));
    }

    /// <summary>Back to the picture's own pixels.</summary>
    public void LeaveNode() => Canvas.ResetMatrix();

    /// <summary>Fills a rectangle with one colour.</summary>
    public void Fill(Rect area, Color color)
    {
        SKColor filling = Color(color);
        if (filling.Alpha == 0)
            return;
        _paint.Color = filling;
        if (IsUpright)
        {
            SKRectI pixels = Pixels.Snapped(Pixels.Around(area, _toPicture));
            Canvas.DrawRect(pixels, _paint);
            if (filling.Alpha == 255)
                _opaque = pixels;
            return;
        }
        EnterNode();
        Canvas.DrawRect(area.X, -area.YMax, area.Width, area.Height, _paint);
        LeaveNode();
    }

    /// <summary>Stretches a sprite over a rectangle.</summary>
    public void Draw(Sprite sprite, Rect area, Color color) => Draw(sprite, area, PictureMode.Plain, color, null, null);

    internal void Draw(Sprite sprite, Rect area, PictureMode mode, Color color, Material? material, Gradient? gradient, float borderScale = 1)
    {
        SKColor over = Color(color);
        if (over.Alpha == 0 || area.Width <= 0 || area.Height <= 0)
            return;
        if (sprite.IsBlank && gradient == null)
        {
            Fill(area, color);
            return;
        }
        Look look = _isShape ? Look.Plain : Look.Of(color, material, gradient);
        bool isRecolored = (_unrest & Unrest.Color) != 0 && gradient == null;
        _paint.Color = new SKColor(255, 255, 255, over.Alpha);
        _paint.ColorFilter = isRecolored ? Filter(look) : null;
        var use = new SpriteUse(sprite, area, mode, isRecolored ? Look.Plain : look, borderScale, material?.Offset ?? Vector2.Zero);
        if (use.Offset != Vector2.Zero)
            DrawShifted(use);
        else if (IsUpright && (_unrest & Unrest.Place) == 0)
            DrawOnPixels(use, over.Alpha == 255);
        else
            DrawFreely(use);
        _paint.ColorFilter = null;
    }

    /// <summary>Draws the letters of a text whose first line starts at that point.</summary>
    internal void Draw(TextBlock text, Vector2 start, in TextForm form, Color color)
    {
        EnterNode();
        Canvas.Translate(start.X, -start.Y);
        _text.Draw(Canvas, text, form, _isShape ? Lantern.Color.White : color, _alpha);
        LeaveNode();
    }

    /// <summary>Draws a sprite around a point, turned by so many degrees: quickly, for things that don't stay.</summary>
    internal void DrawTurned(Sprite sprite, Vector2 center, Vector2 size, float angle, Color color, Material? material)
    {
        (Matrix3x2 toPicture, Unrest unrest) = (_toPicture, _unrest);
        _toPicture = Matrix3x2.CreateRotation(angle * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(center) * toPicture;
        _unrest = Unrest.Place | Unrest.Color;
        Draw(sprite, new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y), PictureMode.Plain, color, material, null);
        (_toPicture, _unrest) = (toPicture, unrest);
    }

    /// <summary>Limits drawing to a part of the node until <see cref="EndPart"/>.</summary>
    internal void BeginPart(Rect part)
    {
        Canvas.Save();
        if (IsUpright)
        {
            Canvas.ClipRect(Pixels.Snapped(Pixels.Around(part, _toPicture)));
            return;
        }
        EnterNode();
        Canvas.ClipRect(new SKRect(part.XMin, -part.YMax, part.XMax, -part.YMin), SKClipOperation.Intersect, antialias: true);
        LeaveNode();
    }

    /// <summary>The same for any shape, given in the node's coordinates with y pointing down.</summary>
    internal void BeginPart(SKPath part)
    {
        Canvas.Save();
        EnterNode();
        Canvas.ClipPath(part, SKClipOperation.Intersect, antialias: true);
        LeaveNode();
    }

    internal void EndPart()
    {
        Canvas.Restore();
        _opaque = Pixels.Nothing;
    }

    internal void Draw(Graphic graphic, ref Drawn drawn)
    {
        (_toPicture, _alpha, _unrest, _opaque) = (drawn.ToPicture, drawn.Alpha, drawn.Unrest, Pixels.Nothing);
        graphic.Draw(this);
        if (!Pixels.IsEmpty(_opaque) && (drawn.Clip?.Shape.AreAllPlain ?? true))
            drawn.Opaque = drawn.Clip == null ? _opaque : Pixels.Intersect(_opaque, drawn.Clip.Shape.Visible);
    }

    /// <summary>Draws what a mask or hole cuts out: its graphic's shape or its rectangle, fully opaque.</summary>
    internal void DrawShape(Clip clip)
    {
        (_toPicture, _alpha, _unrest, _isShape) = (clip.Shape.ToPicture, 1, Unrest.None, true);
        if (clip.Outline is { } outline)
            outline.Draw(this);
        else
            Fill(clip.Shape.Local, Lantern.Color.White);
        _isShape = false;
    }

    public void Dispose()
    {
        foreach (SKColorFilter? filter in _filters.Values)
            filter?.Dispose();
        _filters.Clear();
        _paint.Dispose();
        _text.Dispose();
    }

    internal SKColor Color(Color color) => Pixels.ToColor(_isShape ? Lantern.Color.White : color, _alpha);

    private SKColorFilter? Filter(Look look)
    {
        if (_filters.TryGetValue(look, out SKColorFilter? filter))
            return filter;
        if (_filters.Count > 500)
        {
            foreach (SKColorFilter? old in _filters.Values)
                old?.Dispose();
            _filters.Clear();
        }
        return _filters[look] = look.CreateFilter();
    }

    /// <summary>The fast and sharp way: pixel by pixel from a raster of exactly the right size.</summary>
    private void DrawOnPixels(in SpriteUse use, bool isOpaque)
    {
        SKRectI target = Pixels.Snapped(Pixels.Around(use.Area, _toPicture));
        if (target.Width <= 0 || target.Height <= 0)
            return;
        if ((float)target.Width * target.Height > MostPixels)
        {
            DrawFreely(use);
            return;
        }
        if ((_unrest & Unrest.Size) != 0 && use.Mode != PictureMode.Tiled)
        {
            DrawStretched(use, target);
            return;
        }
        Raster raster = _rasters.Get(use.Key(target.Width, target.Height, Scale.X));
        bool isMirrored = _toPicture.M11 < 0, isUpsideDown = _toPicture.M22 > 0;
        if (!isMirrored && !isUpsideDown)
        {
            Canvas.DrawImage(raster.Image, target.Left, target.Top, Sharp, _paint);
            if (isOpaque && !Pixels.IsEmpty(raster.Opaque))
                _opaque = SKRectI.Create(raster.Opaque.Left + target.Left, raster.Opaque.Top + target.Top, raster.Opaque.Width, raster.Opaque.Height);
            return;
        }
        Canvas.SetMatrix(new SKMatrix(isMirrored ? -1 : 1, 0, isMirrored ? target.Right : target.Left,
            0, isUpsideDown ? -1 : 1, isUpsideDown ? target.Bottom : target.Top, 0, 0, 1));
        Canvas.DrawImage(raster.Image, 0, 0, Sharp, _paint);
        Canvas.ResetMatrix();
    }

    /// <summary>For what changes its size right now: from the raster of the sprite's own size, without making one for each frame.</summary>
    private void DrawStretched(in SpriteUse use, SKRectI target)
    {
        Vector2 size = use.Sprite.Size;
        float scale = Scale.X * (use.Mode == PictureMode.Plain ? 1 : use.BorderScale);
        (int width, int height) = (Math.Max(1, (int)MathF.Round(size.X * scale)), Math.Max(1, (int)MathF.Round(size.Y * scale)));
        SKImage image = _rasters.Get(new RasterKey(use.Sprite, PictureMode.Plain, width, height, 0, use.Look)).Image;
        if (use.Mode != PictureMode.Sliced)
        {
            Canvas.DrawImage(image, target, Smooth, _paint);
            return;
        }
        var slices = new NineSlice(new Vector2(width, height), use.Sprite.Border * scale, target, 1);
        for (int i = 0; i < 9; i++)
        {
            (SKRect from, SKRect to) = slices[i];
            if (from.Width > 0 && from.Height > 0 && to.Width > 0 && to.Height > 0)
                Canvas.DrawImage(image, from, to, Smooth, _paint);
        }
    }

    /// <summary>For what is turned, or grows and shrinks right now: from a raster of about the right size, smoothed.</summary>
    private void DrawFreely(in SpriteUse use)
    {
        Vector2 scale = Scale;
        if (scale.X <= 0 || scale.Y <= 0)
            return;
        float pixels = MathF.Max(scale.X, scale.Y);
        if ((_unrest & Unrest.Place) != 0 && !_rasters.Has(KeyAt(use, pixels)))
            pixels = FewSizes(use, pixels);
        float count = use.Area.Width * use.Area.Height * pixels * pixels;
        if (count > MostPixels)
            pixels *= MathF.Sqrt(MostPixels / count);
        Raster raster = _rasters.Get(KeyAt(use, pixels));
        // Softening the rectangle's edges costs as much as all within them, and most sprites don't reach them.
        _paint.IsAntialias = raster.ReachesEdges;
        EnterNode();
        Canvas.DrawImage(raster.Image, new SKRect(use.Area.XMin, -use.Area.YMax, use.Area.XMax, -use.Area.YMin), Smooth, _paint);
        LeaveNode();
        _paint.IsAntialias = true;
    }

    /// <summary>Draws a picture that is moved inside its frame, together with the part that comes back on the other side.</summary>
    private void DrawShifted(in SpriteUse use)
    {
        Vector2 share = use.Offset - new Vector2(MathF.Floor(use.Offset.X), MathF.Floor(use.Offset.Y));
        BeginPart(use.Area);
        if (use.Mode == PictureMode.Tiled)
        {
            // Tiles move by parts of one: a row and a column more fill the frame wherever they are.
            Vector2 tile = use.Sprite.Size * use.BorderScale, corner = use.Area.Min - share * tile, size = use.Area.Size + tile;
            DrawPart(use with { Area = new Rect(corner.X, corner.Y, size.X, size.Y) });
        }
        else
        {
            for (int i = 0; i < 4; i++)
            {
                Vector2 corner = use.Area.Min + (new Vector2(i % 2, i / 2) - share) * use.Area.Size;
                var part = new Rect(corner.X, corner.Y, use.Area.Width, use.Area.Height);
                if (part.Overlaps(use.Area))
                    DrawPart(use with { Area = part });
            }
        }
        EndPart();

        void DrawPart(in SpriteUse part)
        {
            if (IsUpright)
                DrawOnPixels(part, isOpaque: false);
            else
                DrawFreely(part);
        }
    }

    /// <summary>A scale not much above the wanted one that brings the sprite to one of a few sizes, so that growing needs few rasters.</summary>
    private static float FewSizes(in SpriteUse use, float scale)
    {
        float unit = use.Mode == PictureMode.Plain ? use.Sprite.Size.X / use.Area.Width : 1;
        // What is huge and on the move, such as a glow, is stretched: nobody sees that it is soft.
        float largest = MathF.Sqrt(View.ScreenSize.X * View.ScreenSize.Y / (use.Area.Width * use.Area.Height));
        return unit * MathF.Pow(2, MathF.Min(MathF.Ceiling(MathF.Log2(scale / unit) * 2), MathF.Floor(MathF.Log2(largest / unit) * 2)) / 2);
    }

    private static RasterKey KeyAt(in SpriteUse use, float scale) =>
        use.Key(Math.Max(1, (int)MathF.Ceiling(use.Area.Width * scale)), Math.Max(1, (int)MathF.Ceiling(use.Area.Height * scale)), scale);

    /// <summary>A sprite, where it goes and how.</summary>
    private readonly record struct SpriteUse(Sprite Sprite, Rect Area, PictureMode Mode, Look Look, float BorderScale, Vector2 Offset)
    {
        public RasterKey Key(int width, int height, float scale) =>
            new(Sprite, Mode, width, height, Mode == PictureMode.Plain ? 0 : scale * BorderScale, Look);
    }
}

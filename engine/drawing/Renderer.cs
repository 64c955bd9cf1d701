using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lantern;

/// <summary>
/// Draws the world into a picture that keeps its content between calls. Only what changed is drawn again;
/// when nothing did, a call does no work. One renderer a host.
/// </summary>
public sealed class Renderer : IDisposable
{
    /// <summary>For so many frames a thing must keep still before it is drawn at its best again.</summary>
    private const int RestFrames = 3;

    private readonly DrawOrder _order = DrawOrder.Current;
    private readonly World _world = World.Current;
    private readonly ChangedArea _changed = new();
    private readonly Covers _covers = new();
    private readonly SpriteRasters _rasters = new();
    private readonly Painter _painter;
    private readonly ClipStack _clips;
    private List<Graphic> _drawn = [], _previous = [];
    private Matrix3x2 _toPicture;
    private SKRectI _picture;
    private int _worldVersion = -1, _version = -1, _redrawVersion = -1, _orderVersion = -1;
    private int _frame, _restless;
    private bool _isLost;

    public Renderer()
    {
        // Only then does the library use the processor's wide instructions, which blend several times as fast.
        SKGraphics.Init();
        _painter = new Painter(_rasters);
        _clips = new ClipStack(_painter);
        App.LowMemory += _rasters.Clear;
    }

    /// <summary>What the last call to <see cref="Draw"/> drew, in pixels from the upper left corner.</summary>
    public IReadOnlyList<SKRectI> ChangedParts => _changed.Parts;

    /// <summary>Brings the picture up to date.</summary>
    /// <param name="canvas">Has the screen's size, and what the last call left there.</param>
    /// <returns>Whether anything was drawn.</returns>
    public bool Draw(SKCanvas canvas)
    {
        _changed.Clear();
        _frame++;
        if (_worldVersion == _world.Version && _version == _order.Version && _restless == 0 && !_isLost && HasScreenSize())
            return false;
        _worldVersion = _world.Version;
        _version = _order.Version;
        FindChanges();
        if (_changed.Parts.Count == 0)
            return false;
        _painter.Canvas = canvas;
        foreach (SKRectI part in _changed.Span)
            DrawPart(canvas, part);
        _rasters.Trim();
        return true;
    }

    /// <summary>Lets the next call draw everything: the picture lost its content.</summary>
    public void ForgetPicture() => _isLost = true;

    public void Dispose()
    {
        App.LowMemory -= _rasters.Clear;
        _clips.Dispose();
        _painter.Dispose();
        _rasters.Dispose();
    }

    private bool HasScreenSize() => _picture.Width == (int)View.ScreenSize.X && _picture.Height == (int)View.ScreenSize.Y;

    private void FindChanges()
    {
        Matrix3x2 toPicture = View.Current.ToPicture();
        bool all = _isLost || !HasScreenSize() || _redrawVersion != _order.RedrawVersion;
        bool isViewNew = toPicture != _toPicture;
        _toPicture = toPicture;
        _redrawVersion = _order.RedrawVersion;
        _isLost = false;
        if (!HasScreenSize())
            _rasters.Clear();
        _picture = new SKRectI(0, 0, (int)View.ScreenSize.X, (int)View.ScreenSize.Y);

        _order.Refresh();
        if (_orderVersion != _order.OrderVersion)
            CompareOrder();
        foreach (Fader fader in _order.Faders)
            fader.TotalAlpha = fader.Alpha * (fader.Above?.TotalAlpha ?? 1);
        foreach (Clip clip in _order.Clips)
            Refresh(clip);
        _restless = 0;
        _covers.Clear();
        // From the front to the back, so that each is judged behind the covers that stay as they are.
        Span<Graphic> graphics = CollectionsMarshal.AsSpan(_drawn);
        for (int i = graphics.Length - 1; i >= 0; i--)
        {
            Refresh(graphics[i], isViewNew);
            _covers.Add(graphics[i].Drawn.Opaque, _picture);
        }
        if (!all)
            return;
        _changed.Clear();
        _changed.Add(_picture);
    }

    /// <summary>Finds what came, what went, and what is now drawn over something that it was under.</summary>
    private void CompareOrder()
    {
        _orderVersion = _order.OrderVersion;
        (_drawn, _previous) = (_previous, _drawn);
        _drawn.Clear();
        int highest = 0;
        foreach (Surface surface in _order.Surfaces)
        {
            if (surface is not Graphic graphic || !graphic.IsShown)
                continue;
            _drawn.Add(graphic);
            ref Drawn drawn = ref graphic.Drawn;
            if (drawn.Index == 0)
                drawn = new Drawn { PlaceVersion = -1 };
            else if (drawn.Index < highest)
                _changed.Add(drawn.Area);
            highest = Math.Max(highest, drawn.Index);
            drawn.Index = _drawn.Count;
            drawn.OrderVersion = _orderVersion;
        }
        foreach (Graphic graphic in _previous)
        {
            if (graphic.Drawn.OrderVersion == _orderVersion)
                continue;
            _changed.Add(graphic.Drawn.Area);
            graphic.Drawn = default;
        }
        _previous.Clear();
    }

    private void Refresh(Clip clip)
    {
        ref ClipShape shape = ref clip.Shape;
        Matrix3x2 toPicture = clip.Node.LocalToWorld * _toPicture;
        Rect local = clip.Area;
        Graphic? outline = clip.Outline;
        (int aboveVersion, int lookVersion) = (clip.Above?.Shape.Version ?? 0, outline?.LookVersion ?? 0);
        if (shape.Version > 0 && shape.ToPicture == toPicture && shape.Local == local && shape.Above == clip.Above
            && shape.AboveVersion == aboveVersion && shape.LookVersion == lookVersion)
            return;
        bool isUpright = toPicture.M12 == 0 && toPicture.M21 == 0;
        SKRect around = Pixels.Around(local, toPicture);
        bool isPlain = isUpright && outline is null or Picture { IsPlainRectangle: true };
        SKRectI own = isPlain ? Pixels.Snapped(around) : Pixels.Touched(around);
        SKRectI above = clip.Above?.Shape.Visible ?? new SKRectI(-100_000, -100_000, 100_000, 100_000);
        shape = new ClipShape
        {
            Version = shape.Version + 1,
            AboveVersion = aboveVersion,
            LookVersion = lookVersion,
            Above = clip.Above,
            ToPicture = toPicture,
            Local = local,
            Own = own,
            Visible = clip.IsHole ? above : Pixels.Intersect(own, above),
            IsPlain = isPlain,
            AreAllPlain = isPlain && !clip.IsHole && (clip.Above?.Shape.AreAllPlain ?? true),
        };
    }

    private void Refresh(Graphic graphic, bool isViewNew)
    {
        ref Drawn drawn = ref graphic.Drawn;
        Node node = graphic.Node;
        Clip? clip = graphic.Clip;
        bool isSame = drawn.LookVersion == graphic.LookVersion && drawn.Alpha == (graphic.Fader?.TotalAlpha ?? 1) && drawn.Clip == clip
            && drawn.ClipVersion == (clip?.Shape.Version ?? 0) && drawn.MaterialVersion == (graphic.Material?.Version ?? 0);
        Matrix3x2 before = drawn.ToPicture;
        if (isViewNew || drawn.PlaceVersion != node.PlaceVersion)
        {
            drawn.ToPicture = node.LocalToWorld * _toPicture;
            isSame = isSame && StaysOnItsPixels(graphic, drawn, before);
        }
        int fineLook = graphic.FineLook;
        if (isSame && drawn.FineLook == fineLook)
        {
            if (drawn.Unrest != Unrest.None)
                Rest(ref drawn);
        }
        else if (isSame && drawn.Unrest == Unrest.None && graphic.FineChange(drawn.FineLook) is { } strip)
        {
            _covers.AddUncovered(Pixels.Intersect(drawn.Area, Pixels.Touched(Pixels.Around(strip, drawn.ToPicture))), _changed);
        }
        else
        {
            NoteChange(graphic, ref drawn, before);
        }
        drawn.PlaceVersion = node.PlaceVersion;
        drawn.FineLook = fineLook;
    }

    /// <summary>What drifts slowly looks the same in most frames.</summary>
    private static bool StaysOnItsPixels(Graphic graphic, in Drawn drawn, in Matrix3x2 before) =>
        drawn is { PlaceVersion: >= 0, Unrest: Unrest.None, ToPicture: { M12: 0, M21: 0 } now }
        && (before.M11, before.M12, before.M21, before.M22) == (now.M11, 0, 0, now.M22)
        && graphic.SnappedArea is { } area && graphic.Rect.Size == drawn.Size && Pixels.Snapped(Pixels.Around(area, now)) == drawn.Snapped;

    private void NoteChange(Graphic graphic, ref Drawn drawn, in Matrix3x2 before)
    {
        Clip? clip = graphic.Clip;
        float alpha = graphic.Fader?.TotalAlpha ?? 1;
        Vector2 size = graphic.Node is LayoutRect rect ? rect.Size : default;
        Color color = graphic.Color * graphic.Tint;
        if (drawn.PlaceVersion >= 0)
            NoteUnrest(graphic, ref drawn, before, size, color);
        drawn.LookVersion = graphic.LookVersion;
        drawn.MaterialVersion = graphic.Material?.Version ?? 0;
        drawn.Alpha = alpha;
        drawn.Clip = clip;
        drawn.ClipVersion = clip?.Shape.Version ?? 0;
        drawn.Size = size;
        drawn.Color = color;
        drawn.Opaque = Pixels.Nothing;
        drawn.Snapped = graphic.SnappedArea is { } snapped ? Pixels.Snapped(Pixels.Around(snapped, drawn.ToPicture)) : Pixels.Nothing;
        SKRectI visible = clip == null ? _picture : Pixels.Intersect(_picture, clip.Shape.Visible);
        SKRectI area = alpha <= 0 ? Pixels.Nothing
            : Pixels.Intersect(visible, Pixels.Touched(Pixels.Around(graphic.DrawnExtent, drawn.ToPicture)));
        _covers.AddUncovered(drawn.Area, _changed);
        if (area != drawn.Area)
            _covers.AddUncovered(area, _changed);
        drawn.Area = area;
        if (drawn.Unrest != Unrest.None)
            _restless++;
    }

    private void NoteUnrest(Graphic graphic, ref Drawn drawn, in Matrix3x2 before, Vector2 size, Color color)
    {
        Unrest unrest = Unrest.None;
        Matrix3x2 now = drawn.ToPicture;
        if ((before.M11, before.M12, before.M21, before.M22) != (now.M11, now.M12, now.M21, now.M22))
            unrest |= Unrest.Place;
        // Widgets step from pixel to pixel and stay sharp; what drifts through the world glides.
        else if (graphic is WorldGraphic && before.Translation != now.Translation)
            unrest |= Unrest.Place;
        if (size != drawn.Size)
            unrest |= Unrest.Size;
        if (color.WithAlpha(1) != drawn.Color.WithAlpha(1))
            unrest |= Unrest.Color;
        if (unrest != Unrest.None)
            (drawn.Unrest, drawn.RestFrame) = (drawn.Unrest | unrest, _frame + RestFrames);
        // What has stopped growing or turning may well go on moving.
        else if (_frame >= drawn.RestFrame)
            drawn.Unrest = Unrest.None;
    }

    private void Rest(ref Drawn drawn)
    {
        if (_frame < drawn.RestFrame)
        {
            _restless++;
            return;
        }
        drawn.Unrest = Unrest.None;
        _covers.AddUncovered(drawn.Area, _changed);
    }

    private void DrawPart(SKCanvas canvas, SKRectI part)
    {
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(part);
        int first = FirstToSee(part);
        if (first < 0)
            canvas.Clear(Pixels.ToColor(Camera.Main?.Background ?? Color.Black));
        for (int i = Math.Max(first, 0); i < _drawn.Count; i++)
        {
            Graphic graphic = _drawn[i];
            ref Drawn drawn = ref graphic.Drawn;
            if (!Pixels.Overlap(drawn.Area, part))
                continue;
            _clips.Enter(canvas, drawn.Clip);
            try
            {
                _painter.Draw(graphic, ref drawn);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"drawing {graphic}");
            }
        }
        _clips.Leave(canvas);
        canvas.Restore();
    }

    /// <summary>The topmost graphic that hides all behind it in this part of the picture, or -1.</summary>
    private int FirstToSee(SKRectI part)
    {
        for (int i = _drawn.Count - 1; i >= 0; i--)
        {
            if (Pixels.Contains(_drawn[i].Drawn.Opaque, part))
                return i;
        }
        return -1;
    }
}

using SkiaSharp;

namespace Lantern;

/// <summary>
/// The clips that are in force while drawing. Plain rectangles cost next to nothing; for other shapes, all that they clip
/// is drawn into a layer first, and the shape is cut out of it when the clip is left.
/// </summary>
internal sealed class ClipStack(Painter painter) : IDisposable
{
    private readonly List<Clip> _open = [], _wanted = [];
    private readonly SKPaint _keepInside = new() { BlendMode = SKBlendMode.DstIn };
    private readonly SKPaint _keepOutside = new() { BlendMode = SKBlendMode.DstOut };

    /// <summary>Leaves clips and enters others until exactly this one and those above it are in force.</summary>
    public void Enter(SKCanvas canvas, Clip? clip)
    {
        if (clip == (_open.Count > 0 ? _open[^1] : null))
            return;
        _wanted.Clear();
        for (Clip? at = clip; at != null; at = at.Above)
            _wanted.Add(at);
        int common = 0;
        while (common < _open.Count && common < _wanted.Count && _open[common] == _wanted[^(common + 1)])
            common++;
        LeaveTo(canvas, common);
        for (int i = common; i < _wanted.Count; i++)
            Open(canvas, _wanted[^(i + 1)]);
    }

    public void Leave(SKCanvas canvas) => LeaveTo(canvas, 0);

    public void Dispose()
    {
        _keepInside.Dispose();
        _keepOutside.Dispose();
    }

    private void Open(SKCanvas canvas, Clip clip)
    {
        _open.Add(clip);
        ref ClipShape shape = ref clip.Shape;
        if (shape.IsPlain)
        {
            canvas.Save();
            canvas.ClipRect(shape.Own, clip.IsHole ? SKClipOperation.Difference : SKClipOperation.Intersect);
        }
        else
        {
            // The bounds of a layer are only a hint.
            canvas.SaveLayer(shape.Visible, null);
            canvas.ClipRect(shape.Visible);
        }
    }

    private void LeaveTo(SKCanvas canvas, int count)
    {
        while (_open.Count > count)
        {
            Clip clip = _open[^1];
            _open.RemoveAt(_open.Count - 1);
            if (!clip.Shape.IsPlain)
                Cut(canvas, clip);
            canvas.Restore();
        }
    }

    private void Cut(SKCanvas canvas, Clip clip)
    {
        if (clip.IsHole)
            canvas.SaveLayer(clip.Shape.Own, _keepOutside);
        else
            canvas.SaveLayer(clip.Shape.Visible, _keepInside);
        painter.DrawShape(clip);
        canvas.Restore();
    }
}

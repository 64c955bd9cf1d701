using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>What surrounds and colours the letters of a label. Distances are in the label's own units, y pointing up.</summary>
internal readonly record struct TextForm(
    float OutlineWidth, Color OutlineColor, Color ShadowColor, Vector2 ShadowOffset, Gradient? Gradient, float CapHeight)
{
    public bool IsLayered => OutlineWidth > 0 || ShadowColor.A > 0;

    /// <summary>How far outline and shadow reach beyond the letters.</summary>
    public float Reach => OutlineWidth + (ShadowColor.A > 0 ? MathF.Max(MathF.Abs(ShadowOffset.X), MathF.Abs(ShadowOffset.Y)) : 0);
}

/// <summary>Draws the letters of texts, on a canvas that stands at the text's start.</summary>
internal sealed class TextPainter : IDisposable
{
    private readonly SKPaint _paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    private readonly SKPaint _fade = new();

    /// <param name="canvas">Where to draw.</param>
    /// <param name="text">The letters.</param>
    /// <param name="form">What surrounds them.</param>
    /// <param name="color">Their colour where they have none of their own.</param>
    /// <param name="alpha">How much of it all is seen.</param>
    public void Draw(SKCanvas canvas, TextBlock text, in TextForm form, Color color, float alpha)
    {
        alpha *= color.A;
        // Half transparent letters must not let their own outline shine through: the whole is faded, not the parts.
        bool isFaded = form.IsLayered && alpha < 1;
        if (isFaded)
        {
            _fade.Color = Pixels.ToColor(Color.White, alpha);
            canvas.SaveLayer(SKRect.Inflate(text.Area, form.Reach, form.Reach), _fade);
            alpha = 1;
        }
        if (form.ShadowColor.A > 0)
            DrawAround(canvas, text, form.ShadowColor, form.OutlineWidth, form.ShadowOffset, alpha);
        if (form.OutlineWidth > 0)
            DrawAround(canvas, text, form.OutlineColor, form.OutlineWidth, Vector2.Zero, alpha);
        DrawLetters(canvas, text, form, color.WithAlpha(alpha));
        if (isFaded)
            canvas.Restore();
    }

    public void Dispose()
    {
        _paint.Dispose();
        _fade.Dispose();
    }

    private void DrawLetters(SKCanvas canvas, TextBlock text, in TextForm form, Color color)
    {
        foreach (TextPart part in text.Parts)
        {
            // A part's own colour replaces the label's, but fades with it.
            Color own = part.Color is { } other ? other with { A = other.A * color.A } : color;
            _paint.Color = Pixels.ToColor(own);
            using SKShader? shader = form.Gradient?.CreateShader(-form.CapHeight, text.Depth, own.WithAlpha(1));
            _paint.Shader = shader;
            canvas.DrawText(part.Letters, 0, 0, _paint);
        }
        _paint.Shader = null;
    }

    private void DrawAround(SKCanvas canvas, TextBlock text, Color color, float width, Vector2 offset, float alpha)
    {
        _paint.Style = width > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        _paint.StrokeWidth = 2 * width;
        foreach (TextPart part in text.Parts)
        {
            _paint.Color = Pixels.ToColor(color, alpha * (part.Color?.A ?? 1));
            canvas.DrawText(part.Letters, offset.X, -offset.Y, _paint);
        }
        _paint.Style = SKPaintStyle.Fill;
    }
}

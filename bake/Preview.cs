/*
 * Draws each drawing that one SVG file yields into a single PNG, a column for each, with the light
 * ground above and the dark one below. The pictures come through StyleValues.Fill and Drawing, as
 * they do for the pack.
 */
using SkiaSharp;

namespace Bake;

/// <summary>Shows a drawing as it will look in the game, on a light and on a dark ground.</summary>
public static class Preview
{
    public static void Save(string svgFile, string pngFile, float scale)
    {
        SKPicture[] pictures = [.. StyleValues.Around(svgFile).Fill(svgFile).Select(sprite => new Drawing(svgFile, sprite.Svg).Record())];

        const int margin = 16;
        int width = (int)MathF.Ceiling(pictures[0].CullRect.Width * scale) + margin;
        int height = (int)MathF.Ceiling(pictures[0].CullRect.Height * scale) + margin;
        using var bitmap = new SKBitmap(width * pictures.Length + margin, 2 * (height + margin));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(0xFF, 0xF7, 0xE6));
        using var dark = new SKPaint { Color = new SKColor(0x2F, 0x5D, 0x62) };
        canvas.DrawRect(0, height + margin, bitmap.Width, height + margin, dark);
        for (int i = 0; i < 2 * pictures.Length; i++)
        {
            canvas.Save();
            // i / 2 picks the drawing and i % 2 the ground. For pictures of 100 by 50 at scale 1,
            // i = 3 lands at x = 16 + 116 = 132, y = 16 + 82 = 98.
            canvas.Translate(margin + i / 2 * width, margin + i % 2 * (height + margin));
            canvas.Scale(scale);
            // Keeps shapes that reach past the view box out of the neighbouring cells.
            canvas.ClipRect(pictures[i / 2].CullRect);
            canvas.DrawPicture(pictures[i / 2]);
            canvas.Restore();
        }
        using FileStream file = File.Create(pngFile);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}

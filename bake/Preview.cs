using SkiaSharp;

namespace Bake;

/// <summary>Shows a drawing as it will look in the game, on a light and on a dark ground.</summary>
public static class Preview
{
    public static void Save(string svgFile, string pngFile, float scale)
    {
        string contentFolder = Path.GetFullPath(svgFile);
        while (!File.Exists(Path.Combine(contentFolder, "styles.xml")))
            contentFolder = Path.GetDirectoryName(contentFolder) ?? throw BakeException.At(svgFile, 1, "no styles.xml lies in a folder above this file");
        using SKPicture picture = new Drawing(svgFile, new StyleValues(contentFolder).Fill(File.ReadAllText(svgFile), svgFile)).Record();

        const int margin = 16;
        int width = (int)MathF.Ceiling(picture.CullRect.Width * scale) + 2 * margin;
        int height = (int)MathF.Ceiling(picture.CullRect.Height * scale) + 2 * margin;
        // Tall drawings stand side by side, wide ones on top of each other.
        (int stepX, int stepY) = height > width ? (width, 0) : (0, height);
        using var bitmap = new SKBitmap(width + stepX, height + stepY);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(0xFFF6E4FF >> 8 | 0xFF000000));
        using var dark = new SKPaint { Color = new SKColor(0xFF2F5D62) };
        canvas.DrawRect(stepX, stepY, width, height, dark);
        for (int i = 0; i < 2; i++)
        {
            canvas.Save();
            canvas.Translate(margin + i * stepX, margin + i * stepY);
            canvas.Scale(scale);
            canvas.DrawPicture(picture);
            canvas.Restore();
        }
        using FileStream file = File.Create(pngFile);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}

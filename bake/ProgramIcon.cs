using SkiaSharp;

namespace Bake;

/// <summary>A square drawing in the form in which Windows wants a program's icon: one picture for each size that it shows.</summary>
public static class ProgramIcon
{
    private const int HeaderLength = 6, EntryLength = 16;

    private static readonly int[] Sizes = [16, 20, 24, 32, 40, 48, 64, 96, 256];

    public static void Save(string svgFile, string icoFile)
    {
        using SKPicture picture = StyleValues.Around(svgFile).Fill(svgFile).Select(sprite => new Drawing(svgFile, sprite.Svg).Record()).Single();
        byte[][] images = [.. Sizes.Select(size => Png(picture, size))];

        using var writer = new BinaryWriter(File.Create(icoFile));
        foreach (int number in (int[])[0, 1, images.Length])
            writer.Write((ushort)number);
        int place = HeaderLength + images.Length * EntryLength;
        foreach ((int size, byte[] image) in Sizes.Zip(images))
        {
            // Width and height, where 0 means 256; no palette; one plane of 32 bits.
            writer.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            writer.Write(image.Length);
            writer.Write(place);
            place += image.Length;
        }
        foreach (byte[] image in images)
            writer.Write(image);
    }

    private static byte[] Png(SKPicture picture, int size)
    {
        using var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(size / picture.CullRect.Width);
        canvas.DrawPicture(picture);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}

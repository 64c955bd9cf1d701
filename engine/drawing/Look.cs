using SkiaSharp;

namespace Lantern;

/// <summary>What happens to a sprite's colours; transparency apart, which costs nothing when drawing.</summary>
internal readonly record struct Look(uint Tint, MaterialEffect Effect, Gradient? Gradient)
{
    public static readonly Look Plain = new(0xFFFFFF, MaterialEffect.None, null);

    public static Look Of(Color color, Material? material, Gradient? gradient)
    {
        SKColor tint = Pixels.ToColor(color);
        return new Look((uint)(tint.Red << 16 | tint.Green << 8 | tint.Blue), material?.Effect ?? MaterialEffect.None, gradient);
    }

    /// <summary>The filter that does it to anything that is drawn; null when there is nothing to do.</summary>
    public SKColorFilter? CreateFilter()
    {
        (float r, float g, float b) = ((Tint >> 16 & 255) / 255f, (Tint >> 8 & 255) / 255f, (Tint & 255) / 255f);
        return Effect switch
        {
            MaterialEffect.Greyscale => SKColorFilter.CreateColorMatrix(
            [
                0.299f * r, 0.587f * r, 0.114f * r, 0, 0,
                0.299f * g, 0.587f * g, 0.114f * g, 0, 0,
                0.299f * b, 0.587f * b, 0.114f * b, 0, 0,
                0, 0, 0, 1, 0,
            ]),
            MaterialEffect.Silhouette => SKColorFilter.CreateBlendMode(new SKColor(Tint | 0xFF000000), SKBlendMode.SrcIn),
            _ => Tint == 0xFFFFFF ? null : SKColorFilter.CreateBlendMode(new SKColor(Tint | 0xFF000000), SKBlendMode.Modulate),
        };
    }
}

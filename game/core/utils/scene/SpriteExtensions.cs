using System.Numerics;

namespace Extensions;

public static class SpriteExtensions
{
    /// <summary>The pivot as a share of the sprite's size, from 0 to 1 inside it.</summary>
    public static Vector2 NormalizedPivot(this Sprite sprite) => sprite.Pivot / sprite.Size;

    /// <summary>Height by width.</summary>
    public static float AspectRatio(this Sprite sprite) => sprite.Size.Y / sprite.Size.X;
}

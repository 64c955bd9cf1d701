namespace Veltrane;

/// <summary>The pictures that texts show under one name.</summary>
public class InlineSpriteSet
{
    public string name = "";
    public Named<Sprite>[] sprites = [];

    public Sprite[] LoadSprites() => [.. sprites.Select(sprite => sprite.Asset).OfType<Sprite>()];

    public InlineSprites Load() => new() { Name = name, Sprites = LoadSprites() };
}

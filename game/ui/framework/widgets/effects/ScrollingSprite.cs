namespace UI;

/// <summary>A <see cref="ScrollingImage"/> for a thing of the world.</summary>
public class ScrollingSprite : ScrollingTexture
{
    protected override Graphic Target => Get<WorldSprite>()!;
}

namespace UI;

/// <summary>A <see cref="SpriteFlipBook"/> for a thing of the world.</summary>
public class SpriteRendererFlipBook : FlipBook
{
    [Authored]
    private WorldSprite targetImage = null!;

    protected override void Show(Sprite image) => targetImage.Sprite = image;
}

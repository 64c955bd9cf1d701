/*
 * Shows the sprites that the base class picks on an assigned picture.
 */
namespace UI;

public class SpriteFlipBook : FlipBook
{
    [Authored]
    private Picture targetImage = null!;

    protected override void Show(Sprite image) => targetImage.Sprite = image;
}

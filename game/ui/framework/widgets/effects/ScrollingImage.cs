/*
 * Scrolls the picture on its object; the base class does the moving.
 */
namespace UI;

public class ScrollingImage : ScrollingTexture
{
    protected override Graphic Target => Get<Picture>()!;
}

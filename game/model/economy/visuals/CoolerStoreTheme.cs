/*
 * Keeps the sprites, colors and name key of a crate's card and applies them to pictures. The
 * methods for title, background and border each hand their own sprite and color to ChangeImage.
 * There the caller's CardCustomType decides which of the two is used.
 */
using Localization;

namespace Veltrane;

/// <summary>How the store shows a crate's card.</summary>
public class CoolerStoreTheme
{
    public Named<Sprite> cardTitleBackgroundSprite;
    public Color cardTitleBackgroundColor;
    public Named<Sprite> cardBackgroundSprite;
    public Color cardBackgroundColor;
    public Named<Sprite> cardBorderSprite;
    public Color cardBorderColor;
    [Phrase]
    public string coolerNameLocKey = "";
    public Color infoBackgroundColor;
    public Color chancesTextColor;
    public Color rewardsBorderColor;
    public Color rewardsTextColor;
    public Color lightningColor;
    public Color lightningBackgroundColor;
    public Color lightningBorderColor;

    /// <summary>
    /// Translated on each read rather than stored.
    /// </summary>
    public string coolerName => Translator.Phrase(coolerNameLocKey);

    public void ChangeTitleBackground(Picture image, CardCustomType type) =>
        ChangeImage(image, cardTitleBackgroundSprite, cardTitleBackgroundColor, type);

    public void ChangeBackground(Picture image, CardCustomType type) =>
        ChangeImage(image, cardBackgroundSprite, cardBackgroundColor, type);

    public void ChangeBorder(Picture image, CardCustomType type) => ChangeImage(image, cardBorderSprite, cardBorderColor, type);

    /// <summary>
    /// Sets only one property: with Sprite the picture keeps its color, and with another value it
    /// keeps its sprite.
    /// </summary>
    public void ChangeImage(Picture image, Sprite? sprite, Color color, CardCustomType cardCustomType)
    {
        if (cardCustomType == CardCustomType.Sprite)
            image.Sprite = sprite;
        else
            image.Color = color;
    }
}

public enum CardCustomType
{
    Color,
    Sprite,
}

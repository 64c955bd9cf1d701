/*
 * Dresses card pictures in a rarity's look. The Change methods for upgrade titles, backgrounds and
 * borders pair a sprite field with a colour field and pass both to ChangeImage, which applies the
 * parts that the RarityCustomType flags ask for. Nothing is remembered about a picture, so each
 * call must name the picture again.
 */
namespace Veltrane;

/// <summary>The colours and images of a rarity's cards.</summary>
public class RarityColours
{
    public Named<Sprite> title;
    public Color upgradeTitleBackgroundColor = ColorExtensions.Blank;
    public Named<Sprite> background;
    public Color upgradeBackgroundColor = ColorExtensions.Blank;
    public Named<Sprite> border;
    public Color upgradeBorderColor = ColorExtensions.Blank;
    public Color borderColor = ColorExtensions.Blank;
    public Color lightningColor = ColorExtensions.Blank;
    public Color lightningBackgroundColor = ColorExtensions.Blank;
    public Color eventSwatchBorderColor = ColorExtensions.Blank;
    public Color eventSwatchColor = ColorExtensions.Blank;
    public Color upgradeNameColor = ColorExtensions.Blank;
    public Color upgradeRarityColor = ColorExtensions.Blank;
    public Color upgradeHighlightColor = ColorExtensions.Blank;
    public Color upgradeLightningBackgroundColor = ColorExtensions.Blank;
    public Color upgradeLightningColor = ColorExtensions.Blank;

    public void ChangeUpgradeTitleBackground(Picture? image, RarityCustomType type) =>
        ChangeImage(image, title, upgradeTitleBackgroundColor, type);

    public void ChangeUpgradeBackground(Picture? image, RarityCustomType type) =>
        ChangeImage(image, background, upgradeBackgroundColor, type);

    public void ChangeUpgradeBorder(Picture? image, RarityCustomType type) => ChangeImage(image, border, upgradeBorderColor, type);

    /// <summary>
    /// Shares its sprite with ChangeUpgradeBorder and differs from it only in the colour.
    /// </summary>
    public void ChangeBorder(Picture? image, RarityCustomType type) => ChangeImage(image, border, borderColor, type);

    /// <summary>
    /// Alters this object in place. Copies of a rarity's record share one RarityColours, so the new
    /// background shows in all of them.
    /// </summary>
    public void SetBackground(Sprite? sprite) => background = sprite;

    /// <summary>Changes what the type says; a sprite only takes the place of another.</summary>
    public void ChangeImage(Picture? image, Sprite? sprite, Color color, RarityCustomType rarityCustomType)
    {
        // A missing or vanished picture is skipped silently.
        if (image == null || !image.Exists()) return;
        // A picture without a sprite stays without one, and a null replacement leaves the old
        // sprite. The colour below is applied in either case.
        if (rarityCustomType.HasFlag(RarityCustomType.Sprite) && image.Sprite != null && sprite != null) image.Sprite = sprite;
        if (rarityCustomType.HasFlag(RarityCustomType.Color)) image.Color = color;
    }
}

/// <summary>
/// The values are bits: Color | Sprite is 3 and changes both, None changes nothing.
/// </summary>
[Flags]
public enum RarityCustomType
{
    None = 0,
    Color = 1,
    Sprite = 2,
}

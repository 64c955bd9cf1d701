/*
 * Colours the pictures that make up a card's face. SetTheme lets the given RarityColours treat
 * title, background and border, each with its own RarityCustomType, and sets the lightning and
 * notch colours itself. CharacterCardBase and GeneratorCardBase call it while they initialize,
 * unless their options turn the theme off.
 */
using Veltrane;

namespace Features.Cards;

/// <summary>Dresses the face of a card in the colours of a rarity.</summary>
public class Card : Component
{
    [Authored(Optional = true)]
    private RarityCustomType titleCustomType = RarityCustomType.None;

    [Authored(Optional = true)]
    private Picture? _title;

    [Authored(Optional = true)]
    private RarityCustomType backgroundCustomType = RarityCustomType.Sprite;

    [Authored(Optional = true)]
    private Picture? _background;

    [Authored(Optional = true)]
    private RarityCustomType borderCustomType = RarityCustomType.Color;

    [Authored(Optional = true)]
    private Picture? _borderDisplay;

    [Authored(Optional = true)]
    private Picture? _lightningBackgroundDisplay;

    [Authored(Optional = true)]
    private Picture? _lightningDisplay;

    [Authored(Optional = true)]
    private SceneObject? _eventNotchDisplay;

    [Authored(Optional = true)]
    private Picture? _eventNotchSwatch;

    /// <summary>An event's card also gets its notch, which nothing takes away again.</summary>
    public void SetTheme(RarityColours colorTheme, bool isEvent)
    {
        colorTheme.ChangeUpgradeTitleBackground(_title, titleCustomType);
        colorTheme.ChangeUpgradeBackground(_background, backgroundCustomType);
        colorTheme.ChangeBorder(_borderDisplay, borderCustomType);
        // The lightning pictures are optional; on a card without them the assignment is skipped.
        _lightningDisplay?.Color = colorTheme.lightningColor;
        _lightningBackgroundDisplay?.Color = colorTheme.lightningBackgroundColor;
        // Returning here leaves the notch as the template has it, so a card outside an event shows
        // whatever was authored.
        if (!isEvent) return;
        _eventNotchDisplay?.SetActive(true);
        _eventNotchSwatch?.Color = colorTheme.eventSwatchColor;
    }
}

/*
 * Gives both faces their rarity colours through Paint, which the derived classes call once they
 * have their currency. They also write the count label themselves, as its wording differs between
 * them.
 */
using Veltrane;

namespace Features.Cards;

/// <summary>One of the two faces of a revealed card.</summary>
public abstract class CoolerModalCardFace : Component
{
    [Authored(Optional = true)]
    private RarityCustomType _customType = RarityCustomType.Sprite;

    [Authored]
    private Picture _cardTitleDisplay = null!;

    [Authored]
    private Picture _cardBackgroundDisplay = null!;

    [Authored]
    protected Label cardCountStaticDisplay = null!;

    protected void Paint(ICurrency currency)
    {
        RarityColours colours = currency.RarityLooks().Colors;
        // The Card component is optional here; without one, only the title and background are
        // coloured.
        Get<Card>()?.SetTheme(colours, isEvent: false);
        colours.ChangeUpgradeTitleBackground(_cardTitleDisplay, _customType);
        colours.ChangeUpgradeBackground(_cardBackgroundDisplay, _customType);
    }
}

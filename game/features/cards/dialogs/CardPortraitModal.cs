using Features.Cards;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>The base of the dialogs about one person or collector, which wear the colours of its rarity.</summary>
public abstract class CardPortraitModal : Modal
{
    [Authored]
    protected Label _characterNameDisplay = null!;

    [Authored]
    protected Label _characterRarityDisplay = null!;

    [Authored]
    protected AddressableImage _characterImage = null!;

    /// <summary>Whether title, background and border take the rarity's colours, its pictures, or both.</summary>
    [Authored(Optional = true)]
    protected RarityCustomType customType = RarityCustomType.Color;

    [Authored(Optional = true)]
    private Picture? titleImage, backgroundImage, borderImage, highlightImage, lightningImage, lightningBackgroundImage, statsBackground;

    /// <summary>Shows name and picture from these looks, and the rarity of that currency.</summary>
    protected void ShowPortrait(ICurrencyVisualData visuals, ICurrency currency)
    {
        _characterNameDisplay.Text = visuals.CurrencyName;
        _characterRarityDisplay.Text = currency.RarityLooks().RarityName;
        _characterImage.ShowSprite(visuals.IconLarge);
    }

    protected void SetTheme(RarityColours theme, bool title = true, bool name = true)
    {
        if (title) theme.ChangeUpgradeTitleBackground(titleImage, customType);
        theme.ChangeUpgradeBackground(backgroundImage, customType);
        theme.ChangeUpgradeBorder(borderImage, customType);
        highlightImage?.Color = theme.upgradeHighlightColor;
        lightningImage?.Color = theme.upgradeLightningColor;
        lightningBackgroundImage?.Color = theme.upgradeLightningBackgroundColor;
        statsBackground?.Color = theme.lightningBackgroundColor;
        if (name) _characterNameDisplay.Color = theme.upgradeNameColor;
        _characterRarityDisplay.Color = theme.upgradeRarityColor;
    }

    /// <summary>Writes what the card's modifiers do at its first level, one to a label.</summary>
    protected static void ShowStats(IUpgradeableCurrency card, List<Label> stats)
    {
        foreach ((IModifierData modifier, Label stat) in UpgradeFacts.Modifiers(card).Zip(stats))
        {
            stat.Object.SetActive(true);
            stat.Text = UpgradeFacts.Boost(modifier, modifier.GetAmount(0));
        }
    }
}

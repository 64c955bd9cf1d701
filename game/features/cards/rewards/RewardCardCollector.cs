/*
 * Shows a collector's large picture, loaded through the addressable image, and the name, then
 * takes the rarity's colours through the base class. Amount and lock marks belong to RewardCard.
 */
using Veltrane;
using Vuxo.Utils;

namespace Features.Cards;

/// <summary>A reward of a collector's cards.</summary>
public class RewardCardCollector : RewardCardVariant
{
    [Authored]
    private Label _collectorNameTextDisplay = null!;

    [Authored]
    private AddressableImage _collectorAddressableImage = null!;

    public void Initialize(ICurrency currency, bool unlocked, double amount, bool forceMainTheme)
    {
        ICurrencyVisualData looks = currency.GetVisuals()!;
        _collectorAddressableImage.ShowSprite(looks.IconLarge);
        _collectorNameTextDisplay.Text = looks.CurrencyName;
        SetTheme(currency, forceMainTheme);
    }
}

/*
 * Shows a business's medium icon and name, then takes the rarity's colours through the base class.
 * Amount and lock marks belong to the RewardCard on the same object.
 */
using Veltrane;

namespace Features.Cards;

/// <summary>A reward of a business's cards.</summary>
public class RewardCardBusiness : RewardCardVariant
{
    [Authored]
    private Label _businessNameTextDisplay = null!;

    [Authored]
    private Picture _businessIconDisplay = null!;

    public void Initialize(ICurrency currency, bool unlocked, double amount, bool forceMainTheme)
    {
        ICurrencyVisualData looks = currency.GetVisuals()!;
        _businessIconDisplay.Sprite = looks.IconMedium;
        _businessNameTextDisplay.Text = looks.CurrencyName;
        SetTheme(currency, forceMainTheme);
    }
}

/*
 * Shows the reward icon of an event's currency and a name that is looked up with the amount, then
 * takes the rarity's colours through the base class.
 */
using Veltrane;

namespace Features.Cards;

/// <summary>A reward of an event's own currency.</summary>
public class RewardCardEventCurrency : RewardCardVariant
{
    [Authored]
    private Label _eventCurrencyNameTextDisplay = null!;

    [Authored]
    private Picture _eventCurrencyIconDisplay = null!;

    public void Initialize(ICurrency currency, double amount, bool forceMainTheme)
    {
        ICurrencyVisualData looks = currency.GetVisuals()!;
        _eventCurrencyIconDisplay.Sprite = looks.IconReward;
        _eventCurrencyNameTextDisplay.Text = looks.NameAfter(amount);
        SetTheme(currency, forceMainTheme);
    }
}

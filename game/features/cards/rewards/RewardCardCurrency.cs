using UI.Modals;
using Veltrane;

namespace Features.Cards;

/// <summary>A reward of a plain currency. The more there is of it, the bigger the pile in the picture.</summary>
public class RewardCardCurrency : RewardCardVariant
{
    [Authored]
    private Label _currencyNameTextDisplay = null!;

    [Authored]
    private Picture _currencyIconDisplay = null!;

    /// <param name="enableInfoModal">For a collector's token: a tap tells about the collector.</param>
    public void Initialize(ICurrency currency, double amount, bool forceMainTheme, bool enableInfoModal)
    {
        ICurrencyVisualData looks = currency.GetVisuals()!;
        Sprite? icon = looks.PurchaseTiers.Length > 0 ? looks.GetPurchaseTier(amount).thumbnail : looks.IconReward;
        _currencyIconDisplay.Sprite = icon;
        if (icon is not null) _currencyIconDisplay.Rect.Pivot = icon.NormalizedPivot();
        _currencyNameTextDisplay.Text = looks.NameAfter(amount);
        SetTheme(currency, forceMainTheme);
        if (enableInfoModal) OpenOnTap<CollectorInfoModal>(modal => modal.Initialize(currency));
    }
}

/*
 * Writes the count first, then the name, picture and colours from the currency's visual data. An
 * unknown currency changes nothing.
 */
using Localization;
using UI.Modals;
using Veltrane;
using Vuxo.Utils;

namespace Features.Cards;

/// <summary>The revealed face that only says what came, and how much of it.</summary>
public class CoolerModalGenericCard : CoolerModalCardFace
{
    [Authored]
    private AddressableImage _addressableImage = null!;

    [Authored]
    private Label _nameDisplay = null!;

    public void Initialize(CoolerModal.DisplayCurrencyAmount currencyAmount)
    {
        if (CoolerModalCard.FindCurrency(currencyAmount) is not { } currency) return;
        // Cards show the gain, so 3 to 8 gives "x5". Other currencies show the target amount,
        // shortened, with any bonus behind it.
        cardCountStaticDisplay.Text = currency is IUpgradeableCurrency
            ? $"x{currencyAmount.targetAmount - currencyAmount.startingAmount}"
            : AmountWithBonus(currencyAmount);
        // A character's card gets its count only; name, picture and colours stay as they are.
        if (currency is IUpgradeableCurrency { currencyData.CurrencyType: CurrencyType.CardCharacter }) return;
        ICurrencyVisualData looks = currency.GetVisuals()!;
        _nameDisplay.Text = looks.NameAfter(currencyAmount.targetAmount);
        _addressableImage.ShowSprite(looks.IconLarge);
        Paint(currency);
    }

    /// <summary>
    /// A bonus of zero or less is left out altogether, so no "+0" appears.
    /// </summary>
    private static string AmountWithBonus(CoolerModal.DisplayCurrencyAmount amount) =>
        "x" + Translator.AbbreviateNumberShort(amount.targetAmount)
        + (amount.bonusAmount > 0 ? $" <color=white>+{Translator.AbbreviateNumberShort(amount.bonusAmount)}</color>" : "");
}

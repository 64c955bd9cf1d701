/*
 * Fills the face from the currency's visual data: texts first, then the portrait, the colours and
 * at last the count. The portrait depends on whether the card is a business's, the count on two
 * separate switches for counting up and for animating.
 */
using System.Numerics;
using UI.Modals;
using Veltrane;
using Vuxo.Utils;

namespace Features.Cards;

/// <summary>The revealed face of a character's or business's card, which can count towards the next level.</summary>
public class CoolerModalCharacterCard : CoolerModalCardFace
{
    private const float BusinessScale = 0.45f, BusinessLift = 15;

    [Authored]
    private Label _cardRarityDisplay = null!;

    [Authored]
    private AddressableImage _characterAddressableImage = null!;

    [Authored]
    private Label _characterNameDisplay = null!;

    [Authored]
    private SceneObject newCardDisplay = null!;

    [Authored]
    private Picture _stickerDisplay = null!;

    [Authored]
    private CardCountDisplay _cardCountDisplay = null!;

    [Authored]
    private SceneObject cardCountStaticDisplayBackground = null!;

    [Authored]
    private SceneObject countAddedObj = null!;

    [Authored]
    private Label countAddedDisplay = null!;

    public void Initialize(CoolerModal.DisplayCurrencyAmount currencyAmount, bool countUp, bool animate, bool forceHideNew)
    {
        if (CoolerModalCard.FindCurrency(currencyAmount) is not { } currency) return;
        newCardDisplay.SetActive(!forceHideNew && currencyAmount.displayNew);
        // The badge is already set at this point, but a currency that can't be upgraded gets
        // nothing else.
        if (currency is not IUpgradeableCurrency card) return;
        _cardRarityDisplay.Text = card.RarityLooks().RarityName;
        _characterNameDisplay.Text = card.GetVisuals()!.CurrencyName;
        ShowPortrait(card);
        Paint(card);
        ShowCount(card, currencyAmount, countUp, animate);
    }

    private void ShowPortrait(IUpgradeableCurrency card)
    {
        Node portrait = _characterAddressableImage.Node;
        _characterAddressableImage.ShowSprite(card.GetVisuals()!.IconLarge);
        // Whatever isn't a business is treated as a character, so its visuals have to be
        // CharacterVisualData. A business has neither sticker nor rarity text, and its picture is
        // scaled to 0.45.
        bool isCharacter = card.currencyData.CurrencyType != CurrencyType.CardBusiness;
        _stickerDisplay.Object.SetActive(isCharacter);
        _cardRarityDisplay.Object.SetActive(isCharacter);
        if (isCharacter)
        {
            CharacterVisualData looks = card.GetVisuals<CharacterVisualData>()!;
            portrait.Pose(looks);
            _stickerDisplay.Sprite = looks.ModifierVisuals.ModifierIconSmall;
        }
        else
        {
            portrait.LocalScale = new Vector3(BusinessScale);
            portrait.LocalPosition += Vector3.UnitY * BusinessLift;
        }
    }

    private void ShowCount(IUpgradeableCurrency card, CoolerModal.DisplayCurrencyAmount amount, bool countUp, bool animate)
    {
        _cardCountDisplay.Object.SetActive(countUp);
        cardCountStaticDisplayBackground.SetActive(!countUp);
        countAddedObj.SetActive(animate);
        // This is the gain alone: from 3 to 8 it reads "x5". It depends on animate and not on
        // countUp, so it can stand beside either kind of count.
        if (animate) countAddedDisplay.Text = $"x{amount.targetAmount - amount.startingAmount}";
        // Counting up shows the held cards against what the next level needs, hence the level plus
        // one. The static text shows the target amount and adds a bonus only above zero: 8 with a
        // bonus of 2 reads "x8 + 2", without one "x8".
        if (countUp)
            _cardCountDisplay.SetAmount(amount.startingAmount, amount.targetAmount, card.CanUpgrade(), card.currentLevel + 1, (float)card.CardsNeeded(), animate);
        else
            cardCountStaticDisplay.Text = amount.bonusAmount > 0 ? $"x{amount.targetAmount} + {amount.bonusAmount}" : $"x{amount.targetAmount}";
    }
}

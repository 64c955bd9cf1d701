/*
 * Shows a character's portrait, name, rarity and modifier, then sets the theme and the "new"
 * badge. Initialize has to come before EnableInfoModal, because the dialog opened by a tap is
 * given the currency stored there.
 */
using UI.Modals;
using Veltrane;
using Vuxo.Utils;

namespace Features.Cards;

/// <summary>A reward of somebody's cards.</summary>
public class RewardCardCharacter : RewardCardVariant
{
    [Authored]
    private Label _rarityTextDisplay = null!;

    [Authored]
    private Label _characterNameTextDisplay = null!;

    [Authored]
    private Picture _characterImageDisplay = null!;

    [Authored]
    private AddressableImage _characterAddressableImage = null!;

    [Authored]
    private Picture _modifierImageDisplay = null!;

    [Authored]
    private SceneObject newCardBadge = null!;

    private IUpgradeableCurrency _upgradeableCurrency = null!;

    public void Initialize(ICurrency currency, bool unlocked, double amount, bool forceMainTheme, bool forceHideNewBadge)
    {
        // The cast throws for a currency that can't be upgraded, before anything is shown.
        _upgradeableCurrency = (IUpgradeableCurrency)currency;
        CharacterVisualData looks = currency.GetVisuals<CharacterVisualData>()!;
        _characterAddressableImage.ShowSprite(looks.IconLarge);
        _characterNameTextDisplay.Text = looks.CurrencyName;
        _rarityTextDisplay.Text = currency.RarityLooks().RarityName;
        _modifierImageDisplay.Sprite = looks.ModifierVisuals.ModifierIconSmall;
        _characterImageDisplay.Node.Pose(looks);
        SetTheme(currency, forceMainTheme);
        // An unlocked card counts as new if the player never obtained it or it is still flagged as
        // new. A locked card has no badge, nor has one whose caller forces it hidden.
        newCardBadge.SetActive(unlocked && !forceHideNewBadge && (!currency.obtained || _upgradeableCurrency.isNew));
    }

    public void HideNewBadge() => newCardBadge.SetActive(false);

    /// <summary>From now on a tap tells who this is.</summary>
    public void EnableInfoModal() => OpenOnTap<CharacterInfoModal>(modal => modal.Initialize(_upgradeableCurrency));
}

/*
 * Fills the dialog once, in Initialize, from the currency's current level and the first modifier
 * that changes there; the sound waits for OnShown, and the button only closes.
 */
using Veltrane;
using Vuxo.Audio;

namespace UI.Modals;

/// <summary>A plainer result of a business's upgrade than <see cref="GeneralUpgradeSuccessModal"/>, which the game opens instead.</summary>
public class BusinessUpgradeSuccessModal : Modal
{
    [Authored]
    private Button _continueButton = null!;

    [Authored]
    private Label _businessNameDisplay = null!, _levelDisplay = null!, _multiplierDisplay = null!;

    [Authored]
    private Picture _businessDisplay = null!, _statIcon = null!;

    [Authored]
    private string upgradeSound = "";

    public void Initialize(IUpgradeableCurrency upgradeableCurrency)
    {
        base.Initialize();
        _continueButton.Clicked.Add(Close);
        // Read once, so that the modifier, its amount and the displayed level all speak of the
        // same level.
        int level = upgradeableCurrency.currentLevel;
        // Further changed modifiers are not shown. With none, the icon and the multiplier keep
        // what was authored, and a warning is logged.
        if (upgradeableCurrency.getChangedModifiersForLevel(level) is [var changed, ..])
        {
            _statIcon.Sprite = UpgradeFacts.CategoryLook(changed)?.ModifierRewardIcon;
            _multiplierDisplay.Text = UpgradeFacts.Multiplier(changed.GetAmount(level));
        }
        else
        {
            Debug.LogWarning("UpgradeableCurrency has no changed modifier in this upgrade, so the modal is showing its defaults; this should be fixed.");
        }
        _businessNameDisplay.Text = upgradeableCurrency.GetVisuals()!.CurrencyName;
        _businessDisplay.Sprite = upgradeableCurrency.GetVisuals()!.IconMedium;
        _levelDisplay.Text = level.ToStringFromZeroIndexed();
    }

    public override void OnShown()
    {
        base.OnShown();
        Sounds.PlaySound(upgradeSound);
    }
}

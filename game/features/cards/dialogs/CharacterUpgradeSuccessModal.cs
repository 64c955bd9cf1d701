using Features.Cards;
using Localization;
using Veltrane;
using Vuxo.Audio;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Celebrates a person's new level. The collectors' celebration has it as a part.</summary>
public class CharacterUpgradeSuccessModal : Modal
{
    [Authored]
    private AddressableImage _characterDisplay = null!;

    [Authored]
    private Label _characterLevelDisplay = null!;

    [Authored]
    private Slider _levelSlider = null!;

    [Authored]
    private Label _progressDisplay = null!;

    [Authored]
    private Picture backgroundImage = null!, lightningBackgroundImage = null!, borderImage = null!;

    [Authored]
    private Button _confirmButton = null!;

    /// <summary>Heard when the level's number changes.</summary>
    [Authored]
    private string characterUpgradeSuccess = "";

    private IUpgradeableCurrency _upgradeableCurrency = null!;

    public override Button? PositiveButton => _confirmButton;

    public void Initialize(IUpgradeableCurrency upgradeableCurrency)
    {
        base.Initialize();
        IUpgradeableCurrency card = _upgradeableCurrency = upgradeableCurrency;
        RarityColours theme = card.RarityLooks().Colors;
        backgroundImage.Color = theme.lightningBackgroundColor;
        lightningBackgroundImage.Color = theme.lightningColor;
        theme.ChangeBorder(borderImage, RarityCustomType.Color);
        _characterDisplay.ShowSprite(card.GetVisuals()!.IconLarge);
        // Players count from 1, so this is the level that the card had before.
        _characterLevelDisplay.Text = $"{card.currentLevel}";
        _progressDisplay.Text = card.isMaxLevel ? $"<size=70%>{Translator.Phrase("generic_maxlevel_label")}</size>" : card.CountText();
        _levelSlider.Value = card.levelProgress;
    }

    /// <summary>Shows the new level in place of the old one.</summary>
    public void OnChangeLevel()
    {
        Sounds.PlaySound(characterUpgradeSuccess);
        _characterLevelDisplay.Text = _upgradeableCurrency.currentLevel.ToStringFromZeroIndexed();
    }

    /// <summary>Goes on to what the level brings: in the town, if it can be seen there now.</summary>
    public void Confirm()
    {
        if (!_screenManager.ShowUpgradeInTown(_upgradeableCurrency))
            _screenManager.ShowModal<GeneralUpgradeSuccessModal>(forceToTopOfQueue: false)?.Initialize(_upgradeableCurrency, showMainScreenUpgradeAnimation: false);
        Close();
    }
}

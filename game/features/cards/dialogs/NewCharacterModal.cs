using Features.Cards;
using Localization;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Introduces somebody whose card the player has just got. No tutorial interrupts it.</summary>
public class NewCharacterModal : Modal
{
    [Authored]
    private Label characterNameDisplay = null!;

    [Authored]
    private Label multiplierTargetName = null!;

    [Authored]
    private Label startingMultiplierDisplay = null!;

    [Authored]
    private Label targetMultiplierDisplay = null!;

    [Authored]
    private AddressableImage characterDisplay = null!;

    [Authored]
    private Picture modifierIcon = null!;

    [Authored]
    private Picture arrowIcon = null!;

    [Authored]
    private Label characterLevelDisplay = null!;

    [Authored]
    private Label cardCountDisplay = null!;

    [Authored]
    private Slider levelProgressBar = null!;

    private IUpgradeableCurrency _upgradeableCurrency = null!;

    public override Button? PositiveButton => _closeButton;

    public void Initialize(IUpgradeableCurrency upgradeableCurrency)
    {
        base.Initialize();
        IUpgradeableCurrency card = _upgradeableCurrency = upgradeableCurrency;
        ICurrencyVisualData visuals = card.GetVisuals()!;
        characterNameDisplay.Text = visuals.CurrencyName;
        characterDisplay.ShowSprite(visuals.IconLarge);
        characterLevelDisplay.Text = $"{card.currentLevel}";
        cardCountDisplay.Text = card.CountText();
        levelProgressBar.Value = card.levelProgress;
        IModifierData[] modifiers = UpgradeFacts.Modifiers(card);
        SetModifier(modifiers[ModifierToShow(modifiers)]);
        // Until here the button only closes, which is the way out of a dialog that could not be filled.
        _closeButton!.Clicked.Clear();
        _closeButton.Clicked.Add(OnConfirm);
    }

    /// <summary>The first of them, unless it does nothing yet and there is a second.</summary>
    public int ModifierToShow(IReadOnlyList<IModifierData> modifiers) =>
        modifiers.Count == 1 || UpgradeFacts.Differ(modifiers[0].GetAmount(_upgradeableCurrency.currentLevel), 1) ? 0 : 1;

    public void SetModifier(IModifierData modifier)
    {
        double amount = modifier.GetAmount(_upgradeableCurrency.currentLevel);
        string icon = SpriteTag.Of(UpgradeFacts.CategoryLook(modifier)?.InlineSprite);
        multiplierTargetName.Text = UpgradeFacts.TargetName(modifier, DependencyContainer.Resolve<IStaticDataManager>());
        modifierIcon.Sprite = UpgradeFacts.ModifierLook(_upgradeableCurrency).ModifierIconSmall;
        startingMultiplierDisplay.Text = icon + "x1";
        targetMultiplierDisplay.Text = icon + UpgradeFacts.Multiplier(amount);
        bool changes = UpgradeFacts.Differ(amount, 1);
        arrowIcon.Object.SetActive(changes);
        targetMultiplierDisplay.Object.SetActive(changes);
    }

    /// <summary>Closes, and shows the newcomer at work if that can be seen in the town now.</summary>
    public void OnConfirm()
    {
        if (!_screenManager.InBossBattle) _screenManager.ShowUpgradeInTown(_upgradeableCurrency);
        Close();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        PausePlotPointPlayback();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ResumePlotPointPlayback();
    }
}

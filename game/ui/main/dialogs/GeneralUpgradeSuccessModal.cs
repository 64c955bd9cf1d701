/*
 * Presents the result of a card upgrade: who profits, and one or two lines with the modifiers'
 * values at the card's current level. Initialize reads the card's modifiers, takes the target's
 * name and icon from the first, and gives a line to each of the first two. With a single modifier
 * the lower line is hidden and its room is taken out of the layout. The town animation waits for
 * the confirm button.
 */
using Veltrane;
using Vuxo.Audio;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Shows whom a card's new level helps, and by how much.</summary>
public class GeneralUpgradeSuccessModal : Modal
{
    /// <summary>The room that a line about a modifier takes.</summary>
    private const float LineHeight = 128;

    [Authored]
    private Picture modifierIconDisplay = null!;

    [Authored]
    private AddressableImage modifierAddressableImage = null!;

    [Authored]
    private Label modifierTargetNameDisplay = null!;

    /// <summary>Both have room for two lines at first.</summary>
    [Authored]
    private LayoutRect modifierResizeContainer = null!, modifierDisplayContainer = null!;

    [Authored]
    private CharacterUpgradeModifierDisplay upperModifierDisplay = null!, lowerModifierDisplay = null!;

    [Authored]
    private string modalSoundEffect = "";

    [Authored]
    private Button _confirmButton = null!;

    public override Button? PositiveButton => _confirmButton;

    /// <param name="showMainScreenUpgradeAnimation">Whether the town shows the upgrade when the player confirms, if there is anything to see.</param>
    public void Initialize(IUpgradeableCurrency card, bool showMainScreenUpgradeAnimation)
    {
        base.Initialize();
        CloseAfter(_confirmButton, () =>
        {
            if (showMainScreenUpgradeAnimation) _screenManager.ShowUpgradeInTown(card);
        });
        // The card needs at least one modifier, since the first is read without a check. A third
        // or later one isn't shown.
        IModifierData[] modifiers = UpgradeFacts.Modifiers(card);
        ShowTarget(modifiers[0]);
        ShowStep(upperModifierDisplay, card, modifiers[0]);
        if (modifiers.Length > 1) ShowStep(lowerModifierDisplay, card, modifiers[1]);
        else DropLowerLine();
    }

    /// <summary>Called by the dialog's motion.</summary>
    public void PlaySoundEffect() => Sounds.PlaySound(modalSoundEffect);

    private static void ShowStep(CharacterUpgradeModifierDisplay line, IUpgradeableCurrency card, IModifierData modifier)
    {
        line.Initialize(card, modifier, null, null);
        line.Refresh(card.currentLevel, onlyShowCurrentLevel: false, hideEmptyModifiers: false);
    }

    private void ShowTarget(IModifierData modifier)
    {
        var staticData = DependencyContainer.Resolve<IStaticDataManager>();
        modifierTargetNameDisplay.Text = UpgradeFacts.TargetName(modifier, staticData);
        // A modifier that affects all has a category icon at hand, which is set directly. One with
        // a single target has its icon loaded through the addressable image instead. If that
        // target has no look, the icon stays as it is.
        if (modifier.affectAll)
        {
            modifierIconDisplay.Sprite = UpgradeFacts.CategoryLook(modifier)?.ModifierIconLarge;
            modifierIconDisplay.Color = Color.White;
        }
        else if (UpgradeFacts.TargetLook(modifier, staticData) is { } business)
        {
            // Subscribed before the load is asked for, so that a load which finishes at once is
            // still heard.
            modifierAddressableImage.onLoadComplete += FitIcon;
            modifierAddressableImage.ShowSprite(business.IconLarge);
        }
    }

    private void FitIcon()
    {
        LayoutRect icon = modifierIconDisplay.Rect;
        icon.Pivot = modifierIconDisplay.Sprite!.NormalizedPivot();
        // The width stays and the height follows. The ratio is used as height per width: a width
        // of 200 and a ratio of 1.5 give a height of 300.
        icon.SetSize(Axis.Vertical, icon.Width * modifierIconDisplay.Sprite!.AspectRatio());
    }

    private void DropLowerLine()
    {
        lowerModifierDisplay.Object.SetActive(false);
        // Both containers lose the same 128, so 256 becomes 128. The cut is relative to the
        // present height, so a second call would shrink them again.
        modifierResizeContainer.SetSize(Axis.Vertical, modifierResizeContainer.Height - LineHeight);
        modifierDisplayContainer.SetSize(Axis.Vertical, modifierDisplayContainer.Height - LineHeight);
    }
}

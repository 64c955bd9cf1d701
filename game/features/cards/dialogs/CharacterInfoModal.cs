/*
 * Fills a dialog about one card: colours, portrait, stats, and the icon and name of what its main
 * modifier acts on. Initialize does all of it in one pass and calls TargetName last.
 */
using Features.Cards;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells what somebody does for the town.</summary>
public class CharacterInfoModal : CardPortraitModal
{
    [Authored]
    private Label modifierNameDisplay = null!;

    [Authored]
    private Picture modifierIconDisplay = null!;

    [Authored]
    private Button _confirmButton = null!;

    [Authored]
    private List<Label> _stats = [];

    public override Button? PositiveButton => _confirmButton;

    public override Button? NegativeButton => _closeButton;

    public void Initialize(IUpgradeableCurrency character)
    {
        base.Initialize();
        SetTheme(character.RarityLooks().Colors);
        ShowPortrait(character.GetVisuals()!, character);
        ShowStats(character, _stats);
        // An empty requirement list below the last level counts as bad data: the error is logged
        // and the modifier's icon and name are left alone, though portrait and stats are already
        // filled. At the last level the list isn't looked up.
        if (!character.isMaxLevel && UpgradeFacts.Requirements(character).Length == 0)
        {
            Debug.LogError("This character has no upgrade requirements");
            return;
        }
        modifierIconDisplay.Sprite = UpgradeFacts.ModifierLook(character).ModifierIconSmall;
        modifierNameDisplay.Text = TargetName(character);
    }

    private string TargetName(IUpgradeableCurrency character)
    {
        IModifierData modifier = UpgradeFacts.MainModifier(character);
        string target = UpgradeFacts.TargetName(modifier, DependencyContainer.Resolve<IStaticDataManager>());
        if (target != "") return target;
        return DependencyContainer.Resolve<IContent>() is IEventContent
            ? Translator.Phrase(UpgradeFacts.ModifierLook(character).ModifierName ?? "")
            : "CHARACTER--NAME";
    }
}

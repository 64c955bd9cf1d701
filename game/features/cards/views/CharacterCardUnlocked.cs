/*
 * Adds the modifier icon, the new badge and the tap behaviour to the levelled view of
 * UnlockedCardView. Initialize stores the options, fills the face through CharacterCardBase and
 * calls Show, which subscribes and refreshes. CollectorCardUnlocked initializes this component too
 * and borrows its MarkSeen.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Features.Cards;

/// <summary>Somebody whom the player has met. A tap leads to their next level.</summary>
public class CharacterCardUnlocked : UnlockedCardView
{
    [Authored]
    private Picture _modifierIcon = null!;

    [Authored]
    private Picture _newBadge = null!;

    /// <summary>Called after every tap.</summary>
    public Action? OnClick;

    private CharacterCardOptions _characterCardOptions = null!;
    private ScreenManager _screenManager = null!;

    protected override bool ShowsNotificationIcon => _characterCardOptions.showNotificationIcon;

    protected override bool ShowsRequirements => _characterCardOptions.showRequirements;

    public void Initialize(IUpgradeableCurrency currency, CharacterCardOptions? options)
    {
        // Must be set before Show, because the refresh that Show runs reads the options through
        // the two overrides.
        _characterCardOptions = options ?? throw new ArgumentException("Character card options are required");
        _screenManager = PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>();
        Get<CharacterCardBase>()!.Initialize(currency, new CharacterCardBaseOptions { rootObject = options.rootContainer });
        _modifierIcon.Sprite = currency.GetVisuals<CharacterVisualData>()!.ModifierVisuals.ModifierIconSmall;
        Show(currency);
    }

    public void OnCardClicked()
    {
        MarkSeen();
        // A click action given by the screen replaces both modals; otherwise upgradeModalEnabled
        // picks between them.
        if (_characterCardOptions.clickAction is { } action)
            action();
        else if (_characterCardOptions.upgradeModalEnabled)
            _screenManager.ShowModal<CharacterUpgradeModal>(forceToTopOfQueue: false)?.Initialize(_upgradeableCurrency);
        else
            _screenManager.ShowModal<CharacterInfoModal>(forceToTopOfQueue: true)?.Initialize(_upgradeableCurrency);
        OnClick?.Invoke();
    }

    protected override void Refresh()
    {
        base.Refresh();
        // The base class hides only the progress display, so the level is hidden here as well.
        if (!ShowsRequirements) _levelDisplay.Object.SetActive(false);
        // A forced card may show somebody the player doesn't own, and then new means not owned
        // yet: with obtained false the badge can show, with obtained true it can't, whatever isNew
        // says.
        bool isNew = _characterCardOptions.forceUnlocked ? !_upgradeableCurrency.obtained : _upgradeableCurrency.isNew;
        _newBadge.Object.SetActive(_characterCardOptions.showNewIcon && isNew);
    }
}

/*
 * Keeps level, card count, progress and upgrade signs up to date for the unlocked views of
 * characters and businesses. A subclass stores its options and calls Show, which resolves the
 * services, subscribes and refreshes. From then on events lead to Refresh or SetNotificationIcon,
 * and OnEnabled subscribes anew each time the view comes on.
 */
using Core;
using Veltrane;

namespace Features.Cards;

/// <summary>The view of a card that can be levelled: its level, the cards held and needed, and whether it can rise now.</summary>
public abstract class UnlockedCardView : Component
{
    [Authored]
    private SceneObject _progressDisplay = null!;

    [Authored]
    private Slider _levelProgress = null!;

    [Authored]
    protected Label _levelDisplay = null!;

    [Authored]
    private Label _cardCountDisplay = null!;

    [Authored]
    private Picture _notificationIcon = null!;

    [Authored]
    private SceneObject _isUpgradeableAnimation = null!;

    [Authored]
    private SceneObject _isUpgradeableBadge = null!;

    protected IUpgradeableCurrency _upgradeableCurrency = null!;
    /// <summary>
    /// Set at the end of Show; before that, OnEnabled has no currency to follow.
    /// </summary>
    protected bool _initialized;
    private IActionManager _actionManager = null!;
    private ICurrency? _softCurrency;

    /// <summary>
    /// Read during Show, so a subclass must have its options in place by then.
    /// </summary>
    protected abstract bool ShowsNotificationIcon { get; }

    protected abstract bool ShowsRequirements { get; }

    /// <summary>Takes the mark of a new card away, and tells all who show it.</summary>
    public void MarkSeen()
    {
        _upgradeableCurrency.currencySavedData.isNew = false;
        var changed = _actionManager.GetEvent<CurrencyChangedEvent>();
        changed.currency = _upgradeableCurrency;
        // Queued for this currency, so the views that follow it, this one included, refresh and
        // drop their mark.
        _actionManager.QueueEvent(changed, _upgradeableCurrency);
    }

    protected void Show(IUpgradeableCurrency currency)
    {
        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        _upgradeableCurrency = currency;
        _actionManager = services.Resolve<IActionManager>();
        _softCurrency = services.Resolve<ICurrencyManager>().GetCurrency(services.Resolve<IContent>().contentData.SoftCurrencyId);
        // A view created on an active card has already been through OnEnabled, which did nothing
        // as _initialized was false, so it subscribes here. On an inactive card this is skipped,
        // and OnEnabled subscribes later.
        if (ActiveAndEnabled) BindEvents();
        Refresh();
        _initialized = true;
    }

    protected override void OnEnabled()
    {
        if (!_initialized) return;
        BindEvents();
        Refresh();
    }

    private void BindEvents()
    {
        this.ListenWhileEnabled<UpgradeCurrencyAction>(_actionManager, _ => Refresh(), _upgradeableCurrency);
        this.ListenWhileEnabled<CurrencyChangedEvent>(_actionManager, _ => Refresh(), _upgradeableCurrency);
        // The soft currency bears only on whether an upgrade is possible, so its changes refresh
        // the signs and not the texts.
        this.ListenWhileEnabled<CurrencyChangedEvent>(_actionManager, _ => SetNotificationIcon(), _softCurrency);
    }

    protected virtual void Refresh()
    {
        SetNotificationIcon();
        _cardCountDisplay.Text = _upgradeableCurrency.CountText();
        // Levels count from 0, so a card at currentLevel 0 shows "1".
        _levelDisplay.Text = $"{_upgradeableCurrency.currentLevel + 1}";
        // At the last level the bar is simply full, whatever levelProgress says.
        if (ShowsRequirements) _levelProgress.Value = _upgradeableCurrency.isMaxLevel ? 1 : _upgradeableCurrency.levelProgress;
        else _progressDisplay.SetActive(false);
    }

    private void SetNotificationIcon()
    {
        // A failure is logged and goes no further, so Refresh still sets the count, level and
        // progress; signs not yet reached keep their state.
        try
        {
            bool canUpgrade = _upgradeableCurrency.CanUpgrade();
            _isUpgradeableAnimation.SetActive(canUpgrade);
            _isUpgradeableBadge.SetActive(canUpgrade);
            // Only this icon obeys ShowsNotificationIcon; the animation and badge depend on
            // canUpgrade alone.
            _notificationIcon.Object.SetActive(ShowsNotificationIcon && canUpgrade);
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
        }
    }
}

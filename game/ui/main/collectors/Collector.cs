/*
 * Puts one collector entity on the screen and passes the player's taps on to it. Initialize has to
 * come first: it fills the fields and then switches the object on, so that OnEnabled can subscribe
 * to the entity's events. From then on those events drive icons, amount, animation and arrow,
 * while OnFrame moves the bar. A collection takes two steps: OnCollected notes in _unsprayed what
 * was paid, and SpawnCurrencyParticle lets it fly when the clip says so. If the object is switched
 * off in between, OnDisabled settles the noted amount.
 */
using Core;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>A collector in the town: it fills, and is tapped for what it has gathered or, meanwhile, for its card.</summary>
public class Collector : Component
{
    /// <summary>Less than a pixel of the bar: a cycle takes hours, and nothing is drawn anew for less.</summary>
    private const float VisibleProgress = 0.004f;

    private static readonly int Ready = Animator.Id("Ready"), Generating = Animator.Id("Generating"), Reward = Animator.Id("Reward");

    [Authored]
    private SceneObject _collectorPostPurchaseDisplayContainer = null!;

    /// <summary>What stands there until it is bought.</summary>
    [Authored(Optional = true)]
    private SceneObject? _collectorPrePurchaseDisplayContainer;

    [Authored(Optional = true)]
    private CollectorImage? _collectorImage;

    [Authored]
    private Label _collectorRewardPayoutAmount = null!;

    [Authored]
    private SceneObject _collectorCurrencySprayLocation = null!;

    [Authored]
    private Picture _collectorProgress = null!;

    [Authored]
    private Picture[] _collectorRewardIcons = null!;

    [Authored]
    private Anchor _anchor = null!;

    private DependencyContainer _container = null!;
    private IActionManager _actionManager = null!;
    private ScreenManager _screenManager = null!;
    private ActionItemManager _actionItemManager = null!;
    private ActionItem _actionItem = null!;
    private Animator? _animator;
    private ICollectorEntity _collectorEntity = null!;
    private ICurrency _rewardCurrency = null!;
    private IUpgradeableCurrency _upgradeableCollectorCurrency = null!;
    /// <summary>
    /// Guards the callbacks that can run before Initialize, when the entity and the managers are
    /// still null.
    /// </summary>
    private bool _initialized;

    /// <summary>What the last collection paid, until it has flown in.</summary>
    private (ICurrency Currency, double Amount)? _unsprayed;

    public Anchor Anchor => _anchor;

    private string Id => _collectorEntity.collectorEntityData.id;

    public void Initialize(ICollectorEntity collectorEntity)
    {
        // Switched off during the setup and on again at its end, so that OnEnabled runs once more
        // with all fields filled. An OnEnabled from before returns at once and subscribes to
        // nothing.
        Object.SetActive(false);
        _collectorEntity = collectorEntity;
        _container = PexilLoader.Instance.DependencyContainer!;
        _actionManager = _container.Resolve<IActionManager>();
        _screenManager = _container.Resolve<ScreenManager>();
        _animator = Get<Animator>();
        var currencies = _container.Resolve<ICurrencyManager>();
        _rewardCurrency = currencies.GetCurrency(collectorEntity.collectorBalanceData.payoutCurrencyId)!;
        _upgradeableCollectorCurrency = currencies.GetCurrency<IUpgradeableCurrency>(collectorEntity.collectorData.associatedUpgradeableCurrencyIds[0])!;

        MainScreen mainScreen = GetInParents<MainScreen>(inactive: true)!;
        _actionItemManager = mainScreen.ActionItemManager;
        _actionItem = new ActionItem(_anchor);
        // The anchor bears the same id that Spray and SkipSpray are given later, so the two have
        // to stay equal.
        _anchor.Name = Id;
        mainScreen.AnchorHandler!.AddAnchor(_anchor);
        // The player can leave from any screen, and the town's own hooks rest on all others.
        App.Focused += OnFocusChanged;
        // App outlives this object and would otherwise go on calling a collector that is
        // destroyed.
        UntilDestroyed(() => App.Focused -= OnFocusChanged);
        // Has to be set before the object is switched on, since OnEnabled does nothing without it.
        _initialized = true;
        Object.SetActive(true);
    }

    /// <summary>
    /// False before Initialize too, so it can be asked of a spare collector that never got an
    /// entity.
    /// </summary>
    public bool IsBought() => _initialized && _collectorEntity.IsBought();

    public void OnCollect()
    {
        // A refused collection leaves the animation and the arrow as they are.
        if (!_collectorEntity.Collect(1)) return;
        _animator?.SetTrigger(Reward);
        UpdateArrow();
    }

    public void ShowCollectorInfo()
    {
        // The counterpart of OnCollect: a collector that is ready doesn't open its card.
        if (_collectorEntity.CanCollect()) return;
        _screenManager.ShowModal<CollectorUpgradeModal>(forceToTopOfQueue: false)?.Initialize(_upgradeableCollectorCurrency, _collectorEntity, _rewardCurrency);
    }

    /// <summary>Tells what the collector waits for, while it isn't at work.</summary>
    public void ShowUnlockInfo() => _screenManager.ShowModal<CollectorInfoLockedModal>(forceToTopOfQueue: false)?.Initialize(
        _upgradeableCollectorCurrency, _collectorEntity, _container.Resolve<ICurrencyManager>().GetCurrency(_collectorEntity.collectorBalanceData.buyCurrencyId)!,
        _rewardCurrency, setTheme: false);

    /// <summary>Called by the clip of a collection, when the things should fly.</summary>
    public void SpawnCurrencyParticle()
    {
        // Matches only when an amount is noted. It is cleared afterwards, so neither a second call
        // from the clip nor OnDisabled handles the same payment again.
        if (_unsprayed is var (currency, amount)) _actionManager.Spray(currency, amount, Id, _collectorCurrencySprayLocation.Node.Center());
        _unsprayed = null;
    }

    /// <summary>Sets the one trigger and takes back the other, which an animator that was hidden may still hold.</summary>
    internal static void ShowReady(Animator? animator, bool ready)
    {
        animator?.ResetTrigger(ready ? Generating : Ready);
        animator?.SetTrigger(ready ? Ready : Generating);
    }

    protected override void OnEnabled()
    {
        // The listeners last only while the object is enabled. Whatever changed in the meantime
        // was missed, so the elements and the state are read anew after subscribing.
        if (!_initialized) return;
        this.ListenWhileEnabled<BuyCollectorPlayerAction>(_actionManager, _ => RefreshElements(), _collectorEntity);
        this.ListenWhileEnabled<CollectorPayoutChangedEvent>(_actionManager, _ => RefreshElements(), _collectorEntity);
        this.ListenWhileEnabled<CollectFromCollectorPlayerAction>(_actionManager, OnCollected, _collectorEntity);
        this.ListenWhileEnabled<CollectorStateChangedEvent>(_actionManager, _ => OnStateChanged(), _collectorEntity);
        RefreshElements();
        CheckCollectorState();
    }

    protected override void OnDisabled()
    {
        // The clip can't reach its spraying any more, so the noted amount goes to SkipSpray rather
        // than staying behind for a later collection's clip.
        if (_unsprayed is var (currency, amount)) _actionManager.SkipSpray(currency, amount, Id);
        _unsprayed = null;
    }

    protected override void OnFrame()
    {
        if (!_initialized || _collectorEntity.generatorState is not { } state) return;
        // A collector that is ready shows a full bar, whatever its progress says.
        float progress = state.canCollect ? 1 : state.progress;
        // Compared with what the bar shows, not with the last frame, so small steps add up: from
        // 0.500 a progress of 0.503 changes nothing, but 0.505 is drawn. The fall from 1 to 0
        // after a collection is far above the limit and shows at once.
        if (MathF.Abs(progress - _collectorProgress.FillAmount) >= VisibleProgress) _collectorProgress.FillAmount = progress;
    }

    private void OnFocusChanged(bool focused)
    {
        // Every collector gets this call. Clearing repeatedly does no harm, while reporting relies
        // on each one calling once, because the calls are counted.
        if (focused) CollectorNotificationDefinition.Clear();
        else CollectorNotificationDefinition.Report(_collectorEntity, _container);
    }

    /// <summary>
    /// Fixes the amount when the event comes: a payout of 50 and a count of 2 note 100. Without a
    /// rewarded currency nothing new is noted.
    /// </summary>
    private void OnCollected(CollectFromCollectorPlayerAction action)
    {
        // Its payout may be another by the time that it flies.
        if (action.rewardedCurrency is { } currency) _unsprayed = (currency, _collectorEntity.payout * action.count);
    }

    private void OnStateChanged()
    {
        // Only becoming ready sets an animator trigger here; the way back changes just the image
        // and the arrow.
        if (_collectorEntity.CanCollect())
        {
            CheckCollectorState();
            return;
        }
        // The collection's clip is left to play to its end.
        _collectorImage?.SetReadyState(false);
        UpdateArrow();
    }

    private void RefreshElements()
    {
        _collectorPostPurchaseDisplayContainer.SetActive(IsBought());
        _collectorPrePurchaseDisplayContainer?.SetActive(!IsBought());
        // Icons and amount are filled in only once it is bought; the purchase event calls this
        // method again.
        if (!IsBought()) return;
        foreach (Picture icon in _collectorRewardIcons) icon.Sprite = _rewardCurrency.rarityData.GetVisuals()?.Icon;
        _collectorRewardPayoutAmount.Text = $"{_collectorEntity.payout}";
    }

    /// <summary>
    /// Brings animator, image and arrow to the present state without waiting for an event, as is
    /// needed after enabling.
    /// </summary>
    private void CheckCollectorState()
    {
        bool ready = _collectorEntity.CanCollect();
        ShowReady(_animator, ready);
        _collectorImage?.SetReadyState(ready);
        UpdateArrow();
    }

    private void UpdateArrow()
    {
        // The same _actionItem is added and removed each time, so that the manager can find the
        // one it was given.
        if (_collectorEntity.CanCollect()) _actionItemManager.AddActionItem(_actionItem);
        else _actionItemManager.RemoveActionItem(_actionItem);
    }
}

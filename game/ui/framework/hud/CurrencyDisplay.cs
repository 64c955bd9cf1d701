using System.Collections;
using System.Numerics;
using Core;
using Localization;
using Services.StoreService;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>
/// How a screen shows what the player holds of a currency. What is earned flies in and is counted up icon by icon; what is spent
/// goes at once. Whatever becomes of an effect, the shown amount is right again a few seconds later. Its owner calls
/// <see cref="Update"/> each frame and <see cref="Destroy"/> at its end.
/// </summary>
public class CurrencyDisplay
{
    /// <summary>The seconds after a change in which the effects must have ended.</summary>
    public const float SPRAY_ANIMATION_TIMEOUT = 3;

    private static readonly WaitSeconds UntilEffectsHaveEnded = new(SPRAY_ANIMATION_TIMEOUT);

    /// <summary>How long an announced effect may take to come.</summary>
    private const float WatchdogTimeout = 30;

    private const int NumberNameSize = 60;

    /// <summary>They bring what they earned only when they are tapped.</summary>
    private static readonly string[] SlowCollectors = ["mg01_collector05_entity", "mg01_collector06_entity", "mg01_collector07_entity"];

    public Picture IconDisplay = null!;
    public Label AmountDisplay = null!;

    /// <summary>Where in the store the add button leads.</summary>
    public StoreScreen.StoreAnchors StoreAnchor;

    public Button? AddCurrencyButton;

    /// <summary>Whether large numbers have their names in full, on a second line.</summary>
    public bool abbreviateLong;

    public CurrencySprayDisplay _sprayDisplay = null!;

    /// <summary>What tutorials light up.</summary>
    public SceneObject? _glow;

    public SceneObject _iconObject = null!;

    private readonly Subscriptions _subscriptions = new();
    private readonly List<ExpectedCurrencyWatchdog> expectedCurrencyWatchdogs = [];
    private ActionLayer actionLayer = null!;
    private IActionManager actionManager = null!;
    private ScreenManager _screenManager = null!;
    private EntityStats? _stats;
    private ICurrency _currency = null!;
    private CurrencyDisplayType _displayType;
    private double displayedAmount;
    private ICondition? storeAvailableCondition;
    private Routine? _safetyRefresh;
    private int _activeSprayAnimations;

    public SceneObject Icon => _iconObject;

    public void Initialize(DependencyContainer container, ICurrency currency, Curve pulseCurve, Color textColor, CurrencyDisplayType currencyDisplayType)
    {
        _currency = currency;
        _displayType = currencyDisplayType;
        actionLayer = container.Resolve<ActionLayer>();
        actionManager = container.Resolve<IActionManager>();
        _screenManager = container.Resolve<ScreenManager>();
        _stats = container.Resolve<EntityStats>();

        _sprayDisplay.Initialize(pulseCurve);
        actionLayer.OnCurrencyChanged += OnCurrencyChanged;
        UnopenedCrates.Instance.Changed += DisplayTrustedAmount;
        _subscriptions.Add<CurrencyManuallySprayedEvent>(actionManager, OnCurrencyManuallySprayed);
        AddCurrencyButton?.Clicked.Add(OnAddCurrencyButton);
        IconDisplay.Sprite = currency.GetVisuals()?.IconSmall;
        AmountDisplay.Color = textColor;
        DisplayTrustedAmount();

        string storeUnlock = container.Resolve<ISharedContent>().SharedContentData.StoreScreenUnlockConditionId;
        storeAvailableCondition = container.Resolve<IConditionManager>().GetCondition(storeUnlock);
        OnStoreStateChanged();
        if (storeAvailableCondition is not null)
            _subscriptions.Add<ConditionMetEvent>(actionManager, OnStoreStateChanged, storeAvailableCondition);
    }

    /// <summary>Shows the amount as a whole number, but never more than the player has.</summary>
    public void Display(double amount)
    {
        displayedAmount = amount;
        double shown = Math.Min(Math.Round(Math.Max(amount, 0)), _currency.Get());
        AmountDisplay.Text = abbreviateLong
            ? Translator.AbbreviateNumber(shown, NumberNameSize, splitLines: true)
            : Translator.AbbreviateNumberShort(shown, NumberNameSize);
    }

    public void Update() => _sprayDisplay.Update();

    public void Destroy()
    {
        if (actionLayer is null) return;
        actionLayer.OnCurrencyChanged -= OnCurrencyChanged;
        UnopenedCrates.Instance.Changed -= DisplayTrustedAmount;
        _subscriptions.Clear();
    }

    public bool TryGetGlow(out SceneObject? glow)
    {
        glow = _glow;
        return glow.Exists();
    }

    /// <summary>Shows the amounts in another text from now on.</summary>
    public void UpdateAmountDisplay(Label text) => AmountDisplay = text;

    private void OnCurrencyChanged(CurrencyChangedEvent change)
    {
        if (change.currency != _currency) return;
        AmountDisplay.StopRoutine(_safetyRefresh);
        bool isEventReward = change.source == "event-rewards";
        if (change.sprayVisuals == SprayVisuals.Enabled && !isEventReward) EnsureUpdateAmountDisplay();
        if (change.difference < 0 || change.sprayVisuals == SprayVisuals.Disabled)
        {
            // A crate's dialog can be there before the change is told.
            if (UnopenedCrates.Instance.AmountOf(_currency.currencyData.id) > 0) DisplayTrustedAmount();
            else Display(displayedAmount + change.difference);
            EnsureUpdateAmountDisplay();
        }
        else if (change.sprayVisuals == SprayVisuals.ManuallyCalled && AmountDisplay.Object.ActiveInTree)
        {
            AmountDisplay.StartRoutine(CheckWatchdog(GameTime.Now + WatchdogTimeout, Expect(change, isTimed: true)));
        }
        else if (isEventReward)
        {
            SprayCurrency(change.location, change.difference, change.particleCount);
        }
        else if (SlowCollectors.Contains(change.source))
        {
            Expect(change, isTimed: false);
        }
        else
        {
            SprayCurrency(change.location, change.difference, change.particleCount, () =>
            {
                if (_activeSprayAnimations == 0 && expectedCurrencyWatchdogs.Count == 0) DisplayTrustedAmount();
            });
        }
    }

    /// <summary>Plays the effect that was announced for an earlier change, and counts it up.</summary>
    private void OnCurrencyManuallySprayed(CurrencyManuallySprayedEvent sprayed)
    {
        if (sprayed.currency != _currency) return;
        if (string.IsNullOrEmpty(sprayed.source))
        {
            Debug.LogError($"No source was provided for manual {_currency.currencyData.id} currency call!");
            return;
        }
        if (expectedCurrencyWatchdogs.Find(watchdog => watchdog.Matches(sprayed.source, sprayed.difference)) is not { } expected) return;
        expectedCurrencyWatchdogs.Remove(expected);
        if (sprayed.hidden)
        {
            Display(displayedAmount + sprayed.difference);
            return;
        }
        EnsureUpdateAmountDisplay();
        SprayCurrency(sprayed.location, sprayed.difference, sprayed.particleCount, DisplayTrustedAmount);
    }

    private void OnStoreStateChanged(ConditionMetEvent? met = null)
    {
        if (AddCurrencyButton.Exists()) AddCurrencyButton.Object.SetActive(storeAvailableCondition is { ConditionMet: true });
    }

    private void OnAddCurrencyButton()
    {
        Store store = PexilLoader.Instance.DependencyContainer!.Resolve<Store>();
        if (_displayType == CurrencyDisplayType.HardCurrency && !store.HasHardCurrencyLeft) store.ShowGetMoreCurrencyModal(_currency);
        else _screenManager.JumpToStoreAnchor(StoreAnchor);
    }

    private void SprayCurrency(Vector2 location, double difference, ParticleCount particleCount, Action? onComplete = null)
    {
        _activeSprayAnimations++;
        _sprayDisplay.SprayCurrency(_currency, location, difference, particleCount, OnIcon, () =>
        {
            _activeSprayAnimations--;
            onComplete?.Invoke();
        });

        void OnIcon(double amount)
        {
            if (IconDisplay.Exists()) Display(displayedAmount + amount);
        }
    }

    private void EnsureUpdateAmountDisplay()
    {
        // A hidden text can't wait.
        if (!AmountDisplay.Object.ActiveInTree) return;
        AmountDisplay.StopRoutine(_safetyRefresh);
        _safetyRefresh = AmountDisplay.StartRoutine(RefreshLater());
    }

    private IEnumerator RefreshLater()
    {
        yield return UntilEffectsHaveEnded;
        DisplayTrustedAmount();
    }

    /// <summary>All that the player has, but for what is still to be handed over.</summary>
    private void DisplayTrustedAmount()
    {
        if (!_stats.Exists()) return;
        double announced = expectedCurrencyWatchdogs.Where(watchdog => watchdog.IsTimed).Sum(watchdog => watchdog.ExpectedAmount);
        double held = (_currency as Currency)?.HeldAmount ?? 0;
        Display(_currency.Get() - announced - held - UnopenedCrates.Instance.AmountOf(_currency.currencyData.id));
    }

    private ExpectedCurrencyWatchdog Expect(CurrencyChangedEvent change, bool isTimed)
    {
        var watchdog = new ExpectedCurrencyWatchdog { ExpectedSource = change.source, ExpectedAmount = change.difference, IsTimed = isTimed };
        expectedCurrencyWatchdogs.Add(watchdog);
        return watchdog;
    }

    /// <summary>Shows the amount without its effect when that hasn't come in time.</summary>
    private IEnumerator CheckWatchdog(float expectedTime, ExpectedCurrencyWatchdog watchdog)
    {
        while (GameTime.Now < expectedTime) yield return null;
        if (!expectedCurrencyWatchdogs.Contains(watchdog)) yield break;
        OnCurrencyManuallySprayed(new CurrencyManuallySprayedEvent
        {
            currency = _currency,
            difference = watchdog.ExpectedAmount,
            source = watchdog.ExpectedSource,
            particleCount = ParticleCount.SimpleDynamic,
            hidden = true,
        });
    }

    /// <summary>An amount that the player has already, but which is only shown with its effect.</summary>
    public sealed class ExpectedCurrencyWatchdog
    {
        private const double Tolerance = 0.1;

        public required string ExpectedSource { get; init; }

        public required double ExpectedAmount { get; init; }

        /// <summary>Whether the amount stays hidden until its effect or the time-out comes. Others are shown after a moment.</summary>
        public bool IsTimed { get; init; }

        public bool Matches(string source, double amount) => ExpectedSource == source && Math.Abs(ExpectedAmount - amount) < Tolerance;
    }
}

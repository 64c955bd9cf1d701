/*
 * Draws the tile of a crate that can be claimed again after a wait. Initialize resolves what the
 * tile needs, fills in the fixed texts and pictures, and subscribes to the reward's events and the
 * button. From then on UpdateTile works out CurrentState and sets each part of the tile from it;
 * it runs every second, on the availability event and after a claim. Claim relies on the state
 * that UpdateTile stored last, so the two must stay in step.
 */
using Core;
using Core.Analytics;
using Core.Utils;
using Localization;
using Services.StoreService;
using Veltrane;

namespace UI;

/// <summary>The tile of the free crate, which can be opened each time its wait is over.</summary>
public class TimedCoolerStoreItem : Component
{
    private const int CoolerVisualDataSlot = 3;

    /// <summary>Who opens it on this day has learned all there is.</summary>
    private const int LastTutorialDay = 4;

    [Authored]
    private Button button = null!;

    [Authored]
    private Anchor anchor = null!;

    [Authored]
    private Picture coolerDisplay = null!;

    [Authored]
    private Picture cardBackground = null!;

    [Authored]
    private Sprite backgroundDisabledSprite = null!;

    [Authored]
    private Label headingDisplay = null!;

    [Authored]
    private Picture upgradeableCurrencyIcon = null!;

    [Authored]
    private Label upgradeableCurrencyRewardDisplay = null!;

    [Authored]
    private SceneObject availableDisplay = null!;

    [Authored]
    private SceneObject unlockedAlert = null!;

    [Authored]
    private SceneObject lockedMessage = null!;

    [Authored]
    private SceneObject timerDisplay = null!;

    [Authored]
    private Label timerProgressDisplay = null!;

    private CoolerVisualData _coolerVisualData = null!;
    private EntityStats _entityStats = null!;
    /// <summary>
    /// Null until Initialize has run, which is how UpdateTile knows that there is nothing to draw
    /// yet.
    /// </summary>
    private ITimedReward? _storeTimedReward;

    public enum ButtonStates
    {
        Locked = 0,

        /// <summary>The wait isn't over.</summary>
        Unavailable = 1,
        Available = 2,
    }

    public Button Button => button;

    public Anchor Anchor => anchor;

    public ButtonStates CurrentState { get; private set; }

    /// <param name="onBuy">Called when the crate has been claimed.</param>
    public void Initialize(Store store, Action onBuy)
    {
        DependencyContainer container = PexilLoader.Instance.DependencyContainer!;
        _entityStats = container.Resolve<EntityStats>();
        _storeTimedReward = _entityStats.StoreCoolerTimedReward!;
        _coolerVisualData = VisualDataManager.Instance.GetCoolerVisualData(CoolerVisualDataSlot)!;
        // Describe reads _coolerVisualData and _entityStats, so both must be set before this call.
        Describe(_storeTimedReward.timedRewardData, container.Resolve<IRewardManager>());

        var bus = container.Resolve<IActionManager>();
        this.Listen<TimedRewardAvailableEvent>(bus, _ => UpdateTile(), _storeTimedReward);
        this.Listen<GrantTimedRewardsAction>(
            bus, grant => FreeCoolerPrompts.AskAfter(store.TimedCoolerRewardModal(grant.CurrencyRewards, _coolerVisualData)), _storeTimedReward);
        button.Clicked.Add(() => Claim(onBuy));
        UpdateTile();
    }

    protected override void OnEnabled() => this.EverySecond(UpdateTile);

    private void Describe(ITimedRewardData data, IRewardManager rewards)
    {
        coolerDisplay.Sprite = _coolerVisualData.ImageLargeClosed;
        // Hours are rounded up: 5400 seconds is 1.5 hours and shows as 2.
        headingDisplay.Text = Translator.PhraseVar("timedcooler_body", Math.Ceiling(data.durationInSeconds / 3600.0));
        upgradeableCurrencyIcon.Sprite = _entityStats.SoftCurrency!.GetVisuals()!.IconMedium;
        // The reward is worked out as if the last claim lay endlessly far back, to go with the "up
        // to" wording below.
        var contents = new CoolerContents(rewards.GetReward(data.rewardId)!, _entityStats, new { secondsSinceLastClaim = double.MaxValue });
        upgradeableCurrencyRewardDisplay.Text = StoreText.UpTo(contents.SoftCurrency ?? 0, "{0} {1}");
    }

    private void UpdateTile()
    {
        if (_storeTimedReward is null) return;
        // The order decides: the remote switch opens the crate despite lock and wait, then the
        // lock hides the wait. A missing unlock condition counts as locked, because the pattern
        // needs an object whose ConditionMet is true.
        CurrentState = PexilRemoteConfig.Instance.ForceTimedCrateOpen ? ButtonStates.Available
            : _entityStats.StoreTrunkUnlockCondition is not { ConditionMet: true } ? ButtonStates.Locked
            : _storeTimedReward.CanClaim ? ButtonStates.Available : ButtonStates.Unavailable;
        bool isAvailable = button.Interactable = CurrentState == ButtonStates.Available;
        availableDisplay.SetActive(isAvailable);
        unlockedAlert.SetActive(isAvailable);
        lockedMessage.SetActive(CurrentState == ButtonStates.Locked);
        timerDisplay.SetActive(CurrentState == ButtonStates.Unavailable);
        if (isAvailable) _coolerVisualData.StoreTheme.ChangeBackground(cardBackground, CardCustomType.Sprite);
        else cardBackground.Sprite = backgroundDisabledSprite;
        // The time left is only written while the timer shows, which the lines above have just
        // settled.
        if (timerDisplay.Active) timerProgressDisplay.Text = TimeConverter.PrettyTime(_storeTimedReward.TimeRemaining);
    }

    private void Claim(Action onBuy)
    {
        // A tap is judged by the state of the last update, not by asking the reward again.
        if (CurrentState != ButtonStates.Available) return;
        _storeTimedReward!.GrantRewards(friendBonus: true, SprayVisuals.Disabled, ParticleCount.Default);
        _storeTimedReward.Claim();
        // The stage index counts from zero, so index 3 gives 3 + 1 = 4 and matches. Each claim on
        // that day gets here, hence the one-time event.
        if (_entityStats.CurrentStageIndex + 1 == LastTutorialDay)
            AnalyticsMediator.Instance.FireOneTimeEvent("OnRepeatTutorialComplete", platform => platform.OnTutorialComplete());
        // Comes after Claim so that CanClaim is read afresh, and before onBuy so that the callback
        // finds CurrentState up to date.
        UpdateTile();
        onBuy();
    }
}

using System.Numerics;
using Core;
using Core.Analytics;
using Core.Utils;
using Services.Advertising;
using UI.Modals;
using UI.Screens;
using Veltrane;
using Vuxo.Audio;

namespace UI;

/// <summary>Sends a plane across the town from time to time. A tap on it pays a stretch of the income; now and then a video multiplies that.</summary>
public class AirplaneController : Component
{
    /// <summary>What the plain reward is booked under.</summary>
    public const string RewardSource = "tappable_cash_reward";

    /// <summary>How far above the middle of the view it flies.</summary>
    [Authored(Optional = true)]
    private float planeHeight = -250;

    [Authored]
    private Animator animator = null!;

    [Authored]
    private LayoutRect airplane = null!;

    [Authored]
    private Template explosionEffect = null!;

    [Authored(Optional = true)]
    private string flapSound = "";

    private ScreenManager _screenManager = null!;
    private ITimerService _timerService = null!;
    private IAdvertisingManager _advertisingManager = null!;
    private EntityStats _entityStats = null!;
    private AirplaneSettings _settings = null!;
    private int _stageNumber;
    private bool _minimumIncomeMet;

    /// <summary>The earliest next flight, and the earliest next offer of a video, in milliseconds since 1970.</summary>
    private double cooldownComplete, multiplierCooldownComplete;

    private static InteractiveRewardSaveData SaveData => PlayerSaveState.Instance.CurrentSave.InteractiveRewardSaveData;

    private long Now => _timerService.timestampInMilliseconds;

    public bool IsPlaneUnlocked() => _stageNumber >= _settings.UnlockStage;

    /// <summary>Reads the settings, and begins the wait for the first flight.</summary>
    public void UpdateRemoteConfig()
    {
        PexilRemoteConfig config = PexilRemoteConfig.Instance;
        _settings = AirplaneSettings.For(_entityStats.CurrentContent, config);
        animator.Speed = config.TimedRewardSpeed;
        cooldownComplete = After(Now, config.TimedRewardInitialShowDelay);
        SaveData.startTimestampMs = (long)cooldownComplete;
        multiplierCooldownComplete = After(SaveData.multiplierTimestampMs, _settings.MultiplierCooldown);
    }

    /// <summary>Once the income has been high enough, it counts as such for the rest of the day.</summary>
    public void CheckIncomeRequirement() =>
        _minimumIncomeMet = _minimumIncomeMet || _entityStats.CalculateEarningsPerSecond() >= _settings.MinimumIncomeRate;

    public void ShowPlane()
    {
        airplane.Parent!.Object.Rect.AnchoredPosition = new Vector2(0, planeHeight);
        airplane.Object.SetActive(true);
        animator.Play("Fly");
        AnalyticsMediator.Report(platform => platform.OnAnimationCashOffered());
    }

    public void ResetTimer(bool resetMultiplierCooldown)
    {
        SaveData.Restart(Now, resetMultiplierCooldown);
        cooldownComplete = After(SaveData.startTimestampMs, _settings.Cooldown);
        multiplierCooldownComplete = After(SaveData.multiplierTimestampMs, _settings.MultiplierCooldown);
    }

    /// <summary>The plane has left untapped, and comes again sooner.</summary>
    public void PlaneEscapedClick()
    {
        airplane.Object.SetActive(false);
        SaveData.startTimestampMs = Now;
        cooldownComplete = After(Now, _settings.UntappedRetry);
    }

    public void PlaneClicked()
    {
        if (!airplane.Object.Active) return;
        ICurrency cash = _entityStats.GameCurrency!;
        double reward = _settings.RewardSeconds * (PexilRemoteConfig.Instance.TimedRewardLimitedByGeneratorSpeed
            ? _entityStats.CalculateEarningsInGivenTimeInSeconds(_settings.Cooldown)
            : _entityStats.CalculateEarningsPerSecond());
        Vector2 place = airplane.Center();
        var explosion = explosionEffect.Create<AirplaneExplosion>(Node);
        explosion.Node.LocalPosition = airplane.LocalPosition + new Vector3(0, planeHeight, 0);
        explosion.SetAmount(cash.GetVisuals()?.IconMedium, reward);
        airplane.Object.SetActive(false);
        animator.Play("Idle");

        SmartLogger.Log("AirplaneController.PlaneClicked - Checking if Video is available", SmartLoggerTags.AD_DEBUGGING);
        if (_settings.AdsEnabled && _advertisingManager.IsRewardedVideoAvailable(urgentCheck: true) && Now >= multiplierCooldownComplete)
        {
            _screenManager.ShowModal<TappableCashRewardModal>(forceToTopOfQueue: false)!.Show(cash, reward, _settings.AdMultiplier);
            ResetTimer(resetMultiplierCooldown: true);
            return;
        }
        AnalyticsMediator.Report(platform => platform.OnAnimationCashCollected(reward));
        cash.Add(reward, RewardSource, place, SprayVisuals.Enabled, ParticleCount.Default);
    }

    /// <summary>Called by the clip of the flight.</summary>
    public void PlayFlapSound() => Sounds.PlaySound(flapSound);

    protected override void OnCreated()
    {
        DependencyContainer container = PexilLoader.Instance.DependencyContainer!;
        _screenManager = container.Resolve<ScreenManager>();
        _timerService = container.Resolve<ITimerService>();
        _advertisingManager = container.Resolve<IAdvertisingManager>();
        _entityStats = container.Resolve<EntityStats>();
        _stageNumber = _entityStats.CurrentStageIndex + 1;
        UpdateRemoteConfig();
        _timerService.Moved += OnClockMoved;

        var bus = container.Resolve<IActionManager>();
        this.Listen<GeneratorStateChangedEvent>(bus, changed =>
        {
            if (changed.currentState == GeneratorStateType.AutoCollect) CheckIncomeRequirement();
        });
        this.Listen<GeneratorPayoutChangedEvent>(bus, _ => CheckIncomeRequirement());
        this.Listen<GeneratorSpeedChangedEvent>(bus, _ => CheckIncomeRequirement());
        CheckIncomeRequirement();
    }

    /// <summary>It comes with the map, but flies in the view: wherever the player has scrolled to, it can be seen.</summary>
    protected override void OnStarted()
    {
        if (GetInParents<ScrollView>() is { } view) Node.SetParent(view.Node, keepWorldPlace: false);
    }

    protected override void OnFixedStep()
    {
        if (!_settings.Enabled || !_minimumIncomeMet || !IsPlaneUnlocked() || Now < cooldownComplete) return;
        if (_screenManager.ActiveModal is not null || _screenManager.GetActiveScreen is MainScreen { UpgradeAnimation.CurrentlyAnimating: true }) return;
        ShowPlane();
        ResetTimer(resetMultiplierCooldown: false);
    }

    protected override void OnDestroyed() => _timerService.Moved -= OnClockMoved;

    private void OnClockMoved(long milliseconds) =>
        (cooldownComplete, multiplierCooldownComplete) = (cooldownComplete + milliseconds, multiplierCooldownComplete + milliseconds);

    private static double After(long timestampMs, double seconds) => timestampMs + seconds * TimerUtil.SECONDS_TO_MILLISECONDS;
}

using System.Collections;
using System.Numerics;
using Core;
using UI;

namespace Veltrane;

/// <summary>While it is enabled, shows a beginner the most useful next tap among the businesses, or the way there.</summary>
public class SmartActionIndicator : Component
{
    [Authored]
    public ActionItemManager actionItemManager = null!;

    [Authored]
    private ActionIndicator _pointer = null!;

    private readonly WaitSeconds _refreshWait = new(0.1f);
    private GeneratorRow[] _generatorDisplays = [];
    private ScreenManager? _screenManager;
    private EntityStats _entityStats = null!;
    private IEconomy _economy = null!;
    private Routine? _promptNextRoutine;
    private Button? _currentTarget;
    private IGenerator? _savesFor;

    /// <param name="generatorDisplays">Of several businesses with something to do, the first of these wins.</param>
    public void Initialize(DependencyContainer dependencies, GeneratorRow[] generatorDisplays)
    {
        (_screenManager, _entityStats) = (dependencies.Resolve<ScreenManager>(), dependencies.Resolve<EntityStats>());
        _economy = dependencies.Resolve<IEconomy>();
        _generatorDisplays = generatorDisplays;
    }

    /// <summary>Keeps it quiet until help is hired there: all that it could point at costs what the player is saving up.</summary>
    public void SaveUpFor(IGenerator business) => _savesFor = business;

    /// <summary>Opening a business comes before all else; in one business, customers come before its takings.</summary>
    public (Button? Button, ActionIndicatorTypes Kind) EvaluateOptimalTarget() =>
        EvaluateOptimalTarget(_generatorDisplays, row => row.Generator.CanIncrementGeneratorUnit(1));

    /// <param name="arrow">The one that scrolls to the row.</param>
    public bool CheckIfGeneratorOutOfView(GeneratorRow row, out (Button? Button, ActionIndicatorTypes Kind) arrow)
    {
        arrow = !row.IsOutOfView(out Anchor.State side) ? (null, ActionIndicatorTypes.Cancel)
            : side == Anchor.State.Above ? (actionItemManager.upArrow, ActionIndicatorTypes.ActionArrowUp)
            : (actionItemManager.downArrow, ActionIndicatorTypes.ActionArrowDown);
        return arrow.Button is not null;
    }

    protected override void OnEnabled() => _promptNextRoutine ??= StartRoutine(PromptNextTap());

    protected override void OnDisabled()
    {
        StopRoutine(_promptNextRoutine);
        _promptNextRoutine = null;
        _pointer.Object.SetActive(false);
        foreach (GeneratorRow row in _generatorDisplays) row.CallForCustomers(false);
    }

    protected override void OnAppFocused(bool focused)
    {
        if (!focused || _promptNextRoutine is null) return;
        StopRoutine(_promptNextRoutine);
        _promptNextRoutine = StartRoutine(PromptNextTap());
    }

    private (Button? Button, ActionIndicatorTypes Kind) EvaluateOptimalTarget(GeneratorRow[] rows, Predicate<GeneratorRow> wantsCustomers)
    {
        if (_screenManager?.ActiveModal is not null) return (null, ActionIndicatorTypes.Override);
        foreach (GeneratorRow row in rows)
        {
            if (row.Generator.CanBuy() && row.BuyButton.Clickable()) return WayTo(row, row.BuyButton, ActionIndicatorTypes.BusinessBuy);
        }
        foreach (GeneratorRow row in rows)
        {
            // Where no arrow leads, the pointer would sit on nothing.
            if (CheckIfGeneratorOutOfView(row, out var arrow) && !arrow.Button!.Object.Active) continue;
            if (wantsCustomers(row)) return WayTo(row, row.UpgradeButton, ActionIndicatorTypes.BusinessBuyCustomers);
            if (row.Generator.CanCollect()) return WayTo(row, row.CollectButton, ActionIndicatorTypes.BusinessCollect);
        }
        return (null, ActionIndicatorTypes.BusinessBuy);
    }

    private (Button?, ActionIndicatorTypes) WayTo(GeneratorRow row, Button button, ActionIndicatorTypes kind) =>
        CheckIfGeneratorOutOfView(row, out var arrow) ? arrow : (button, kind);

    /// <summary>None while the player saves up for help, and when the day's last goals only have to be collected: the coins are worth nothing tomorrow.</summary>
    private Button? FindTarget()
    {
        bool rests = _savesFor?.IsAutomated() == false || _entityStats.CurrentStage!.HasReachedAllGoals();
        double patience = rests ? 0 : SecondsToNextBusiness();
        foreach (GeneratorRow row in _generatorDisplays) row.CallForCustomers(IsWorthCustomers(row, patience));
        if (rests) return null;
        // On the way to a shop out of sight the till of another fills, and the pointer would lead straight back.
        GeneratorRow[] inViewFirst = [.. _generatorDisplays.OrderBy(row => row.IsOutOfView(out _))];
        return EvaluateOptimalTarget(inViewFirst, row => IsWorthCustomers(row, patience)).Button;
    }

    /// <summary>
    /// Whether the customers that the button offers bring back their price within so many seconds. After the last target it is never worth it: MAX would
    /// spend the whole purse.
    /// </summary>
    private bool IsWorthCustomers(GeneratorRow row, double seconds)
    {
        (IGenerator business, GeneratorSavedData saved) = (row.Generator, row.Generator.generatorSavedData);
        return saved.isPurchased && saved.generatorUnitTargetHit < business.generatorUnitTargetSequence.generatorUnitTargets.Length
            && row.OfferedCustomers is > 0 and var offered
            && _economy.GetIncrementGeneratorUnitCost(offered, business, true, null) < seconds * business.payoutCurrencyPerSecond * offered / saved.generatorUnit;
    }

    /// <summary>As the town earns now. Without end when all are open.</summary>
    private double SecondsToNextBusiness()
    {
        double income = _entityStats.StageGenerators.Sum(one => one.generatorSavedData.isPurchased ? one.payoutCurrencyPerSecond : 0);
        return _entityStats.StageGenerators.Where(one => !one.generatorSavedData.isPurchased && one.MeetsBuyUnlockRequirements())
            .Select(one => (one.costToBuy - _entityStats.GetCurrencyAmount(one.generatorBalanceData.buyCurrencyId)) / income)
            .DefaultIfEmpty(double.PositiveInfinity).Min();
    }

    /// <summary>Any change hides the pointer at once; it comes to a new target only after a pause, so that quick players never see it.</summary>
    private IEnumerator PromptNextTap()
    {
        while (true)
        {
            bool isSame = _currentTarget is not null && FindTarget() == _currentTarget;
            _pointer.Object.SetActive(isSame);
            if (!isSame)
            {
                yield return new WaitSeconds(PexilRemoteConfig.Instance.SmartActionIndicatorRefreshTime);
                if ((_currentTarget = FindTarget()) is null) continue;
                PointAt(_currentTarget);
            }
            yield return _refreshWait;
        }
    }

    private void PointAt(Button button)
    {
        ActionIndicatorSettings settings = button.Get<ActionIndicatorSettings>() ?? button.Object.Add<ActionIndicatorSettings>();
        _pointer.Setup(button.Node, new Vector2(settings.XOffset, settings.YOffset), ActionIndicatorState.NormalTap, settings.Flip, hide: false);
        _pointer.FadeIn();
    }
}

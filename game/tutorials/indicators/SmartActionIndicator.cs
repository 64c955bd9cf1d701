using System.Collections;
using System.Numerics;
using Core;
using UI;

namespace Veltrane;

/// <summary>While it is enabled, shows a beginner the most useful next tap among the businesses, or the way there.</summary>
public class SmartActionIndicator : Component
{
    /// <summary>A business that the town earns in so many seconds is worth waiting for.</summary>
    private const double SecondsToNextBusiness = 30;

    [Authored]
    public ActionItemManager actionItemManager = null!;

    [Authored]
    private ActionIndicator _pointer = null!;

    private readonly WaitSeconds _refreshWait = new(0.1f);
    private GeneratorRow[] _generatorDisplays = [];
    private ScreenManager? _screenManager;
    private EntityStats _entityStats = null!;
    private Routine? _promptNextRoutine;
    private Button? _currentTarget;
    private IGenerator? _savesFor;

    /// <param name="generatorDisplays">Of several businesses with something to do, the first of these wins.</param>
    public void Initialize(DependencyContainer dependencies, GeneratorRow[] generatorDisplays)
    {
        (_screenManager, _entityStats) = (dependencies.Resolve<ScreenManager>(), dependencies.Resolve<EntityStats>());
        _generatorDisplays = generatorDisplays;
    }

    /// <summary>Keeps it quiet until help is hired there: all that it could point at costs what the player is saving up.</summary>
    public void SaveUpFor(IGenerator business) => _savesFor = business;

    /// <summary>Opening a business comes before all else; in one business, customers come before its takings.</summary>
    public (Button? Button, ActionIndicatorTypes Kind) EvaluateOptimalTarget() => EvaluateOptimalTarget(buysCustomers: true);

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
    }

    protected override void OnAppFocused(bool focused)
    {
        if (!focused || _promptNextRoutine is null) return;
        StopRoutine(_promptNextRoutine);
        _promptNextRoutine = StartRoutine(PromptNextTap());
    }

    private (Button? Button, ActionIndicatorTypes Kind) EvaluateOptimalTarget(bool buysCustomers)
    {
        if (_screenManager?.ActiveModal is not null) return (null, ActionIndicatorTypes.Override);
        foreach (GeneratorRow row in _generatorDisplays)
        {
            if (row.Generator.CanBuy() && row.BuyButton.Clickable()) return WayTo(row, row.BuyButton, ActionIndicatorTypes.BusinessBuy);
        }
        foreach (GeneratorRow row in _generatorDisplays)
        {
            // No arrow leads to a business that has only customers to offer, and the pointer would sit on nothing.
            if (CheckIfGeneratorOutOfView(row, out var arrow) && !arrow.Button!.Object.Active) continue;
            if (buysCustomers && row.Generator.CanIncrementGeneratorUnit(1)) return WayTo(row, row.UpgradeButton, ActionIndicatorTypes.BusinessBuyCustomers);
            if (row.Generator.CanCollect()) return WayTo(row, row.CollectButton, ActionIndicatorTypes.BusinessCollect);
        }
        return (null, ActionIndicatorTypes.BusinessBuy);
    }

    private (Button?, ActionIndicatorTypes) WayTo(GeneratorRow row, Button button, ActionIndicatorTypes kind) =>
        CheckIfGeneratorOutOfView(row, out var arrow) ? arrow : (button, kind);

    /// <summary>None while the player saves up for help, and when the day is done: the coins are worth nothing tomorrow.</summary>
    private Button? FindTarget() => _savesFor?.IsAutomated() == false || _entityStats.CurrentStage!.CanAscend()
        ? null : EvaluateOptimalTarget(buysCustomers: !Array.Exists(_generatorDisplays, row => IsWorthWaitingFor(row.Generator))).Button;

    private bool IsWorthWaitingFor(IGenerator business)
    {
        if (business.generatorSavedData.isPurchased || !business.MeetsBuyUnlockRequirements()) return false;
        double missing = business.costToBuy - _entityStats.GetCurrencyAmount(business.generatorBalanceData.buyCurrencyId);
        return missing > 0 && missing <= SecondsToNextBusiness * _entityStats.StageGenerators.Sum(one => one.generatorSavedData.isPurchased ? one.payoutCurrencyPerSecond : 0);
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

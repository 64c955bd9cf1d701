using System.Numerics;
using Core.Utils;

namespace Veltrane;

/// <summary>Collects on its own at the end of every cycle, or of several at once where cycles are short.</summary>
public sealed class AutoCollectState : IGeneratorState, ITimerListener
{
    private readonly IGenerator _generator;
    private readonly ITimerService _timerService;
    private readonly StateTimer _timer;

    public AutoCollectState(IGenerator generator, ITimerService timerService)
    {
        _generator = generator;
        _timerService = timerService;
        _timer = new StateTimer(timerService, this);
    }

    public bool canBuy => false;
    public bool canIncrementGeneratorUnit => true;

    /// <summary>Only while its own timer collects.</summary>
    public bool canCollect { get; private set; }
    public bool canAutomate => false;
    public float progress { get; private set; }

    /// <summary>The seconds between two collections: the fewest whole cycles that last half a second.</summary>
    public double collectDuration
    {
        get
        {
            double speed = _generator.speed;
            return speed >= GeneratorBalanceData.MIN_UPDATE_INTERVAL
                ? speed
                : Math.Ceiling(GeneratorBalanceData.MIN_UPDATE_INTERVAL / speed) * speed;
        }
    }

    /// <summary>How many cycles one collection stands for, but for rounding errors.</summary>
    public double collectMultiplier => collectDuration / _generator.speed;

    private DateTime PeriodStart => TimeConverter.ToDateTime(_generator.generatorSavedData.startProducingTime);

    public void Enter(IGeneratorState? previousState)
    {
        canCollect = false;
        bool startsAfresh = previousState is WaitToBuyState or WaitToCollectState;
        StartTimer(startsAfresh ? _timerService.now : PeriodStart);
    }

    public void Exit(IGeneratorState? nextState) => _timer.Stop();

    public void UpdateProgression(float progression) => progress = _generator.speed >= GeneratorBalanceData.MIN_UPDATE_INTERVAL
        ? progression
        : (float)collectMultiplier * progression % 1;

    public void OnTimerEnded(int count)
    {
        canCollect = true;
        if (_generator.generatorState is not null && _generator.CanCollect())
        {
            double cycles = Math.Round(collectMultiplier) * count;
            _generator.Collect(Vector2.Zero, SprayVisuals.Disabled, (int)Math.Min(cycles, int.MaxValue));
        }
        else
        {
            _timer.Stop();
        }
        canCollect = false;
    }

    public void OnUnsubscribe()
    {
    }

    /// <summary>
    /// The period keeps its start. Where it is over at the new speed, the timer collects its cycles at once;
    /// otherwise they are paid at its end, so each is paid exactly once.
    /// </summary>
    public void RefreshTimer(double timeOffset)
    {
        // The collection that is under way has yet to move the period's start, and ends by timing the next one.
        if (canCollect) return;
        DateTime start = PeriodStart;
        if (timeOffset > 0 && timeOffset + (_timerService.now - start).TotalSeconds >= _generator.speed)
        {
            start = start.AddSeconds(-timeOffset);
            _generator.generatorSavedData.BeginProduction(start);
        }
        StartTimer(start);
    }

    private void StartTimer(DateTime start) => _timer.Start(collectDuration, start, loop: true);
}

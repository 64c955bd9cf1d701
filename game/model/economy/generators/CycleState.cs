namespace Veltrane;

/// <summary>Times one cycle from its saved start. When it is over, it waits to be collected.</summary>
public abstract class CycleState : IGeneratorState, ITimerListener
{
    private readonly ITimerService _timerService;
    private readonly StateTimer _timer;

    protected CycleState(ITimerService timerService)
    {
        _timerService = timerService;
        _timer = new StateTimer(timerService, this);
    }

    public bool canBuy => false;
    public bool canIncrementGeneratorUnit => true;
    public bool canCollect => false;
    public bool canAutomate => true;
    public float progress { get; private set; }

    /// <summary>In seconds.</summary>
    protected abstract double CycleDuration { get; }

    protected abstract DateTime CycleStart { get; }

    public void Enter(IGeneratorState? previousState) => StartTimer();

    public void Exit(IGeneratorState? nextState) => _timer.Stop();

    /// <summary>The cycle keeps its start and only its length changes. An offset that doesn't reach its end changes nothing.</summary>
    public void RefreshTimer(double timeOffset)
    {
        var elapsed = (float)(_timerService.now - CycleStart).TotalSeconds;
        if ((float)timeOffset + elapsed < (float)CycleDuration)
        {
            StartTimer();
            return;
        }
        _timer.Stop();
        OnTimerEnded(1);
    }

    public void UpdateProgression(float progression) => progress = progression;

    public void OnTimerEnded(int count)
    {
        progress = 1;
        WaitToCollect();
    }

    public void OnUnsubscribe()
    {
    }

    protected abstract void WaitToCollect();

    private void StartTimer()
    {
        if (!_timer.Start(CycleDuration, CycleStart, loop: false)) OnTimerEnded(1);
    }
}

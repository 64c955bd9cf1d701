namespace Veltrane;

/// <summary>Times one cycle of a collector from its saved start.</summary>
public class CollectorProduceState : IGeneratorState, ITimerListener
{
    private readonly IBaseCollectorEntity _baseCollectorEntity;
    private readonly ITimerService _timerService;
    private readonly StateTimer _timer;

    public CollectorProduceState(IBaseCollectorEntity baseCollectorEntity, ITimerService timerService)
    {
        _baseCollectorEntity = baseCollectorEntity;
        _timerService = timerService;
        _timer = new StateTimer(timerService, this);
    }

    public bool canBuy => false;

    public bool canIncrementGeneratorUnit => true;

    public bool canCollect => false;

    public bool canAutomate => true;

    public float progress { get; private set; }

    private DateTime Started => TimerUtil.ToDateTimeFromMs(_baseCollectorEntity.baseCollectorEntitySavedData.timeStarted);

    public void Enter(IGeneratorState? previousState) => StartTimer();

    public void Exit(IGeneratorState? nextState) => _timer.Stop();

    /// <summary>The duration has changed: the cycle keeps its start.</summary>
    public void RefreshTimer(double timeOffset)
    {
        float elapsed = (float)timeOffset + (float)(_timerService.now - Started).TotalSeconds;
        if (elapsed < _baseCollectorEntity.durationInSeconds)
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
        _baseCollectorEntity.ChangeState(GeneratorStateType.WaitToCollect);
    }

    public void OnUnsubscribe()
    {
    }

    private void StartTimer()
    {
        if (!_timer.Start(_baseCollectorEntity.durationInSeconds, Started, loop: false))
            OnTimerEnded(1);
    }
}

using Core.Utils;

namespace Veltrane;

/// <summary>Times one cycle, after which the player collects.</summary>
public sealed class ProduceState : IGeneratorState, ITimerListener
{
    private readonly IGenerator _generator;
    private readonly ITimerService _timerService;
    private readonly StateTimer _timer;

    public ProduceState(IGenerator generator, ITimerService timerService)
    {
        _generator = generator;
        _timerService = timerService;
        _timer = new StateTimer(timerService, this);
    }

    public bool canBuy => false;
    public bool canIncrementGeneratorUnit => true;
    public bool canCollect => false;
    public bool canAutomate => true;
    public float progress { get; private set; }

    private DateTime CycleStart => TimeConverter.ToDateTime(_generator.generatorSavedData.startProducingTime);

    public void Enter(IGeneratorState? previousState)
    {
        if (!_timer.Start(_generator.speed, CycleStart, loop: false)) OnTimerEnded(1);
    }

    public void Exit(IGeneratorState? nextState) => _timer.Stop();

    /// <summary>The cycle keeps its start and only its length changes. An offset that doesn't reach its end changes nothing.</summary>
    public void RefreshTimer(double timeOffset)
    {
        var elapsed = (float)(_timerService.now - CycleStart).TotalSeconds;
        if ((float)timeOffset + elapsed < (float)_generator.speed)
        {
            _timer.Start(_generator.speed, CycleStart, loop: true);
            return;
        }
        _timer.Stop();
        OnTimerEnded(1);
    }

    public void UpdateProgression(float progression) => progress = progression;

    public void OnTimerEnded(int count)
    {
        progress = 1;
        _generator.ChangeState(GeneratorStateType.WaitToCollect);
        _generator.generatorSavedData.MarkReadyToCollect();
    }

    public void OnUnsubscribe()
    {
    }
}

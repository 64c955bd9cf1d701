/*
 * Pays out finished cycles of a business and sets the start of the next one. Do credits the payout
 * and then branches: an automated business in its collecting state keeps the rhythm of its timer,
 * while any other starts a new cycle from now. Load must run before Do, and the return to the pool
 * resets what it set.
 */
using System.Numerics;
using Core.Analytics;
using UI;

namespace Veltrane;

/// <summary>Credits finished cycles of a business and starts the next one.</summary>
public class CollectFromGeneratorAction : PooledEvent, IAction
{
    private readonly ICurrencyManager _currencyManager;
    private readonly ITimerService _timerService;
    private Vector2 _location;
    private SprayVisuals _sprayVisuals;

    public CollectFromGeneratorAction(ICurrencyManager currencyManager, IEconomy economy, ITimerService timerService)
    {
        _currencyManager = currencyManager;
        _timerService = timerService;
    }

    public override Type[] dispatchAs => DispatchAs<CollectFromGeneratorAction>.Own;

    public IGenerator generator { get; private set; } = null!;

    /// <summary>The number of cycles.</summary>
    public int count { get; private set; }

    public void Load(IGenerator generator, int count, Vector2 location, SprayVisuals sprayVisuals)
    {
        if (count == 0) Debug.LogError("Invalid count of zero passed to CollectFromGeneratorAction");
        this.generator = generator;
        this.count = count;
        _location = location;
        _sprayVisuals = sprayVisuals;
    }

    public void Do()
    {
        // The payout is per cycle, so a payout of 50 with a count of 3 credits 150.
        _currencyManager.AddCurrencyAmount(
            generator.generatorBalanceData.payoutCurrencyId, generator.payout * count, "location",
            _location, _sprayVisuals, ParticleCount.Default);
        UpdateGeneratorState();
        if (!generator.IsAutomated()) ReportCollection();
    }

    public override void OnReturnToPool()
    {
        generator = null!;
        count = 0;
        _location = Vector2.Zero;
        _sprayVisuals = SprayVisuals.Enabled;
    }

    protected void UpdateGeneratorState()
    {
        // The rhythm can only be kept from an AutoCollectState, which knows the collect duration.
        // An automated business in another state starts afresh, like one collected by hand.
        if (generator.IsAutomated() && generator.generatorState is AutoCollectState state)
        {
            generator.generatorSavedData.BeginProduction(StartOfRunningPeriod(state));
            generator.ChangeState(GeneratorStateType.AutoCollect);
            return;
        }
        generator.generatorSavedData.BeginProduction(_timerService.now);
        generator.ChangeState(GeneratorStateType.Produce);
    }

    private void ReportCollection()
    {
        string id = generator.generatorData.id;
        double timeToCollect = TimerUtil.Now - generator.generatorSavedData.collectReadyTime;
        AnalyticsMediator.Report(platform => platform.OnBusinessCollected(id, timeToCollect));
    }

    /// <summary>
    /// Keeps the phase of the repeating timer. It has to count in the timer's own milliseconds:
    /// a period one longer would end again inside this collection.
    /// </summary>
    private DateTime StartOfRunningPeriod(AutoCollectState state)
    {
        long now = _timerService.timestampInMilliseconds;
        var previousStart = (long)(generator.generatorSavedData.startProducingTime * TimerUtil.SECONDS_TO_MILLISECONDS);
        long period = TimerUtil.SecondsToMilliseconds((float)state.collectDuration);
        // Goes back to the last whole period: with a previous start of 1,000, a period of 400 and
        // now at 2,300, the remainder of 1,300 is 100 and the new start is 2,200. A period of 0
        // would make the remainder throw, so the start is then now.
        return TimerUtil.ToDateTimeFromMs(period > 0 ? now - (now - previousStart) % period : now);
    }
}

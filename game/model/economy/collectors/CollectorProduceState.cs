/*
 * Feeds the timed cycle of the base class with a collector's duration and saved start, and moves
 * the collector on to WaitToCollect.
 */
namespace Veltrane;

/// <summary>One cycle of a collector.</summary>
public class CollectorProduceState(IBaseCollectorEntity collector, ITimerService timerService) : CycleState(timerService)
{
    protected override double CycleDuration => collector.durationInSeconds;

    /// <summary>
    /// Read from the saved data on each access, so a new BeginProduction takes effect here.
    /// </summary>
    protected override DateTime CycleStart =>
        TimerUtil.ToDateTimeFromMs(collector.baseCollectorEntitySavedData.timeStarted);

    protected override void WaitToCollect() => collector.ChangeState(GeneratorStateType.WaitToCollect);
}

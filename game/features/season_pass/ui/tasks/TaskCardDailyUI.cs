/*
 * Counts down to the end of the day on a daily task's card. GetData fetches the timer after the
 * base has accepted the task; until then OnFrame shows nothing.
 */
namespace Features.GamePass;

/// <summary>Also tells how long the day lasts.</summary>
public class TaskCardDailyUI : TaskCardUI
{
    private readonly TimeLeftText _timeLeft = new();
    private IGamePassTimerService? timer;

    public override TaskType TaskType => TaskType.Daily;

    protected override void GetData()
    {
        base.GetData();
        timer = Running.Facade.TimerService;
    }

    protected override void OnFrame()
    {
        if (timer is not null) _timeLeft.Show(_bottomDisplayText, timer.GetRemainingTimeTillTheEndOfDay());
    }
}

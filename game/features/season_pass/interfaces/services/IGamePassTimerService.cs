namespace Features.GamePass;

/// <summary>The pass's own clock: it numbers the days, and starts and ends the pass.</summary>
public interface IGamePassTimerService
{
    void Initialize(IGamePass gamePass);

    void ResetTime();

    void PauseTime();

    void ResumeTime();

    /// <summary>For developers: so many seconds are added in each frame.</summary>
    void SetTimeSpeed(float speed);

    /// <summary>Negative after the end.</summary>
    TimeSpan GetRemainingTime(IGamePass gamePass);

    TimeSpan GetRemainingTimeTillTheEndOfDay();

    /// <summary>The day of the start and the one after it are both day 1; each later local midnight adds one.</summary>
    int GetCurrentDayNumber();

    /// <summary>Also announces a change of day, so that the daily tasks are chosen anew.</summary>
    void SetDayWhenUserStarted(int day);

    int GetGamePassDaysTotalCount();

    void Cleanup();
}

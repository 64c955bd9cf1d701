namespace Features.GamePass;

public class GamePassTimeService : IGamePassTimerService
{
    private IGamePass? _gamePass;
    private float _timeSpeed;
    private int _lastCurrentDay;
    private TimeSpan _offset;
    private DateTime _currentTimeWithoutOffset;
    private DateTime _firstMidnight;

    /// <summary>Raised when the day's number changes, and when the player's first day is set.</summary>
    public event Action? OnDayChanged;

    /// <summary>In UTC, with the developers' offset, as of this frame.</summary>
    public DateTime CurrentTime { get; private set; }

    /// <summary>The day of the pass on which the player began. Setting it here tells nobody.</summary>
    public int UserStartedDay { get; set; }

    public void Initialize(IGamePass gamePass)
    {
        (_gamePass, _timeSpeed, _offset) = (gamePass, 0, TimeSpan.Zero);
        Running.Facade.UpdateEventProvider.UpdateEvent += UpdateTime;
        UpdateTime();
    }

    public void ResetTime()
    {
    }

    public void PauseTime()
    {
    }

    public void ResumeTime()
    {
    }

    public void SetTimeSpeed(float speed) => _timeSpeed = speed;

    /// <summary>For developers: 1 jumps to the end of the pass, 0.5 half way there.</summary>
    public void SetOffset(float factor)
    {
        if (_gamePass is not null) _offset = (_gamePass.EndDate - _currentTimeWithoutOffset) * factor;
    }

    public TimeSpan GetRemainingTime(IGamePass gamePass) => gamePass.EndDate - CurrentTime;

    /// <summary>Until the day's number changes. At the first midnight it doesn't.</summary>
    public TimeSpan GetRemainingTimeTillTheEndOfDay()
    {
        DateTime midnight = MidnightAfter(CurrentTime);
        return ToUtc(midnight == _firstMidnight ? midnight.AddDays(1) : midnight) - CurrentTime;
    }

    // Between times on the wall, so that a day of 23 or 25 hours is one day.
    public int GetCurrentDayNumber() => (Clock.Local(CurrentTime) - _firstMidnight).Days + 1;

    /// <summary>Who began while the device's clock was ahead begins today: the tasks of the days would wait until then.</summary>
    public int NotInTheFuture(int startDay) => Math.Min(startDay, Math.Max(GetCurrentDayNumber(), 1));

    public int GetDayWhenPlayerStarted() => UserStartedDay;

    public void SetDayWhenUserStarted(int day)
    {
        UserStartedDay = day;
        OnDayChanged?.Invoke();
    }

    public int GetGamePassDaysTotalCount() => _gamePass is null ? 0 : (_gamePass.EndDate - _gamePass.StartDate).Days + 1;

    public void Cleanup()
    {
        (_gamePass, _lastCurrentDay, UserStartedDay) = (null, 0, 0);
        Running.Facade.UpdateEventProvider.UpdateEvent -= UpdateTime;
    }

    private static DateTime MidnightAfter(DateTime utc) => Clock.Local(utc).Date.AddDays(1);

    /// <summary>Where the clocks change at midnight, there is none that night, or the first of two counts.</summary>
    private static DateTime ToUtc(DateTime midnight)
    {
        TimeZoneInfo zone = Clock.Provider.LocalTimeZone;
        return midnight - (zone.IsAmbiguousTime(midnight) ? zone.GetAmbiguousTimeOffsets(midnight).Max() : zone.GetUtcOffset(midnight));
    }

    private void UpdateTime()
    {
        if (_gamePass is not { } pass) return;
        _currentTimeWithoutOffset = Clock.UtcNow;
        _offset += TimeSpan.FromSeconds(_timeSpeed);
        CurrentTime = _currentTimeWithoutOffset + _offset;
        // The player may have travelled.
        _firstMidnight = MidnightAfter(pass.StartDate);
        int day = GetCurrentDayNumber();
        if (day != _lastCurrentDay)
        {
            _lastCurrentDay = day;
            if (pass.UserStartDay != 0) UserStartedDay = pass.UserStartDay = NotInTheFuture(pass.UserStartDay);
            OnDayChanged?.Invoke();
        }

        if (Running.Runner is not GamePassRunner { Initialized: true } runner) return;
        TakeBackWhatIsNotYetSo(pass, runner);
        if (CurrentTime >= pass.StartDate && pass.Status == GamePassStatus.NotStarted)
        {
            pass.SetStatus(GamePassStatus.Started);
            Debug.Log("[GamePass] Game pass started");
            runner.StartTrackingTasks();
        }
        if (CurrentTime >= pass.EndDate && pass.Status is GamePassStatus.NotStarted or GamePassStatus.Started)
        {
            pass.SetStatus(GamePassStatus.EndedNotClaimed);
            Debug.Log("[GamePass] Game pass ended");
            runner.StopTrackingTasks();
        }
    }

    /// <summary>The device's clock was ahead for a while, and the pass began or ended by it.</summary>
    private void TakeBackWhatIsNotYetSo(IGamePass pass, GamePassRunner runner)
    {
        bool isOver = pass.Status == GamePassStatus.EndedNotClaimed && CurrentTime < pass.EndDate;
        if (!isOver && (pass.Status != GamePassStatus.Started || CurrentTime >= pass.StartDate)) return;
        runner.StopTrackingTasks();
        pass.SetStatus(GamePassStatus.NotStarted);
    }
}

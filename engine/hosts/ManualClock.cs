namespace Lantern;

/// <summary>A clock that stands still until it is told to move. Timers fire inside <see cref="Advance"/>, in the order in which they are due.</summary>
public sealed class ManualClock(DateTimeOffset utcNow) : TimeProvider
{
    private readonly Lock _lock = new();
    private readonly List<Timer> _timers = [];
    private DateTimeOffset _utcNow = utcNow;
    private long _ticks;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => Zone;

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override long GetTimestamp()
    {
        lock (_lock)
            return _ticks;
    }

    public override DateTimeOffset GetUtcNow()
    {
        lock (_lock)
            return _utcNow;
    }

    /// <summary>Sets the time of day alone, as a user does who sets the device's clock: no timer notices.</summary>
    public void SetUtcNow(DateTimeOffset utcNow)
    {
        lock (_lock)
            _utcNow = utcNow;
    }

    public void Advance(TimeSpan time)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(time, TimeSpan.Zero);
        long end = GetTimestamp() + time.Ticks;
        // Without a context, what awaits a timer is posted to its own thread, as from a timer of the system.
        SynchronizationContext? context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        try
        {
            while (TakeDue(end) is { } timer)
                timer.Fire();
            MoveTo(end);
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(context);
        }
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    /// <summary>No timer that is set now will fire.</summary>
    internal void ForgetTimers()
    {
        lock (_lock)
            _timers.Clear();
    }

    private Timer? TakeDue(long end)
    {
        lock (_lock)
        {
            Timer? next = null;
            foreach (Timer timer in _timers)
            {
                if (timer.Due <= end && (next == null || timer.Due < next.Due))
                    next = timer;
            }
            if (next == null)
                return null;
            MoveTo(Math.Max(next.Due, _ticks));
            if (next.Period > 0)
                next.Due += next.Period;
            else
                _timers.Remove(next);
            return next;
        }
    }

    private void MoveTo(long ticks)
    {
        lock (_lock)
        {
            _utcNow += new TimeSpan(ticks - _ticks);
            _ticks = ticks;
        }
    }

    private sealed class Timer(ManualClock clock, TimerCallback callback, object? state) : ITimer
    {
        // A time-out is no wait: the work that it watches goes on meanwhile.
        private readonly PlatformWork? _sleeper = state is CancellationTokenSource ? null : PlatformWork.Current;
        private bool _isAsleep;

        public long Due;
        public long Period;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (clock._lock)
            {
                clock._timers.Remove(this);
                bool isSet = dueTime != Timeout.InfiniteTimeSpan;
                if (isSet)
                {
                    Due = clock._ticks + dueTime.Ticks;
                    Period = period == Timeout.InfiniteTimeSpan ? 0 : period.Ticks;
                    clock._timers.Add(this);
                }
                MarkAsleep(isSet);
            }
            return true;
        }

        public void Fire()
        {
            lock (clock._lock)
                MarkAsleep(Period > 0);
            callback(state);
        }

        public void Dispose() => Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private void MarkAsleep(bool asleep)
        {
            if (_sleeper == null || asleep == _isAsleep)
                return;
            _isAsleep = asleep;
            if (asleep)
                _sleeper.Sleep();
            else
                _sleeper.Wake();
        }
    }
}

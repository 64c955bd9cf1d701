namespace Veltrane;

/// <summary>The model's clock, and the timers that follow it. It stands still between two frames and while paused.</summary>
public interface ITimerService
{
    DateTime now { get; }

    long timestampInSeconds { get; }

    long timestampInMilliseconds { get; }

    /// <summary>The device's clock was set to another time, so many milliseconds later or, when negative, earlier. All timers have gone with it.</summary>
    event Action<long>? Moved;

    /// <summary>The live table of all timers.</summary>
    IReadOnlyDictionary<uint, TimerSubscription> subscriptions { get; }

    /// <summary>
    /// Starts a timer of <paramref name="duration"/> seconds and tells whether it is running afterwards. A start in
    /// the past is evaluated at once: the listener can be called, and the timer be over, before this returns.
    /// </summary>
    bool Subscribe(ITimerListener listener, float duration, out uint requestId, bool loop = false);

    /// <inheritdoc cref="Subscribe(ITimerListener, float, out uint, bool)"/>
    bool Subscribe(ITimerListener listener, float duration, long timestampInMilliseconds, out uint requestId, bool loop = false);

    /// <inheritdoc cref="Subscribe(ITimerListener, float, out uint, bool)"/>
    bool Subscribe(ITimerListener listener, float duration, DateTime initialTime, out uint requestId, bool loop = false);

    /// <summary>Removes the timer; the listener isn't told.</summary>
    void Unsubscribe(uint id);

    void ProcessSubscriptions();

    /// <summary>Sets the clock to this epoch millisecond and evaluates all timers, also while paused.</summary>
    void SetTime(long newTimestamp);

    /// <summary>Moves the clock together with all timers, so that each stands where it stood.</summary>
    void Move(long milliseconds);

    bool Contains(uint id);

    void SetPaused(bool paused);
}

namespace Veltrane;

public sealed class TimerService(IEngineEventListener engineEventListener) : ITimerService, IService
{
    private readonly Dictionary<uint, TimerSubscription> _subscriptions = [];
    private List<uint>? _processBuffer = new(256);
    private uint _nextId;
    private DateTime _now = Clock.UtcNow;
    private bool _paused = true;

    public event Action<long>? Moved;

    public DateTime now => _now;

    public long timestampInSeconds => timestampInMilliseconds / TimerUtil.SECONDS_TO_MILLISECONDS;

    public long timestampInMilliseconds => TimerUtil.ToTimestampMs(_now);

    public IReadOnlyDictionary<uint, TimerSubscription> subscriptions => _subscriptions;

    /// <summary>Follows the frames from now on, paused until the time away has been caught up.</summary>
    public void Load(Action<IService>? callback = null)
    {
        _paused = true;
        engineEventListener.OnUpdate += DoUpdate;
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        engineEventListener.OnUpdate -= DoUpdate;
        _subscriptions.Clear();
        _nextId = 0;
    }

    public bool Subscribe(ITimerListener listener, float duration, out uint requestId, bool loop = false) =>
        Subscribe(listener, duration, _now, out requestId, loop);

    public bool Subscribe(ITimerListener listener, float duration, long timestampInMilliseconds, out uint requestId, bool loop = false) =>
        Subscribe(listener, duration, TimerUtil.ToDateTimeFromMs(timestampInMilliseconds), out requestId, loop);

    public bool Subscribe(ITimerListener listener, float duration, DateTime initialTime, out uint requestId, bool loop = false)
    {
        requestId = ++_nextId;
        var subscription = new TimerSubscription(requestId, listener, duration, loop, initialTime);
        bool ended = _now > initialTime && EvaluateSubscriber(_now, subscription);
        if (ended && !loop) return false;
        _subscriptions[subscription.id] = subscription;
        return true;
    }

    public void Unsubscribe(uint id) => _subscriptions.Remove(id);

    public void ProcessSubscriptions()
    {
        DateTime currentTime = _now;
        // A callback that sets the clock starts a pass within this one, which needs a list of its own.
        List<uint> ids = _processBuffer ?? [];
        _processBuffer = null;
        foreach (uint id in _subscriptions.Keys) ids.Add(id);
        foreach (uint id in ids)
        {
            if (_subscriptions.TryGetValue(id, out TimerSubscription? subscription)
                && EvaluateSubscriber(currentTime, subscription)
                && !subscription.loop) Unsubscribe(id);
        }
        ids.Clear();
        _processBuffer = ids;
    }

    public void SetTime(long newTimestamp)
    {
        _now = TimerUtil.ToDateTimeFromMs(newTimestamp);
        ProcessSubscriptions();
    }

    public void Move(long milliseconds)
    {
        _now = _now.AddMilliseconds(milliseconds);
        foreach (TimerSubscription subscription in _subscriptions.Values) subscription.Move(milliseconds);
        Moved?.Invoke(milliseconds);
    }

    public bool Contains(uint id) => _subscriptions.ContainsKey(id);

    public void SetPaused(bool paused) => _paused = paused;

    private void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (_paused) return;
        DateTime time = Clock.UtcNow;
        // A sleep is time away, and caught up when the next frame tells of it.
        if (Host.Current is { HasSlept: true }) return;
        if (time < _now) Move((long)(time - _now).TotalMilliseconds);
        _now = time;
        ProcessSubscriptions();
    }

    /// <summary>Tells the listener where its timer stands; true when a period has ended.</summary>
    private bool EvaluateSubscriber(DateTime currentTime, TimerSubscription subscriber)
    {
        long elapsed = timestampInMilliseconds - TimerUtil.ToTimestampMs(subscriber.initialTime);
        long period = TimerUtil.SecondsToMilliseconds(subscriber.duration);
        bool ended = elapsed >= period;
        long count = !subscriber.loop ? 1 : period == 0 ? 0 : elapsed / period;
        try
        {
            if (ended) subscriber.listener.OnTimerEnded(int.CreateSaturating(count));
            else subscriber.listener.UpdateProgression((float)elapsed / period);
        }
        catch (Exception exception)
        {
            // One failing listener must not stop the timers behind it, frame after frame.
            Debug.LogException(exception);
        }
        if (ended && subscriber.loop) subscriber.initialTime = currentTime.AddMilliseconds(period * count - elapsed);
        return ended;
    }
}

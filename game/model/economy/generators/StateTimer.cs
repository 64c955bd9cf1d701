namespace Veltrane;

/// <summary>
/// The one timer of a state object. The timer service can end a period while it still subscribes the timer,
/// and the state may then be left or entered anew before <see cref="Start"/> returns: no second timer stays behind.
/// </summary>
internal sealed class StateTimer(ITimerService timerService, ITimerListener listener)
{
    private uint _requestId;
    private uint _run;

    /// <summary>Times the state from then on. False when the service kept no timer and the state hasn't moved on by itself.</summary>
    public bool Start(double seconds, DateTime from, bool loop)
    {
        Stop();
        uint run = _run;
        bool kept = timerService.Subscribe(listener, (float)seconds, from, out uint requestId, loop);
        if (run != _run)
        {
            timerService.Unsubscribe(requestId);
            return true;
        }
        _requestId = requestId;
        return kept;
    }

    public void Stop()
    {
        _run++;
        timerService.Unsubscribe(_requestId);
    }
}

namespace Lantern;

/// <summary>Brings awaits and posts to the main thread: they wait here for the next frame.</summary>
internal sealed class MainThreadContext : SynchronizationContext
{
    private readonly Lock _lock = new();
    private Thread _thread = Thread.CurrentThread;
    private List<(SendOrPostCallback Call, object? State)> _waiting = [], _running = [];
    private Action? _wake;
    private bool _isClosed;

    public bool IsCurrent => Thread.CurrentThread == _thread;

    /// <summary>Makes this the main thread. The one before must never go on.</summary>
    public void MoveToThisThread()
    {
        _thread = Thread.CurrentThread;
        SetSynchronizationContext(this);
    }

    public override void Post(SendOrPostCallback d, object? state)
    {
        lock (_lock)
        {
            if (_isClosed)
                return;
            _waiting.Add((d, state));
            _wake?.Invoke();
            _wake = null;
        }
    }

    /// <summary>Has the next post call this, once and on its own thread. False when a post waits already.</summary>
    public bool WakeAtNextPost(Action wake)
    {
        lock (_lock)
        {
            _wake = _waiting.Count == 0 ? wake : null;
            return _wake != null;
        }
    }

    /// <summary>Waiting for the main thread invites deadlocks: other threads post.</summary>
    public override void Send(SendOrPostCallback d, object? state)
    {
        if (!IsCurrent)
            throw new NotSupportedException("Only the main thread itself can run something there at once.");
        d(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what was posted before this call; what is posted meanwhile waits for the next one.</summary>
    public void RunPosted()
    {
        lock (_lock)
            (_waiting, _running) = (_running, _waiting);
        foreach ((SendOrPostCallback call, object? state) in _running)
        {
            try
            {
                call(state);
            }
            catch (Exception e)
            {
                Log.Exception(e, "Work on the main thread");
            }
        }
        _running.Clear();
    }

    /// <summary>From now on nothing runs here any more: this run of the program is over.</summary>
    public void Close()
    {
        lock (_lock)
        {
            _isClosed = true;
            _waiting.Clear();
        }
    }
}

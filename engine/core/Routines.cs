using System.Collections;

namespace Lantern;

/// <summary>All running routines, in the order in which they were started.</summary>
internal sealed class Routines
{
    private readonly List<Routine> _running = [];

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.Object.ActiveInTree || !owner.Exists())
        {
            Log.Error($"{owner} can't run a routine: it is not active.");
            routine.Stop();
            return routine;
        }
        _running.Add(routine);
        routine.Step();
        return routine;
    }

    /// <summary>Gives every routine its turn: after the frame hooks, and after drawing those that wait for that.</summary>
    public void Run(bool isFrameEnd)
    {
        int count = _running.Count;
        for (int i = 0; i < count; i++)
        {
            if (_running[i].WaitsForFrameEnd == isFrameEnd)
                _running[i].Resume();
        }
        // Whoever waited for one that has ended just now goes on in the same frame.
        while (RemoveEnded())
        {
            for (int i = 0; i < _running.Count; i++)
            {
                if (_running[i].WaitsForRoutine)
                    _running[i].Resume();
            }
        }
    }

    public void StopAll(Component owner)
    {
        for (int i = 0; i < _running.Count; i++)
        {
            if (_running[i].Owner == owner)
                _running[i].Stop();
        }
    }

    public void StopInactive()
    {
        for (int i = 0; i < _running.Count; i++)
        {
            if (!_running[i].Owner.Object.ActiveInTree)
                _running[i].Stop();
        }
    }

    private bool RemoveEnded()
    {
        int kept = 0;
        for (int i = 0; i < _running.Count; i++)
        {
            if (!_running[i].IsDone)
                _running[kept++] = _running[i];
        }
        if (kept == _running.Count)
            return false;
        _running.RemoveRange(kept, _running.Count - kept);
        return true;
    }
}

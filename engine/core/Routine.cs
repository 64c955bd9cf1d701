using System.Collections;

namespace Lantern;

/// <summary>
/// Steps that a component runs over several frames: see <see cref="Component.StartRoutine"/>. It ends with its last step, when it
/// is stopped, when a step throws, and when its object is deactivated or destroyed. Yield it to wait for its end.
/// </summary>
public sealed class Routine
{
    /// <summary>A wait that ends within this time after a frame ends in it: a second is thirty frames of a thirtieth.</summary>
    private const double Tolerance = 1e-4;

    private readonly Stack<IEnumerator> _steps = new();
    private readonly FrameClock _clock = ProcessState.Of<FrameClock>();
    private Waiting _waiting;
    private object? _awaited;
    private double _due;
    private int _frame;
    private bool _isStepping;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        _steps.Push(steps);
    }

    private enum Waiting
    {
        ForFrame,
        ForFrameEnd,
        ForGameTime,
        ForRealTime,
        ForCondition,
        ForRoutine,
        ForTask,
    }

    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    internal bool WaitsForRoutine => _waiting == Waiting.ForRoutine && !IsDone;
    internal bool WaitsForFrameEnd => _waiting == Waiting.ForFrameEnd && !IsDone;

    /// <summary>Goes on if what it waits for has come.</summary>
    internal void Resume()
    {
        if (IsDone || _isStepping)
            return;
        try
        {
            if (!IsOver())
                return;
        }
        catch (Exception e)
        {
            Fail(e);
            return;
        }
        Step();
    }

    internal void Step()
    {
        _isStepping = true;
        try
        {
            while (!IsDone && _steps.TryPeek(out IEnumerator? steps))
            {
                if (!steps.MoveNext())
                    Close(_steps.Pop());
                else if (!IsDone && !GoesOnWith(steps.Current))
                    break;
            }
        }
        catch (Exception e)
        {
            Fail(e);
        }
        _isStepping = false;
        if (IsDone || _steps.Count == 0)
            Stop();
    }

    internal void Stop()
    {
        IsDone = true;
        _awaited = null;
        // An iterator can't be closed from inside: that is done when its step returns.
        while (!_isStepping && _steps.TryPop(out IEnumerator? steps))
            Close(steps);
    }

    private bool IsOver() => _waiting switch
    {
        Waiting.ForFrameEnd => true,
        Waiting.ForRoutine => ((Routine)_awaited!).IsDone,
        Waiting.ForTask => HasEnded((Task)_awaited!),
        // Whatever else it waits for, it goes on in a later frame at the earliest.
        _ when _clock.Frame == _frame => false,
        Waiting.ForGameTime => _clock.Now >= _due,
        Waiting.ForRealTime => _clock.RealNow >= _due,
        Waiting.ForCondition => ((Wait)_awaited!).IsOver,
        _ => true,
    };

    /// <summary>Takes what a step yielded. True if there is nothing to wait for: the steps that it yielded are next.</summary>
    private bool GoesOnWith(object? yielded)
    {
        _frame = _clock.Frame;
        _awaited = yielded;
        switch (yielded)
        {
            case IEnumerator steps:
                _steps.Push(steps);
                return true;
            case WaitSeconds wait:
                WaitFor(Waiting.ForGameTime, _clock.Now + wait.Seconds - Tolerance);
                break;
            case WaitRealSeconds wait:
                WaitFor(Waiting.ForRealTime, _clock.RealNow + wait.Seconds - Tolerance);
                break;
            case WaitForFrameEnd:
                _waiting = Waiting.ForFrameEnd;
                break;
            case Wait:
                _waiting = Waiting.ForCondition;
                break;
            case Routine:
                _waiting = Waiting.ForRoutine;
                break;
            case Task:
                _waiting = Waiting.ForTask;
                break;
            default:
                _waiting = Waiting.ForFrame;
                break;
        }
        return false;
    }

    private void WaitFor(Waiting waiting, double due) => (_waiting, _due) = (waiting, due);

    private static bool HasEnded(Task task)
    {
        if (!task.IsCompleted)
            return false;
        // A failure ends the routine, as it would end a method that awaits the task.
        task.GetAwaiter().GetResult();
        return true;
    }

    private void Fail(Exception e)
    {
        Log.Exception(e, $"A routine of {Owner}");
        IsDone = true;
        if (!_isStepping)
            Stop();
    }

    private void Close(IEnumerator steps)
    {
        try
        {
            (steps as IDisposable)?.Dispose();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"The end of a routine of {Owner}");
        }
    }
}

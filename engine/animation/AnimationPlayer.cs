using System.Numerics;

namespace Lantern;

/// <summary>
/// Runs an animator's graph: which state it is in, how far that one's clip has come, which events are due.
/// A long frame is played as several short ones, so that events and transitions come as they would in those.
/// </summary>
internal sealed class AnimationPlayer
{
    private const float LongestSlice = 1 / 30f;

    private readonly Animator _animator;
    private readonly AnimationGraph _graph;
    private readonly AnimationPose _pose;
    private readonly double[] _values;

    private AnimationState _state;
    private AnimationState? _next;
    private bool _isAnnounced;

    // Seconds of the clip since its start, over all its rounds, and the next event: its round and its place in the clip.
    private double _elapsed;
    private int _round, _nextEvent;
    private bool _isChanged, _isPosed;

    public AnimationPlayer(Animator animator, AnimationGraph graph)
    {
        (_animator, _graph) = (animator, graph);
        _pose = new AnimationPose(animator.Object);
        _values = [.. graph.Parameters.Select(parameter => parameter.Default)];
        _next = _state = graph.States[0];
    }

    public AnimatorState Current => _next != null ? new AnimatorState(_next, 0) : new AnimatorState(_state, ShareOf(_elapsed));

    public double this[int parameter]
    {
        get => _values[parameter];
        set
        {
            _isChanged |= _values[parameter] != value;
            _values[parameter] = value;
        }
    }

    public void Play(AnimationState state) => _next = state;

    /// <summary>Back to the first state, without triggers that are still set.</summary>
    public void Restart()
    {
        _next = _graph.States[0];
        for (int i = 0; i < _values.Length; i++)
        {
            if (_graph.Parameters[i].Kind == ParameterKind.Trigger)
                _values[i] = 0;
        }
    }

    /// <summary>Shows the state that was asked for, so that the object isn't drawn in its old look. The listeners hear of it in the next step.</summary>
    public void Show()
    {
        EnterNext();
        _pose.Apply(ClipTime, 0);
    }

    /// <summary>False once nothing can change until someone asks for it.</summary>
    public bool Step(float seconds)
    {
        float left = seconds;
        do
        {
            float slice = Math.Min(left, LongestSlice);
            left -= slice;
            Settle();
            Advance(slice);
            Settle();
            // A listener may have switched the animator off.
            if (!_animator.ActiveAndEnabled)
                return false;
        }
        while (left > 0);
        // A loop far outside the view goes on, but need not be shown.
        if (!_isPosed || !_state.Loops || _state.TimeIndex >= 0 || Speed == 0 || IsNearView)
            _isPosed = !_pose.Apply(ClipTime, seconds);
        return !_isPosed || _isChanged || _next != null || !IsAtRest;
    }

    /// <summary>Less than half a screen above or below it: what a clip moves seldom strays further from its animator.</summary>
    private bool IsNearView
    {
        get
        {
            View view = View.Current;
            Matrix3x2 toWorld = _animator.Node.LocalToWorld;
            float height = _animator.Node is LayoutRect rect ? MathF.Abs(rect.Size.Y * toWorld.M22) : 0;
            return MathF.Abs(toWorld.M32 - view.Center.Y) - height < 2 * Camera.HalfHeight;
        }
    }

    private float Speed => Math.Max(0, _animator.Speed * _state.Speed * (_state.SpeedIndex < 0 ? 1 : (float)_values[_state.SpeedIndex]));

    private float ClipTime => (float)(_state.Loops ? _elapsed % _state.Length : Math.Min(_elapsed, _state.Length));

    private bool IsAtRest =>
        _state.TimeIndex >= 0
        || Speed == 0
        || (_state.Loops ? _state.Clip!.IsStill && !HasExitAfter(double.NegativeInfinity) : _elapsed >= _state.Length && !HasExitAfter(_elapsed));

    private float ShareOf(double elapsed) => _state.Length > 0 ? (float)(elapsed / _state.Length) : 1;

    private bool HasExitAfter(double elapsed)
    {
        foreach (AnimationTransition transition in _state.WaysOut)
        {
            if (transition.ExitTime * _state.Length > elapsed)
                return true;
        }
        return false;
    }

    private void Settle()
    {
        EnterNext();
        if (_isAnnounced)
            return;
        _isAnnounced = true;
        _animator.StateEntered.Invoke(Current);
        CallEvents(_elapsed);
    }

    private void EnterNext()
    {
        if (_next is not { } next)
            return;
        _next = null;
        Enter(next, 0, 0);
    }

    private void Enter(AnimationState state, float seconds, float blendSeconds)
    {
        _state = state;
        _isAnnounced = _isPosed = false;
        int startIndex = state.TimeIndex >= 0 ? state.TimeIndex : state.OffsetIndex;
        _elapsed = startIndex >= 0 ? (float)_values[startIndex] * state.Length : 0;
        _round = 0;
        _nextEvent = 0;
        while (_nextEvent < EventCount && state.Clip!.Events[_nextEvent].Time < _elapsed)
            _nextEvent++;
        _elapsed += seconds * Speed;
        _pose.Begin(state.Clip, blendSeconds);
    }

    private void Advance(float seconds)
    {
        _isChanged = false;
        if (_state.TimeIndex >= 0)
        {
            Seek(Math.Clamp(_values[_state.TimeIndex], 0, 1) * _state.Length);
        }
        else
        {
            double end = _elapsed + seconds * Speed;
            if (LeaveInTime(end))
                return;
            _elapsed = end;
            CallEvents(end);
        }
        if (_next == null && FindOpen() is { } transition)
            Leave(transition, 0);
    }

    /// <summary>Goes where the parameter says. Events are called on the way forward only.</summary>
    private void Seek(double time)
    {
        if (time < _elapsed)
        {
            while (_nextEvent > 0 && _state.Clip!.Events[_nextEvent - 1].Time > time)
                _nextEvent--;
        }
        _elapsed = time;
        CallEvents(time);
    }

    /// <summary>Takes the first open transition whose exit time comes up before the clip has reached the given time.</summary>
    private bool LeaveInTime(double end)
    {
        double length = _state.Length;
        foreach (AnimationTransition transition in _state.WaysOut)
        {
            if (transition.ExitTime is not { } share || !transition.Holds(_values))
                continue;
            int round = _state.Loops ? Math.Max(0, (int)Math.Ceiling(_elapsed / length - share)) : 0;
            double exit = Math.Max(_elapsed, (round + share) * length);
            if (exit > end)
                continue;
            // The clip ends here as it should: none of its events is lost, neither is one of the next round called.
            int lastRound = (int)Math.Ceiling(round + share) - 1;
            while (_round <= lastRound && _nextEvent < EventCount)
                CallNextEvent();
            if (_next == null)
                Leave(transition, Speed > 0 ? (float)(end - exit) / Speed : 0);
            return true;
        }
        return false;
    }

    private AnimationTransition? FindOpen()
    {
        foreach (AnimationTransition transition in _graph.WaysFromAnyState)
        {
            // Only a trigger starts the state anew that is already playing: a flag would do so again and again.
            if (transition.Holds(_values) && (transition.Target != _state || transition.TakesTrigger))
                return transition;
        }
        foreach (AnimationTransition transition in _state.WaysOut)
        {
            if (transition.ExitTime == null && transition.Holds(_values))
                return transition;
        }
        return null;
    }

    private void Leave(AnimationTransition transition, float secondsLeft)
    {
        transition.TakeTriggers(_values);
        Enter(transition.Target, secondsLeft, transition.Duration);
    }

    private int EventCount => _state.Clip?.Events.Count ?? 0;

    private void CallEvents(double until)
    {
        while (_nextEvent < EventCount && _round * _state.Length + _state.Clip!.Events[_nextEvent].Time <= until)
            CallNextEvent();
    }

    private void CallNextEvent()
    {
        ClipEvent due = _state.Clip!.Events[_nextEvent++];
        if (_nextEvent == EventCount && _state.Loops)
        {
            _nextEvent = 0;
            _round++;
        }
        _animator.Call(due);
    }
}

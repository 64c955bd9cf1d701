using System.Numerics;

namespace Lantern;

/// <summary>
/// Moves a value from one end to the other over some seconds of game time. It ends with its owner: once that is destroyed
/// or inactive, nothing more is applied.
/// </summary>
public sealed class Tween : IMoving
{
    private readonly Component _owner;
    private readonly float _seconds;
    private readonly Ease _ease;
    private readonly Action<float> _apply;
    private float _elapsed;

    private Tween(Component owner, float seconds, Ease ease, Action<float> apply)
    {
        (_owner, _seconds, _ease, _apply) = (owner, seconds, ease, apply);
        IsRunning = true;
        apply(ease.Apply(0));
        Motion.Add(this);
    }

    public bool IsRunning { get; private set; }

    bool IMoving.IsMoving { get; set; }

    /// <summary>Applies the start at once, then a value each frame, last exactly the end.</summary>
    public static Tween To(Component owner, float from, float to, float seconds, Ease ease, Action<float> apply) =>
        new(owner, seconds, ease, share => apply(float.Lerp(from, to, share)));

    public static Tween To(Component owner, Vector3 from, Vector3 to, float seconds, Ease ease, Action<Vector3> apply) =>
        new(owner, seconds, ease, share => apply(Vector3.Lerp(from, to, share)));

    public static Tween To(Component owner, Color from, Color to, float seconds, Ease ease, Action<Color> apply) =>
        new(owner, seconds, ease, share => apply(Color.Lerp(from, to, share)));

    /// <summary>Leaves the value where it is.</summary>
    public void Stop() => IsRunning = false;

    bool IMoving.Move(float seconds)
    {
        if (!IsRunning || !_owner.Exists() || !_owner.Object.ActiveInTree)
            return IsRunning = false;
        _elapsed += seconds;
        bool isOver = _elapsed >= _seconds;
        _apply(isOver ? 1 : _ease.Apply(_elapsed / _seconds));
        // Who applies the value may stop the tween.
        return IsRunning &= !isOver;
    }

    public override string ToString() => $"a tween of {_owner}";
}

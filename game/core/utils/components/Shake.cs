using System.Numerics;

namespace Core.Utils;

/// <summary>The engine's tick in which a shaking object moves.</summary>
public enum UpdateLoop
{
    PerFrame = 0,
    PerPhysicsStep = 1,
    PerLateFrame = 2,
}

/// <summary>Moves its object about its place by a new random offset in each tick.</summary>
public class Shake : Component
{
    private const float ShortestTime = 0.001f;

    [Authored(Optional = true)]
    public bool shakeOnStart;

    [Authored(Optional = true)]
    public UpdateLoop updateLoop;

    [Authored(Optional = true)]
    public ShakeAxis xAxis = new();

    [Authored(Optional = true)]
    public ShakeAxis yAxis = new();

    [Authored(Optional = true)]
    public ShakeAxis zAxis = new();

    private bool _isShaking;
    private float _endTime = float.MaxValue;
    private Vector3 _startPosition;

    /// <summary>Shakes for so many seconds of game time, or without an end when there are none. A running shake goes on as it is.</summary>
    public void StartShaking(float time)
    {
        if (_isShaking) return;
        _isShaking = true;
        _startPosition = Node.LocalPosition;
        if (Math.Abs(time) > ShortestTime) _endTime = GameTime.Now + time;
    }

    /// <summary>Puts the object back in its place.</summary>
    public void StopShaking()
    {
        if (!_isShaking) return;
        _isShaking = false;
        _endTime = float.MaxValue;
        Node.LocalPosition = _startPosition;
    }

    protected override void OnStarted()
    {
        if (shakeOnStart) StartShaking(0);
    }

    protected override void OnFrame() => Move(UpdateLoop.PerFrame);

    protected override void OnFixedStep() => Move(UpdateLoop.PerPhysicsStep);

    protected override void OnLateFrame() => Move(UpdateLoop.PerLateFrame);

    private void Move(UpdateLoop tick)
    {
        if (!_isShaking || tick != updateLoop) return;
        if (GameTime.Now >= _endTime)
        {
            StopShaking();
            return;
        }
        Vector3 share = PointInUnitBall();
        Node.LocalPosition = _startPosition + new Vector3(xAxis.Offset(share.X), yAxis.Offset(share.Y), zAxis.Offset(share.Z));
    }

    private static Vector3 PointInUnitBall()
    {
        Vector3 point;
        do point = new Vector3(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));
        while (point.LengthSquared() > 1);
        return point;
    }
}

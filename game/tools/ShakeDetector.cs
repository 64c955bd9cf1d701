using System.Numerics;

namespace Tools;

/// <summary>Tells a jolt of the device from the way it is held.</summary>
/// <param name="interval">The seconds between two readings.</param>
/// <param name="kernelWidth">The seconds that the average reaches back.</param>
/// <param name="threshold">In g.</param>
public sealed class ShakeDetector(float interval, float kernelWidth, float threshold)
{
    private Vector3 _lowPassValue = InputState.Acceleration;
    private float _nextReading;

    /// <summary>Takes a reading, if one is due.</summary>
    public bool IsShaken()
    {
        if (GameTime.Now < _nextReading) return false;
        _nextReading = GameTime.Now + interval;
        Vector3 acceleration = InputState.Acceleration;
        _lowPassValue = Vector3.Lerp(_lowPassValue, acceleration, Math.Clamp(interval / kernelWidth, 0, 1));
        return (acceleration - _lowPassValue).LengthSquared() >= threshold * threshold;
    }
}

using System.Numerics;

namespace Tools;

/// <summary>Tells a jolt of the device from the way it is held.</summary>
/// <param name="filterFactor">How much of each reading goes into the average.</param>
/// <param name="threshold">In g.</param>
public sealed class ShakeDetector(float filterFactor, float threshold)
{
    private Vector3 _lowPassValue = InputState.Acceleration;

    /// <summary>Takes one reading.</summary>
    public bool IsShaken()
    {
        Vector3 acceleration = InputState.Acceleration;
        _lowPassValue = Vector3.Lerp(_lowPassValue, acceleration, Math.Clamp(filterFactor, 0, 1));
        return (acceleration - _lowPassValue).LengthSquared() >= threshold * threshold;
    }
}

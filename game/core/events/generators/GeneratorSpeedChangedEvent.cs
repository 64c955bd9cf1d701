/*
 * Reports a generator's cycle length before and after a change.
 */
namespace Veltrane;

public class GeneratorSpeedChangedEvent : GeneratorEvent
{
    public override Type[] dispatchAs => DispatchAs<GeneratorSpeedChangedEvent>.Own;

    /// <summary>The length of a production cycle in seconds.</summary>
    public double previousSpeed { get; set; }

    /// <summary>
    /// Also seconds for a cycle, so lower is faster: going from 4 to 2 doubles the number of cycles
    /// in a given time.
    /// </summary>
    public double currentSpeed { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        previousSpeed = 0;
        currentSpeed = 0;
    }
}

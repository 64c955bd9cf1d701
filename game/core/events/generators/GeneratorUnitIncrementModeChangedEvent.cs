namespace Veltrane;

/// <summary>The player chose how many units one purchase buys.</summary>
public class GeneratorUnitIncrementModeChangedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<GeneratorUnitIncrementModeChangedEvent>.Own;
}

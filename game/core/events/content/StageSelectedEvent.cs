/*
 * Reports a stage selection but carries the content, not the stage, through its base class.
 */
namespace Veltrane;

public class StageSelectedEvent : ContentEvent
{
    public override Type[] dispatchAs => DispatchAs<StageSelectedEvent>.Own;
}

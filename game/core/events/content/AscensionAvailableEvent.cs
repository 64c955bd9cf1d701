/*
 * Reports that ascension is available for the stage held by the base class.
 */
namespace Veltrane;

public class AscensionAvailableEvent : StageEvent
{
    public override Type[] dispatchAs => DispatchAs<AscensionAvailableEvent>.Own;
}

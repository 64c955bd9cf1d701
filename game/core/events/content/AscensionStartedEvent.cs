/*
 * Reports that ascension has started, with the stage held by the base class.
 */
namespace Veltrane;

public class AscensionStartedEvent : StageEvent
{
    public override Type[] dispatchAs => DispatchAs<AscensionStartedEvent>.Own;
}

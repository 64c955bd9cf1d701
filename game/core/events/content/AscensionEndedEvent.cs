/*
 * Reports that ascension has ended, with the stage held by the base class.
 */
namespace Veltrane;

public class AscensionEndedEvent : StageEvent
{
    public override Type[] dispatchAs => DispatchAs<AscensionEndedEvent>.Own;
}

/*
 * A signal without payload that a rewarded video opened; unlike the closed event, it carries no ad
 * facts.
 */
namespace Veltrane;

public class RewardedVideoOpenedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<RewardedVideoOpenedEvent>.Own;
}

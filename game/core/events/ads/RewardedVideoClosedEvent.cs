/*
 * Reports a closed rewarded video, with the placement and ad facts inherited from its base.
 */
namespace Veltrane;

public class RewardedVideoClosedEvent : RewardedVideoAdInfoEvent
{
    public override Type[] dispatchAs => DispatchAs<RewardedVideoClosedEvent>.Own;

    public override void OnReturnToPool() => placement = "";
}

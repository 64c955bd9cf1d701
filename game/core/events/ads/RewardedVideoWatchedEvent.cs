/*
 * Reports a watched rewarded video with its placement object, which is null until set and again
 * after a return.
 */
using Platform.Ads;

namespace Veltrane;

public class RewardedVideoWatchedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<RewardedVideoWatchedEvent>.Own;

    public AdPlacement? placement { get; set; }

    public override void OnReturnToPool()
    {
        placement = null;
    }
}

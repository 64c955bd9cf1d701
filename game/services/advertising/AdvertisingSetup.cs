/*
 * Adds the advertising event types to the event pools: the five rewarded-video events that
 * AdvertisingManager fetches and dispatches, two for the offerwall and one for ad tickets.
 */
using Veltrane;

namespace Services.Advertising;

internal sealed class AdvertisingSetup : FeatureSetup
{
    public override void RegisterEvents(IEventPools pools, DependencyContainer container)
    {
        pools.Add<OfferwallClosedEvent>();
        pools.Add<OfferwallAvailabilityChangedEvent>();
        pools.Add<RewardedVideoWatchedEvent>();
        pools.Add<RewardedVideoAvailabilityChangedEvent>();
        pools.Add<RewardedVideoShowFailedEvent>();
        pools.Add<RewardedVideoClosedEvent>();
        pools.Add<RewardedVideoOpenedEvent>();
        pools.Add<AdTicketConsumedEvent>();
    }
}

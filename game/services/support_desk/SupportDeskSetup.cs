/*
 * Registers a pool for the event that HelpshiftManager dispatches with the unread count.
 */
using Veltrane;

namespace Services.SupportDesk;

internal sealed class SupportDeskSetup : FeatureSetup
{
    public override void RegisterEvents(IEventPools pools, DependencyContainer container)
    {
        pools.Add<SupportDeskMessageReceivedEvent>();
    }
}

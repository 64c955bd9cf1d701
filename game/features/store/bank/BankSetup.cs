/*
 * Adds a pool for each concrete bank event, so that instances can be reused.
 */
namespace Veltrane;

internal sealed class BankSetup : FeatureSetup
{
    public override void RegisterEvents(IEventPools pools, DependencyContainer container)
    {
        pools.Add<BankInitializedEvent>();
        pools.Add<BankIncreasedEvent>();
        pools.Add<BankClaimedEvent>();
    }
}

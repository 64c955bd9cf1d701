/*
 * Carries a currency amount but, unlike OfflineProgressEvent, no timer listeners.
 */
namespace Veltrane;

public class OfflineProgressEventAfter : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<OfflineProgressEventAfter>.Own;

    public double offlineCurrencyAmount { get; set; }
}

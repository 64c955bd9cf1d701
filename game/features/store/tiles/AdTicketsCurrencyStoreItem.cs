/*
 * Sends a tap to the store's ad ticket purchase, and shows the percentage only when it is above
 * zero.
 */
namespace UI;

/// <summary>A pack of ad tickets.</summary>
public class AdTicketsCurrencyStoreItem : PackStoreItem
{
    public override void OnClick() => _store.BuyAdTicketsCurrency(_storeItem);

    protected override bool ShowsPercentage(double percentage) => percentage > 0;
}

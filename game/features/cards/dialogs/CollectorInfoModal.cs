using Features.Cards;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells what a token is good for.</summary>
public class CollectorInfoModal : CollectorPortraitModal
{
    /// <param name="collector">A currency that belongs to a collector, usually its token.</param>
    public void Initialize(ICurrency collector)
    {
        base.Initialize();
        ICollectorEntity entity = DependencyContainer.Resolve<ICollectorManager>().GetAssociatedCollectorByCurrency(collector.currencyData.id);
        ShowPortrait(entity.GetVisuals<CollectorVisualData>()!, collector);
        SetTheme(collector.RarityLooks().Colors);
        ShowCollector(entity, collector, CurrencyOf(entity.collectorBalanceData.payoutCurrencyId), $" x {entity.payout}");
    }
}

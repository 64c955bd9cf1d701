using Veltrane;

namespace UI.Modals;

/// <summary>Raises a collector's level.</summary>
[Unfinished("the whole dialog")]
public class CollectorUpgradeModal : Modal
{
    public void Initialize(IUpgradeableCurrency card, ICollectorEntity collectorEntity, ICurrency rewardCurrency) => Initialize();
}

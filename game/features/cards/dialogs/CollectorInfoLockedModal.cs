using Veltrane;

namespace UI.Modals;

/// <summary>Tells how a collector can be had.</summary>
[Unfinished("the whole dialog")]
public class CollectorInfoLockedModal : Modal
{
    public void Initialize(IUpgradeableCurrency card, ICollectorEntity collectorEntity, ICurrency unlockCurrency, ICurrency rewardCurrency, bool setTheme) => Initialize();
}

/*
 * Bundles the records and services from which a collector entity is built. The four record
 * properties start as null and are not required here, so a subclass or the caller has to fill them
 * before use.
 */
namespace Veltrane;

public class BaseCollectorEntityParameters
{
    public required string instanceId { get; set; }

    public IBaseCollectorEntityData baseCollectorEntityData { get; set; } = null!;

    public IBaseCollectorEntitySavedData baseCollectorEntitySavedData { get; set; } = null!;

    public IBaseCollectorBalanceData baseCollectorBalanceData { get; set; } = null!;

    public IBaseCollectorData baseCollectorData { get; set; } = null!;

    public required ICurrencyManager currencyManager { get; set; }

    public required ICollectorEconomy economy { get; set; }

    public required IActionManager actionManager { get; set; }

    public required ITimerService timerService { get; set; }
}

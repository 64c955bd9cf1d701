/*
 * Carries out a purchase as a pooled action. load must set the collector before Do runs; Do takes
 * the price, sets the purchased flag and stamps the cycle start, and the return to the pool drops
 * the reference.
 */
using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>Pays for a collector, marks its cards as obtained and starts its first cycle.</summary>
public abstract class BuyBaseCollectorPlayerAction(ICurrencyManager currencyManager, ITimerService timerService)
    : PooledEvent, IAction
{
    protected BaseCollectorEntity _baseCollectorEntity = null!;

    public void load(BaseCollectorEntity collectorEntity) => _baseCollectorEntity = collectorEntity;

    public void Do()
    {
        MakePayment();
        _baseCollectorEntity.baseCollectorEntitySavedData.Buy(1);
        BeginProduction();
    }

    public override void OnReturnToPool() => _baseCollectorEntity = null!;

    protected void MakePayment()
    {
        IBaseCollectorData data = _baseCollectorEntity.baseCollectorData;
        currencyManager.RemoveCurrencyAmount(
            _baseCollectorEntity.baseCollectorBalanceData.buyCurrencyId, _baseCollectorEntity.costToBuy,
            "buy_collector_" + data.id);
        // Adding zero gives no copies; the call is there for the card to count as obtained.
        foreach (string card in data.associatedUpgradeableCurrencyIds)
        {
            currencyManager.AddCurrencyAmount(
                card, 0, _baseCollectorEntity.staticDataId, Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
        }
    }

    /// <summary>
    /// Replaces the old cycle start, which still counted while the action was waiting, with the
    /// current time.
    /// </summary>
    protected void BeginProduction() =>
        _baseCollectorEntity.baseCollectorEntitySavedData.BeginProduction(timerService.timestampInMilliseconds);
}

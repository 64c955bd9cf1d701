using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>Pays a collector's payout in the currency that its payout reward draws, and starts the next cycle.</summary>
public class CollectFromBaseCollectorPlayerAction(
    ICurrencyManager currencyManager, ITimerService timerService, IRewardManager rewardManager) : PooledEvent, IAction
{
    private BaseCollectorEntity _baseCollectorEntity = null!;

    public override Type[] dispatchAs => DispatchAs<CollectFromBaseCollectorPlayerAction>.Own;

    public BaseCollectorEntity baseCollectorEntity => _baseCollectorEntity;

    /// <summary>What was paid; known once the action has run.</summary>
    public ICurrency? rewardedCurrency { get; private set; }

    public long count { get; private set; }

    public void Load(BaseCollectorEntity baseCollectorEntity, long count)
    {
        if (count == 0)
        {
            Debug.LogWarning(
                $"Attempted to collect from IGenerator <b>{baseCollectorEntity.staticDataId}</b> zero times");
        }

        _baseCollectorEntity = baseCollectorEntity;
        this.count = count;
    }

    public virtual void Do()
    {
        string rewardId = _baseCollectorEntity.baseCollectorBalanceData.payoutRewardId;
        IReward reward = rewardManager.GetReward(rewardId)
            ?? throw new RewardNotFoundException($"Reward id: {rewardId} not found");
        // The reward only picks the currency; how much is paid is the collector's own number.
        string paid = reward.CalculateRewards(Chance.Range(0, int.MaxValue), null)[0].currencyId;
        rewardedCurrency = currencyManager.GetCurrency(paid);
        currencyManager.AddCurrencyAmount(
            paid, _baseCollectorEntity.payout * count, _baseCollectorEntity.staticDataId, Vector2.Zero,
            SprayVisuals.ManuallyCalled, ParticleCount.Default);
        _baseCollectorEntity.baseCollectorEntitySavedData.BeginProduction(CalculateProductionTimestamp());
    }

    public override void OnReturnToPool()
    {
        _baseCollectorEntity = null!;
        rewardedCurrency = null;
        count = 0;
    }

    protected long CalculateProductionTimestamp() => timerService.timestampInMilliseconds;
}

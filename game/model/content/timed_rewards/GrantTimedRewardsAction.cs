/*
 * Pays out one timed reward as a pooled action. Load must come before Do: it stores the reward and
 * the display options and works out the friend bonus. Do grants the reward through the base class
 * and then adds the bonus as a payment of its own. OnReturnToPool clears the results before the
 * object is used again.
 */
using System.Numerics;
using Core;
using Services;
using UI;

namespace Veltrane;

/// <summary>Pays a timed reward, on request with a little more for each friend.</summary>
public class GrantTimedRewardsAction(
    IRewardManager rewardManager, ICurrencyManager currencyManager, IActionManager actionManager)
    : GrantRewardAction(rewardManager, currencyManager, actionManager)
{
    private const int MAXIMUM_FRIEND_BONUS = 25;

    private ITimedReward _timedReward = null!;
    private SprayVisuals _spray;
    private ParticleCount _particleCount;

    public override Type[] dispatchAs => DispatchAs<GrantTimedRewardsAction>.Own;

    /// <summary>What the reward paid, without the friend bonus.</summary>
    public CurrencyAmount[] CurrencyRewards { get; private set; } = [];

    public CurrencyAmount? friendBonus { get; private set; }

    public bool friendBonusApplicable => friendBonus is not null;

    public void Load(ITimedReward timedReward, bool includeFriendBonus, SprayVisuals spray, ParticleCount particleCount)
    {
        _timedReward = timedReward;
        _spray = spray;
        _particleCount = particleCount;
        // The bonus is fixed here, so a change in the number of friends before Do has no effect.
        // Without the request no service is resolved.
        friendBonus = includeFriendBonus ? CalculateFriendBonus(PexilLoader.Instance.DependencyContainer!) : null;
    }

    public override void Do()
    {
        ITimedRewardData data = _timedReward.timedRewardData;
        CurrencyRewards = GrantRewards(
            [data.rewardId], Chance.Range(0, int.MaxValue), data.id, Vector2.Zero, _spray, _particleCount,
            _timedReward.timedRewardSavedData);
        if (friendBonus is { } bonus)
        {
            currencyManager.AddCurrencyAmount(
                bonus.currencyId, bonus.currencyAmount, "Friend Quisp Bonus", Vector2.Zero, SprayVisuals.Enabled,
                ParticleCount.Default);
        }
    }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        // Lets go of the finished reward, so that the next user of the pooled object doesn't see
        // its results.
        _timedReward = null!;
        CurrencyRewards = [];
        friendBonus = null;
    }

    /// <summary>
    /// One unit of the content's soft currency for each counted friend, up to the maximum: 7
    /// friends give 7, 40 give 25.
    /// </summary>
    private static CurrencyAmount CalculateFriendBonus(DependencyContainer services) => new(
        services.Resolve<IContent>().contentData.SoftCurrencyId,
        Math.Min(MAXIMUM_FRIEND_BONUS, services.Resolve<ISocial>().GetCurrentBonusFriendCount()));
}

using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>The base of the commands that pay rewards. Its listeners read from it what was paid.</summary>
public abstract class GrantRewardAction(IRewardManager rewardManager, ICurrencyManager currencyManager, IEventManager eventManager)
    : PooledEvent, IAction
{
    protected readonly IRewardManager rewardManager = rewardManager;
    protected readonly ICurrencyManager currencyManager = currencyManager;
    protected readonly IEventManager eventManager = eventManager;

    /// <summary>What the last grant paid, in order.</summary>
    public CurrencyAmount[] rewardResults { get; private set; } = [];

    /// <summary>The seed of the last grant: the same one pays the same again.</summary>
    public int randomSeed { get; private set; }

    public abstract void Do();

    /// <summary>Pays the rewards in order. Each draws its own seed from the one given.</summary>
    public CurrencyAmount[] GrantRewards(
        string[] rewardIds, int randomSeed, string source, Vector2 location, SprayVisuals spray, ParticleCount particleCount,
        object? optionalExpressionContext)
    {
        this.randomSeed = randomSeed;
        var generator = new Random(randomSeed);
        List<CurrencyAmount> results = [];
        foreach (string rewardId in rewardIds)
        {
            if (string.IsNullOrEmpty(rewardId)) continue;
            IReward? reward = rewardManager.GetReward(rewardId);
            CurrencyAmount[] amounts = CalculateReward(reward, generator, optionalExpressionContext);
            if (amounts.Length == 0) continue;
            results.AddRange(amounts);
            GrantRewards(amounts, source, location, spray, particleCount, false);

            var granted = eventManager.GetEvent<RewardGrantedEvent>();
            granted.reward = reward!;
            granted.currencyRewarded = amounts;
            eventManager.DispatchEventImmediate(granted, reward);
        }
        return rewardResults = [.. results];
    }

    public void GrantRewards(
        string rewardId, int randomSeed, string source, Vector2 location, SprayVisuals spray, ParticleCount particleCount) =>
        GrantRewards([rewardId], randomSeed, source, location, spray, particleCount, null);

    /// <summary>Adds fixed amounts, which are no reward: nobody is told but the listeners of the currencies.</summary>
    [return: NotNullIfNotNull(nameof(rewards))]
    public CurrencyAmount[]? GrantRewards(
        CurrencyAmount[]? rewards, string source, Vector2 location, SprayVisuals spray, ParticleCount particleCount, bool holdSpray)
    {
        foreach (CurrencyAmount reward in rewards ?? [])
        {
            currencyManager.AddCurrencyAmount(
                reward.currencyId, reward.currencyAmount, source, location, spray, particleCount, holdSpray);
        }
        return rewards;
    }

    public override void OnReturnToPool()
    {
        rewardResults = [];
        randomSeed = 0;
    }

    /// <summary>Throws for a reward that may not be claimed now: that ends the whole command.</summary>
    protected CurrencyAmount[] CalculateReward(IReward? reward, Random generator, object? optionalExpressionContext)
    {
        if (reward is null) return [];
        if (!reward.CanClaim()) throw new InvalidRewardClaimException($"Failed to grant reward: {reward.rewardData.id}");
        return reward.HasRewards() ? reward.CalculateRewards(generator.Next(), optionalExpressionContext) : [];
    }
}

using UI;

namespace Veltrane;

/// <summary>A reward that can be claimed again and again, each time after a wait.</summary>
public interface ITimedReward : ITimerListener
{
    /// <summary>Follows the clock from now on.</summary>
    void Begin(IActionManager actionManager, ITimerService timerService);

    ITimedRewardData timedRewardData { get; }

    TimedRewardSavedData timedRewardSavedData { get; }

    bool CanClaim { get; }

    /// <summary>In seconds; of no meaning while it can be claimed.</summary>
    float TimeRemaining { get; }

    /// <summary>The share of the wait that has passed; of no meaning while it can be claimed.</summary>
    float Progress { get; }

    /// <summary>Starts the next wait. It grants nothing: call <see cref="GrantRewards"/> before or after.</summary>
    void Claim();

    /// <summary>Pays the reward. Before the claim, a reward that grows with the wait still counts it.</summary>
    void GrantRewards(bool friendBonus, SprayVisuals spray, ParticleCount particleCount);
}

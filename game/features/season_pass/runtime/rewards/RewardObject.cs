using System.Numerics;
using UI;
using Veltrane;

namespace Features.GamePass;

/// <summary>So much of one currency, which a tier grants.</summary>
public class RewardObject : IRewardObject
{
    private const string Source = "source_gamePass";

    private readonly ICurrencyVisualData? _visualsWhenMade;

    public RewardObject(IReward reward, string rewardId)
    {
        RewardId = rewardId;
        // The reward itself isn't kept: the pass outlives a reboot, and would keep the old game in memory through it.
        CurrencyAmount = reward.CalculateRewards(0, null)[0];
        // An event doesn't have the town's currencies; anywhere else, a missing one is the template's mistake.
        _visualsWhenMade = Currencies.GetCurrency(CurrencyAmount.currencyId, silentFailure: Running.IsInEvent)?.GetVisuals();
    }

    /// <summary>Never raised: the status is the tier's own.</summary>
    public event Action<TrackRewardStatus>? RewardStatusChanged
    {
        add { }
        remove { }
    }

    public string RewardId { get; }

    public CurrencyAmount CurrencyAmount { get; }

    /// <summary>Of the game as it runs now; null when that has no such currency.</summary>
    public ICurrency? Currency => Currencies.GetCurrency(CurrencyAmount.currencyId, silentFailure: true);

    public ICurrencyVisualData? RewardVisuals => Currency?.GetVisuals() ?? _visualsWhenMade;

    private static ICurrencyManager Currencies => Running.Services.Resolve<ICurrencyManager>();

    public void StateUpdated()
    {
    }

    public void OnClaim() =>
        Currencies.TryAddCurrencyAmount(CurrencyAmount.currencyId, CurrencyAmount.currencyAmount, Source, Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);

    public override string ToString() => RewardId;
}

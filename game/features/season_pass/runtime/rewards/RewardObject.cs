using System.Numerics;
using UI;
using Veltrane;

namespace Features.GamePass;

/// <summary>So much of one currency, which a tier grants, or has granted.</summary>
public class RewardObject : IRewardObject
{
    private const string Source = "source_gamePass";

    private readonly ITrackReward _tier;
    private readonly CurrencyAmount _authored;
    private readonly ICurrencyVisualData? _visualsWhenMade;

    public RewardObject(IReward reward, ITrackReward tier)
    {
        _tier = tier;
        // The reward itself isn't kept: the pass outlives a reboot, and would keep the old game in memory through it.
        _authored = reward.CalculateRewards(0, null)[0];
        // An event doesn't have the town's currencies; anywhere else, a missing one is the template's mistake.
        _visualsWhenMade = Currencies.GetCurrency(CurrencyAmount.currencyId, silentFailure: Running.IsInEvent)?.GetVisuals();
    }

    /// <summary>Never raised: the status is the tier's own.</summary>
    public event Action<TrackRewardStatus>? RewardStatusChanged
    {
        add { }
        remove { }
    }

    public string RewardId => _tier.RewardId;

    /// <summary>Of a keepsake that the player has already, what is paid in its place. A tier that was claimed goes on showing what it paid.</summary>
    public CurrencyAmount CurrencyAmount => _tier is { Status: TrackRewardStatus.Claimed, HasPaidInstead: false } ? _authored : WorthHaving;

    /// <summary>It pays something else than its template says.</summary>
    public bool IsInstead => CurrencyAmount != _authored;

    /// <summary>Of the game as it runs now; null when that has no such currency.</summary>
    public ICurrency? Currency => Currencies.GetCurrency(CurrencyAmount.currencyId, silentFailure: true);

    public ICurrencyVisualData? RewardVisuals => Currency?.GetVisuals() ?? _visualsWhenMade;

    private CurrencyAmount WorthHaving => Running.Services.Resolve<ISharedContent>().SharedContentData.SharedContentExtendedData.WorthHaving(_authored);

    private static ICurrencyManager Currencies => Running.Services.Resolve<ICurrencyManager>();

    public void StateUpdated()
    {
    }

    public void OnClaim()
    {
        CurrencyAmount due = CurrencyAmount;
        Currencies.TryAddCurrencyAmount(due.currencyId, due.currencyAmount, Source, Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
    }

    public override string ToString() => RewardId;
}

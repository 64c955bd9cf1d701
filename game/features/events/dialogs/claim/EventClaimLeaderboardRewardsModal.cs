using Core.Services.EventLeaderboards;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Shows what the player's rank has won. It has been paid already: collecting it only lets it be seen arriving.</summary>
public class EventClaimLeaderboardRewardsModal : FramedEventModal
{
    [Authored]
    private Button _claimRewardsButton = null!;

    [Authored]
    private EventLeaderboardsRewardRankDisplay _rewardTierDisplay = null!;

    /// <summary>For the best tiers. The others get the event's own colour.</summary>
    [Authored]
    private Color[] _rankColors = [];

    private FinalStanding? _standing;

    public override Button? PositiveButton => _claimRewardsButton;

    public void SetLeaderboardRewardsValues(FinalStanding? standing) => _standing = standing;

    public void CollectRewards()
    {
        Close();
        var currencies = DependencyContainer.Resolve<ICurrencyManager>();
        foreach (EventLeaderboardCurrencyAmount reward in _standing!.Rewards.SelectMany(tier => tier.rewards))
            (currencies.GetCurrency(reward.currencyId, silentFailure: true) as Currency)?.FireHeldEvents();
    }

    protected override void OnStarted()
    {
        if (_standing is null || _eventCalendar.CompletedEventCalendarItem is not { } item)
        {
            Close();
            return;
        }
        _eventModal.SetTheme(item.Preview().ColorTheme);
        _claimRewardsButton.Clicked.Add(CollectRewards);
        int position = _standing.RankIndex;
        _rewardTierDisplay.Initialize(
            parentScrollRect: null, position >= 0 && position < _rankColors.Length ? _rankColors[position] : item.Preview().ColorTheme.backgroundColor);
        _rewardTierDisplay.Object.SetActive(_standing.Entry.Reward is not null);
        if (_standing.Entry.Reward is { } tier) _rewardTierDisplay.ShowLeaderboardRewards(tier, item);
    }
}

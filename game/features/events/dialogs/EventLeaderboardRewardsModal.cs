/*
 * Builds a list of reward tiers from the recalculated leaderboard when the dialog starts. The
 * player's own entry fills the separate row and gives the tier index, which later serves twice: to
 * colour that tier's row and to scroll to it when the player's button is tapped. Tiers without
 * places are left out, and SpawnRewardRank makes one row for each of the others.
 */
using Core.Services.EventLeaderboards;
using Localization;
using UI.Utils;
using Veltrane;
using static Core.Services.EventLeaderboards.EventLeaderboardsManager;

namespace UI.Modals.EventModals;

/// <summary>What each tier of the leaderboard wins, below the player's own row.</summary>
public class EventLeaderboardRewardsModal : FramedEventModal
{
    private const int HighTiers = 3;
    private const float ScrollSeconds = 0.5f;

    [Authored]
    private Label leaderboardDescription = null!;

    [Authored]
    private Template highRewardRankTemplate = null!;

    [Authored]
    private Template mediumRewardRankTemplate = null!;

    [Authored]
    private Template lowRewardRankTemplate = null!;

    [Authored]
    private VerticalGroup scrollParent = null!;

    [Authored]
    private ScrollView scrollRect = null!;

    [Authored]
    private Button youButton = null!;

    [Authored]
    private EventLeaderboardEntryDisplay youDisplay = null!;

    [Authored]
    private Color youColor;

    /// <summary>The place of the player's tier among those that are shown.</summary>
    private int _trueFilteredPlayerRewardIndex;

    public void ScrollToPosition()
    {
        // The list stays empty when there are no entries or no event, and then there is no row to
        // measure.
        if (scrollParent.Node.ChildCount == 0) return;
        // The last row's height stands for that of every row. With a height of 100, a spacing of
        // 10 and index 3, the target is 330.
        float step = scrollParent.Node.GetChild(scrollParent.Node.ChildCount - 1).Object.Rect.Height + scrollParent.Spacing;
        StartRoutine(UIHelpers.SmoothVerticalScrollContentsToPosition(scrollRect, step * _trueFilteredPlayerRewardIndex, ScrollSeconds, step));
    }

    protected override void OnStarted()
    {
        _eventModal.closeButton.Clicked.Add(Close);
        youButton.Clicked.Add(ScrollToPosition);
        var leaderboards = DependencyContainer.Resolve<EventLeaderboardsManager>();
        List<LeaderboardEntry> entries = leaderboards.RecalculateLeaderboard();
        if (entries.Count == 0 || CurrentEvent is not { } item) return;

        var painter = new LeaderboardRowPainter(DependencyContainer, youColor);
        if (entries.FindLast(entry => entry.You) is { } own)
        {
            painter.Fill(youDisplay, own, namesPlayer: false);
            _trueFilteredPlayerRewardIndex = leaderboards.GetRankTier(own) ?? 0;
        }
        EventLeaderboardReward[] all = leaderboards.RankedRewards, shown = Array.FindAll(all, tier => tier.HasPlaces);
        for (int i = 0; i < shown.Length; i++)
        {
            // The first three rows take the high template, whatever the number of tiers. The low
            // one is kept for the last place in the unfiltered list: with 6 tiers all shown, rows
            // 3 and 4 are medium and row 5 is low; with only 5 of them shown, row 4 is still
            // medium.
            Template template = i < HighTiers ? highRewardRankTemplate : i < all.Length - 1 ? mediumRewardRankTemplate : lowRewardRankTemplate;
            SpawnRewardRank(template, shown[i], item, painter.ColorOfTier(i), isOwn: i == _trueFilteredPlayerRewardIndex);
        }
        // The number comes from the last tier shown, worked out for the present count of entries,
        // or is 0 when no tier is shown.
        leaderboardDescription.Text = Translator.PhraseVar("eventleaderboard_subheader", shown.LastOrDefault()?.PlacesAmong(entries.Count) ?? 0);
    }

    private void SpawnRewardRank(Template template, EventLeaderboardReward tier, IEventCalendarItem item, Color color, bool isOwn)
    {
        var row = template.Create<EventLeaderboardsRewardRankDisplay>(scrollParent.Node);
        // Null means that the row isn't the player's.
        row.Initialize(scrollRect, color, isOwn ? youColor : null);
        row.ShowLeaderboardRewards(tier, item);
    }
}

/*
 * Draws the ranked entries that EventLeaderboardsManager delivers into a pool of rows and a pinned
 * row for the player. UpdateLeaderboardDisplay pulls, has the manager rank what it holds and
 * passes the result to GenerateLeaderboardDisplay, which also sets the time of the next update.
 * OnFrame repeats this inside the event. Initialize comes first, since it supplies the manager and
 * the painter.
 */
using System.Numerics;
using Core;
using Core.Services.EventLeaderboards;
using UI.Modals.EventModals;
using UI.Utils;
using Veltrane;
using static Core.Services.EventLeaderboards.EventLeaderboardsManager;

namespace UI.Screens;

/// <summary>The players of an event by their ranks, with the player's own row pinned. Inside the event it keeps itself up to date.</summary>
public class EventLeaderboard : Component
{
    private const float ScrollSeconds = 1;

    [Authored]
    private Template entryTemplate = null!;

    [Authored]
    private VerticalGroup entryParent = null!;

    [Authored]
    private EventLeaderboardEntryDisplay youEntryDisplay = null!;

    /// <summary>The rows of the tiers that have places, best first.</summary>
    [Authored]
    private Color[] rankedColors = [];

    [Authored]
    private Color youColor;

    [Authored]
    private Button viewRewardsButton = null!;

    /// <summary>Authored hidden: the list makes room for it when it comes.</summary>
    [Authored]
    private SceneObject viewRewardsButtonContainer = null!;

    [Authored]
    private LayoutRect playerBox = null!;

    [Authored]
    private SceneObject playerBoxDropShadow = null!;

    [Authored]
    private ScrollView leaderboardScrollView = null!;

    private readonly List<EventLeaderboardEntryDisplay> entries = [];
    private EventLeaderboardsManager _leaderboards = null!;
    private EntityStats? _entityStats;
    private LeaderboardRowPainter _painter = null!;
    private float displayUpdateInterval;
    private double nextDisplayUpdate;
    private bool _firstUpdate = true;

    /// <summary>
    /// Also false before Initialize, while the stats are null, which keeps OnFrame from using a
    /// manager that isn't there yet.
    /// </summary>
    private bool IsInEvent => _entityStats is { IsInEvent: true };

    public void Initialize(DependencyContainer container)
    {
        _leaderboards = container.Resolve<EventLeaderboardsManager>();
        _entityStats = container.Resolve<EntityStats>();
        _painter = new LeaderboardRowPainter(container, youColor);
        displayUpdateInterval = PexilRemoteConfig.Instance.EventLeaderboardRefreshInterval;
        // Handed to the manager because LeaderboardRowPainter reads the tier colours from there.
        _leaderboards.leaderboardRankColors = rankedColors;
        var screens = container.Resolve<ScreenManager>();
        viewRewardsButton.Clicked.Add(() => screens.ShowModal<EventLeaderboardRewardsModal>(forceToTopOfQueue: true));
    }

    /// <summary>Shows how things stand now, and scrolls to the player.</summary>
    public void Refresh()
    {
        _firstUpdate = true;
        UpdateLeaderboardDisplay().DoNotAwait();
    }

    public async Task UpdateLeaderboardDisplay()
    {
        await _leaderboards.PullLeaderboard();
        // The component may have been destroyed during the wait. The pull can end without new
        // data; ranking what is held still moves the projected scores on.
        if (this.Exists()) GenerateLeaderboardDisplay(_leaderboards.RecalculateLeaderboard());
    }

    /// <summary>Shows a leaderboard that has been ranked. Null changes nothing.</summary>
    public void GenerateLeaderboardDisplay(List<LeaderboardEntry>? leaderboard)
    {
        if (leaderboard is null) return;
        // Outside the event there is nothing left to win.
        ShowRewardsButton(leaderboard.Count >= 2 && IsInEvent && PexilRemoteConfig.Instance.ShowEventLeaderboardRewardsButton);
        nextDisplayUpdate = GameTime.NowPrecise + displayUpdateInterval;
        while (entries.Count < leaderboard.Count) entries.Add(entryTemplate.Create<EventLeaderboardEntryDisplay>(entryParent.Node));
        // Rows are kept for reuse: after 10 players, a list of 7 fills rows 0 to 6 and hides 7 to
        // 9.
        for (int i = 0; i < entries.Count; i++)
        {
            entries[i].Object.SetActive(i < leaderboard.Count);
            if (i < leaderboard.Count) _painter.Fill(entries[i], leaderboard[i], namesPlayer: false);
        }

        int own = leaderboard.FindLastIndex(entry => entry.You);
        youEntryDisplay.Object.SetActive(own >= 0);
        if (own >= 0) _painter.Fill(youEntryDisplay, leaderboard[own], namesPlayer: true);
        if (_firstUpdate) ScrollTo(own);
    }

    protected override void OnFrame()
    {
        if (GameTime.NowPrecise > nextDisplayUpdate && IsInEvent) UpdateLeaderboardDisplay().DoNotAwait();
        _firstUpdate = false;
    }

    private void ShowRewardsButton(bool isShown)
    {
        // The offset below is changed by a difference, so a repeated call with the same state must
        // not get that far, or the list would shift by another box height.
        if (viewRewardsButtonContainer.Active == isShown) return;
        viewRewardsButtonContainer.SetActive(isShown);
        playerBoxDropShadow.SetActive(isShown);
        leaderboardScrollView.Rect.OffsetMin += new Vector2(0, isShown ? playerBox.Height : -playerBox.Height);
    }

    private void ScrollTo(int index)
    {
        UIHelpers.ResetContentsVerticalScroll(leaderboardScrollView);
        // Index -1 means that the player isn't listed, and 0 is already in view after the reset.
        if (index < 1 || !Object.ActiveInTree) return;
        float step = entries[index].Rect.Height + entryParent.Spacing;
        // With rows of 90 and a spacing of 10, a step is 100: index 5 gives 500, or 550 while the
        // rewards button is shown.
        float position = step * index + (viewRewardsButtonContainer.Active ? step / 2 : 0);
        // Ends a scroll that is still running, so that two don't move the list at once.
        StopAllRoutines();
        StartRoutine(UIHelpers.SmoothVerticalScrollContentsToPosition(leaderboardScrollView, position, ScrollSeconds, step));
    }
}

/*
 * Fetches, ranks and draws the friends' list. RefreshLeaderboard picks a scorer and a display
 * method, for the event or for the main game, and PopulateLeaderboard asks the server if needed,
 * returns the old rows to the pool and draws the sorted friends in new ones. The last list stays
 * in _leaderboard, so a refresh within the waiting time only ranks and draws it again. The scorer
 * must run before the display, which prints the estimate it stored.
 */
using Core;
using Localization;
using Services;
using UI.Modals;
using Veltrane;

namespace UI.Screens;

// The list itself. Its height follows the rows that are switched on.
public partial class FriendsLeaderboard
{
    /// <summary>
    /// NotInEvent lies below a score of 0, so friends outside the event sort after those who have
    /// only just begun it.
    /// </summary>
    private const int PooledRows = 26, SuffixSize = 60, NotInEvent = -1;

    [Authored] private Label messageText = null!;
    [Authored] private Template listLeaderboardPrefab = null!;
    [Authored] private Node listParent = null!;
    [Authored] private SceneObject notInEventHeader = null!;
    [Authored] private Color normalFriendBackground;
    [Authored] private Color normalYouBackground;
    [Authored] private Color normalFriendText;
    [Authored] private Color eventDisabledFriendBackground;
    [Authored] private Color eventDisabledFriendText;
    [Authored(Optional = true)] private float minSecondsBetweenLeaderboardUpdate = 120;

    /// <summary>
    /// The rows now on screen. Each must go back through ReturnRows before the next drawing, or it
    /// would stay in the list as a leftover.
    /// </summary>
    private readonly List<SceneObject> _spawnedLeaderboardPanels = [];
    private LeaderboardPool _leaderboardPool = null!;
    /// <summary>
    /// Set before the request goes out, so a failed request uses up the waiting time as well. A
    /// forced refresh or an empty list doesn't wait for it.
    /// </summary>
    private float nextServerLeaderboardUpdateTime;
    private SocialFriend[]? _leaderboard;

    /// <summary>Asks the server, however lately it was asked.</summary>
    public void RefreshLeaderboard()
    {
        if (IsReady) RefreshLeaderboard(force: true);
    }

    public void RefreshLeaderboard(bool force)
    {
        // When this status is true and no prompt has been shown yet, the prompt takes the place of
        // the list for this call. Ask then sets _hasNagged, so the next call gets past this
        // branch.
        if (!_hasNagged && _social.GetFacebookConnectionStatus())
        {
            Debug.Log($"[SocialScreen] GetFacebookErrorConnection: {true}, show nag modal here");
            ShowReconnectModal();
        }
        else if (_entityStats.IsInEvent)
        {
            PopulateLeaderboard(force, ScoreEventFriend, DisplayEventFriend).DoNotAwait();
        }
        else
        {
            PopulateLeaderboard(force, friend => friend.MainData.Stage, DisplayMainGameFriend).DoNotAwait();
        }
    }

    /// <summary>What the friend will have earned by now; -1 for one who doesn't play the event.</summary>
    public double ScoreEventFriend(SocialFriend friend)
    {
        if (!PlaysEvent(friend)) return NotInEvent;
        // Carries the last known amount forward by its rate: 1000 with a rate of 5, received 60
        // seconds ago, gives 1300. The result is also stored on the friend, where
        // DisplayEventFriend finds it. The player's own score comes from the save and needs no
        // estimate.
        return friend.CurrentScoreEstimate = friend.IsYou
            ? OwnEventScore()
            : Math.Round(friend.EventData.GameCurrency + ((GameTime.UnscaledNow - friend.TimeUpdateReceived) * friend.EventData.GameCurrencyRate));
    }

    /// <summary>
    /// The null test matters when no event is active: both sides would be null and would count as
    /// equal.
    /// </summary>
    private bool PlaysEvent(SocialFriend friend) => friend.CurrentEvent != null && friend.CurrentEvent == _entityStats.ActiveEvent?.ContentInfo.id;

    private double OwnEventScore()
    {
        // The pattern asks for at least one milestone, so the last index used below is never
        // negative.
        if (_entityStats.CurrentContent?.contentData is not IEventContentData { milestoneDataIds: [_, ..] ids }) return 0;
        EventSaveData save = PlayerSaveState.Instance.Root.EventSave;
        // The index may lie past the end: with 5 milestones and an index of 5, the last one, at 4,
        // is read. A milestone without a saved entry gives 0.
        return save.MilestoneLookup.GetValueOrDefault(ids[Math.Min(save.CurrentMilestoneIndex, ids.Length - 1)])?.progress ?? 0;
    }

    private void CreateRows()
    {
        _leaderboardPool = new LeaderboardPool(PooledRows, listLeaderboardPrefab, listParent);
        _leaderboardPool.FillPool();
    }

    private async Task PopulateLeaderboard(bool force, Func<SocialFriend, double> scorer, Action<SocialFriend, ListLeaderboard> display)
    {
        // The server is asked when forced, when there is no list or an empty one, or when the
        // waiting time is over. If the fetch reports nothing to draw, the rows on screen stay as
        // they are.
        if ((force || _leaderboard is null or [] || GameTime.RealNow > nextServerLeaderboardUpdateTime) && !await FetchLeaderboard()) return;
        // A timeout also counts as something to draw, so the list may still be null here; and the
        // screen may have been destroyed during the wait.
        if (_leaderboard is null || !this.Exists()) return;

        // Only after the fetch, so the old rows stay visible while the server is asked.
        ReturnRows();
        // All scores are worked out before the first row is drawn. Equal scores keep the order of
        // the fetched list and still get different ranks.
        foreach ((int index, SocialFriend friend) in _leaderboard.OrderByDescending(scorer).Index())
        {
            ListLeaderboard row = SpawnLeaderboardPanel();
            (row.ProfileName.Font, row.ProfileName.Text, row.Rank.Text) = (_social.GetNativeFont(), friend.IsYou ? OwnName : friend.Name ?? "", $"{index + 1}");
            row.NewBadge.SetActive(friend.Updated);
            // The player's own picture may have come after the list.
            if ((friend.IsYou ? _social.GetProfilePicture() : friend.Picture) is { } picture) row.ShowPicture(picture);
            else row.WaitForPicture(friend);
            display(friend, row);
            // Comes after display, which may have moved the "not in event" header to the end; the
            // row then lands below it.
            row.Node.SetAsLastSibling();
        }
        // Shown when the player is alone in the list and has no friends at the service; in other
        // cases null removes an earlier notice.
        ShowNotice(_leaderboard.Length == 1 && _social.GetCurrentFriendCount() == 0 ? "no_facebook_friends_msg" : null);
    }

    /// <summary>Whether there is anything to draw afterwards.</summary>
    private async Task<bool> FetchLeaderboard()
    {
        // Real time also passes while the game is minimised: after a night, yesterday's list is old.
        nextServerLeaderboardUpdateTime = GameTime.RealNow + minSecondsBetweenLeaderboardUpdate;
        try
        {
            _leaderboard = await _social.GetFriendsLeaderboard(GameTime.UnscaledNow);
            return true;
        }
        catch (FacebookTimeoutException timeout)
        {
            // The request may outlast the screen, so no error is shown for one that is gone.
            // Returning true lets the previous list be drawn again.
            if (this.Exists()) _screenManager!.ShowModal<GeneralErrorModal>(forceToTopOfQueue: false)?.Initialize("facebook_error", timeout.Message, restart: false);
            return true;
        }
        catch (FriendLookupException)
        {
            if (this.Exists()) ShowNotice("error_fetching_facebook_friends");
            return false;
        }
        catch (ConcurrentRequestException)
        {
            // Gives up without a notice, leaving rows and message untouched.
            return false;
        }
    }

    private ListLeaderboard SpawnLeaderboardPanel()
    {
        SceneObject row = _leaderboardPool.RetrieveFromPool();
        _spawnedLeaderboardPanels.Add(row);
        row.SetActive(true);
        return row.Get<ListLeaderboard>()!;
    }

    private void ReturnRows()
    {
        // Switched off with the rows, so that the next drawing places the header anew.
        notInEventHeader.SetActive(false);
        foreach (SceneObject row in _spawnedLeaderboardPanels)
        {
            row.SetActive(false);
            _leaderboardPool.ReturnToPool(row);
        }
        _spawnedLeaderboardPanels.Clear();
    }

    private void HideLeaderboardForConnectPrompt()
    {
        listFbConnect.SetActive(true);
        ShowNotice(null);
        ReturnRows();
    }

    /// <summary>
    /// Null hides the message; the old text stays in the hidden label.
    /// </summary>
    private void ShowNotice(string? phrase)
    {
        messageText.Object.SetActive(phrase != null);
        if (phrase != null) messageText.Text = Translator.Phrase(phrase);
    }

    private void DisplayMainGameFriend(SocialFriend friend, ListLeaderboard row)
    {
        (row.Score.Text, row.Score.Color) = ($"{Translator.Phrase("stage_title")} {friend.MainData.Stage}", normalFriendText);
        row.Background.Color = friend.IsYou ? normalYouBackground : normalFriendBackground;
    }

    private void DisplayEventFriend(SocialFriend friend, ListLeaderboard row)
    {
        if (PlaysEvent(friend))
        {
            row.Score.Text = SpriteTag.Of(_entityStats.GameCurrency?.GetVisuals()?.SpriteAsset) + Translator.AbbreviateNumberShort(friend.CurrentScoreEstimate, SuffixSize);
            (row.Score.Color, row.Background.Color) = (normalFriendText, friend.IsYou ? normalYouBackground : VisualDataManager.Instance.GetColorTheme().backgroundColor);
            return;
        }
        (row.Score.Text, row.Score.Color, row.Background.Color) = (Translator.Phrase("not_in_event"), eventDisabledFriendText, eventDisabledFriendBackground);
        // Only the first friend outside the event brings up the header; those after it find it
        // active and line up below.
        if (notInEventHeader.Active) return;
        notInEventHeader.SetActive(true);
        notInEventHeader.Node.SetAsLastSibling();
    }
}

/*
 * Collects the rewards of a season pass met within a day of its start, and notes the experience
 * once that pass has paid out at its end. Visit is the way in and is called again over the course
 * of the game: it picks the pass to follow, then leads to Claim while it runs or to Finish when it
 * has ended unclaimed. The followed id and the number of claims carry over between those calls.
 */
using Features.GamePass;
using TaskStatus = Features.GamePass.TaskStatus;

namespace Tests.Tools.Playthrough;

/// <summary>Follows one season pass from its first day to its end: its tasks, its two tracks, and what is left when it is over.</summary>
internal sealed class PassVisits(WholeGame game, Hand hand, Replies replies, Experiences lived)
{
    private string? _followed;
    private int _claimed;

    private static IGamePass? Pass => GamePassFacade.Instance?.GamePassRunner.CurrentGamePass;

    /// <summary>
    /// Throws when there is no pass, so it is read only after Visit has found one.
    /// </summary>
    private static GamePassState State => (GamePassState)Pass!.GetState();

    /// <summary>Whether the pass that is followed runs.</summary>
    public bool IsFollowing => Pass is { Status: GamePassStatus.Started } pass && pass.Id == _followed;

    public void Visit()
    {
        replies.GoToTown();
        if (lived.Has(Experience.WholePass) || Pass is not { } pass || Hand.Find("SeasonPass") is null) return;
        if (pass.Status == GamePassStatus.Started && Clock.UtcNow - pass.StartDate < TimeSpan.FromDays(1)) _followed = pass.Id;
        if (pass.Status == GamePassStatus.EndedNotClaimed) Finish(pass);
        else if (IsFollowing && State.TasksSlots.Any(slot => slot.Tasks.Any(task => task.Status == TaskStatus.ReadyForClaim))) Claim();
    }

    private void Claim()
    {
        if (!replies.Use(Hand.Find("SeasonPass"))) return;
        hand.Wait(2);
        replies.Settle();
        if (game.Screens.GetActiveScreen is not GamePassScreen screen) return;
        if (hand.Tap(screen.PaidTrackButton) && hand.Tap("Open")) replies.Settle();
        // One is left for the end, which pays what wasn't collected.
        foreach (GamePassRewardView reward in screen.GetAllInChildren<GamePassRewardView>().Where(reward => reward.ClaimButton.Object.Active).SkipLast(1).ToArray())
        {
            // The array was fixed before the first tap, as a claim can change which buttons are
            // active. Of four active ones three are used; a single one is left alone.
            if (replies.Use(reward.ClaimButton)) _claimed++;
        }
    }

    private void Finish(IGamePass pass)
    {
        (GamePassState state, int endings) = (State, replies.Count<GamePassEndScreenModal>());
        // Read before the tap, after which the pass may be gone.
        int points = pass.Tracks[0].ProgressHandler.GainedPoints;
        replies.Use(Hand.Find("SeasonPass"));
        // Dialogs are counted over the whole game, so only a rise since before the tap proves that
        // the end screen was answered now.
        if (pass.Id == _followed && _claimed > 0 && replies.Count<GamePassEndScreenModal>() > endings && Hand.Find("SeasonPass") is null)
            lived.Note(Experience.WholePass, $"{pass.Id}: {points} points, {_claimed} of {state.Tracks.Sum(track => track.Rewards.Count)} rewards collected before its end");
    }
}

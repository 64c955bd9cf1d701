using UI.Modals.EventModals;
using Veltrane;

namespace Tests.Tools.Playthrough;

/// <summary>Plays each of the two events once: goes in while it runs, reaches its first milestones, and claims them when it is over.</summary>
internal sealed class EventVisits(WholeGame game, Hand hand, Replies replies, Experiences lived)
{
    /// <summary>The third one pays a prize for the garden.</summary>
    private const int Milestones = 3, RoundsPerVisit = 6;

    private static readonly Dictionary<string, Experience> Events = new() { ["ev31"] = Experience.Regatta, ["mi04"] = Experience.KiteDays };

    private Experience? _played;

    private static int Reached => PlayerSaveState.Instance.Root.EventSave.CurrentMilestoneIndex;

    /// <summary>Ends in the town, also if a pop-up has led into the event.</summary>
    /// <param name="playRound">Does once what there is to do in an event.</param>
    public void Visit(Action playRound)
    {
        replies.GoToTown();
        Claim();
        if (game.Sees("Event/Views/InProgress") && !lived.Has(Running) && Reached < Milestones) Switch("InProgress");
        for (int i = 0; i < RoundsPerVisit && game.Stats.IsInEvent && Reached < Milestones; i++) playRound();
        if (!game.Stats.IsInEvent) return;
        if (Reached >= Milestones) _played = Running;
        ComeHome();
    }

    public void ComeHome()
    {
        replies.GoToTown();
        for (int i = 0; game.Stats.IsInEvent; i++)
        {
            if (i == 50) throw new StuckException("No way leads out of the event");
            if (hand.Tap("Event/Views/Exit")) hand.Tap("Leave");
            hand.Wait(1);
            replies.GoToTown();
        }
    }

    private Experience Running => Events[game.Event.Id[..4]];

    private void Claim()
    {
        if (!game.Sees("Event/Views/Claim")) return;
        (int reached, double lanterns, int claims) = (Reached, game.Stats.SoftCurrencyAmount, replies.Count<EventClaimRewardsModal>());
        Switch("Claim");
        if (_played is not { } played || replies.Count<EventClaimRewardsModal>() == claims || game.Stats.SoftCurrencyAmount <= lanterns) return;
        lived.Note(played, $"claimed, with {reached} milestones");
        _played = null;
    }

    private void Switch(string view)
    {
        hand.Tap("Event/Views/" + view);
        replies.Settle();
        hand.Wait(1);
        replies.GoToTown();
    }
}

/*
 * Plays the whole game as a row of visits with hours away between them. A visit first looks around
 * at events, pass, garden and market, then plays rounds that invest, claim goals and run errands,
 * until the day can end or enough rounds are done. Leave moves the time on by restarting or
 * minimising the game. The helpers share one game, hand and record of experiences, and
 * AgreeToTerms belongs before the first day is played.
 */
using Core;
using UI;
using UI.Modals;
using Veltrane;

namespace Tests.Tools.Playthrough;

/// <summary>A player who is given nothing, and gets from the first start to the last goal by taps, naps and time away.</summary>
internal sealed class LongGame
{
    private const int RoundsPerVisit = 3, RoundsUntilStuck = 400, MostIdleVisits = 400;
    private const int DayOfLinking = 5, DayOfLanguage = 12;

    /// <summary>Until lunch, until after work, until bedtime, over night.</summary>
    private static readonly double[] HoursAway = [4, 6, 3, 11];

    private readonly WholeGame _game;
    private readonly Random _luck;
    private readonly Hand _hand;
    private readonly Experiences _lived;
    private readonly Market _market;
    private readonly Shopkeeper _shops;
    private readonly EventVisits _events;
    private readonly PassVisits _pass;
    private readonly Outings _outings;
    /// <summary>
    /// _visits counts absences and picks both the next hours away and the visits for shopping.
    /// _roundsWithoutGoal runs on across visits and days, and only a claimed goal resets it.
    /// </summary>
    private int _visits, _roundsWithoutGoal;

    public LongGame(WholeGame game, Hand hand, Experiences lived, Random luck)
    {
        (_game, _hand, _lived, _luck) = (game, hand, lived, luck);
        Replies = new Replies(game, hand, luck);
        _market = new Market(game, hand, Replies, lived);
        _shops = new Shopkeeper(game, hand, Replies);
        Errands = new Errands(game, hand, Replies, _market, lived);
        _events = new EventVisits(game, hand, Replies, lived);
        _pass = new PassVisits(game, hand, Replies, lived);
        _outings = new Outings(game, hand, Replies, lived);
    }

    public Replies Replies { get; }

    public Errands Errands { get; }

    /// <summary>Whether every other absence ends the program. Otherwise it runs on from day three, so that what it leaks adds up.</summary>
    public bool Restarts { get; init; }

    /// <summary>
    /// An id ending in 012 gives 12; before any stage is saved it is day 1.
    /// </summary>
    public int Day => int.Parse(PlayerSaveState.Instance.Root.MainSave.ContentSavedData.currentStageId?[^3..] ?? "1");

    public bool IsLastDay => PexilLoader.Instance.CurrentContent!.nextStageId is null;

    private IStage Stage => _game.Stats.CurrentStage!;

    public void AgreeToTerms()
    {
        // Read before Settle, which may answer the dialog; only a change from required to not
        // required counts.
        bool wereAsked = TermsAgreementModal.NewTermsAgreementRequired();
        Replies.Settle();
        if (wereAsked && !TermsAgreementModal.NewTermsAgreementRequired()) _lived.Note(Experience.Terms);
    }

    /// <summary>Until the next morning.</summary>
    public void PlayDay()
    {
        for (int day = Day; Day == day;)
        {
            PlayVisit();
            if (Day == day) Leave();
        }
    }

    /// <summary>The last goals wait until the calendar has brought all that is missing.</summary>
    public void PlayLastDay()
    {
        // Compares by the order of the enum, so an experience declared after LastGoal is not
        // waited for. After MostIdleVisits the game is finished even if some are still missing.
        for (int i = 0; i < MostIdleVisits && _lived.Missing.Any(missing => missing < Experience.LastGoal); i++)
        {
            LookAround();
            Leave();
        }
        while (!Stage.CanAscend())
        {
            PlayVisit();
            Leave();
        }
        _lived.Note(Experience.LastGoal);
        Replies.GoToTown();
        Replies.Use(Hand.Find("Last/Soon"));
        if (Replies.Count<ComingSoonModal>() > 0) _lived.Note(Experience.ComingSoon);
    }

    private void PlayVisit()
    {
        int day = Day;
        LookAround();
        // Without hired help nothing is gained by leaving early, so the visit goes on past its
        // three rounds until there is some.
        for (int i = 0; i < RoundsPerVisit || !_shops.HasHiredHelp; i++)
        {
            _events.ComeHome();
            if (Day != day) return;
            // After the button for the next day has been used, the loop goes round once more and
            // the check of Day above ends the visit.
            if (!Stage.CanAscend()) PlayRound();
            else if (IsLastDay || !Replies.Use(SceneObject.FindAny<StageProgressDisplay>()?.GiverButton)) return;
        }
    }

    /// <summary>Everything beside the day's goals.</summary>
    private void LookAround()
    {
        _events.Visit(PlayRound);
        _pass.Visit();
        _outings.VisitGarden();
        if (Day >= DayOfLinking) _outings.LinkAccount();
        if (Day >= DayOfLanguage) _outings.ChangeLanguage();
        // True at the start and after each night, as the fourth absence is the long one.
        if (_visits % HoursAway.Length == 0) GoShopping();
    }

    /// <summary>Once a day. That is also what the pass's tasks ask for.</summary>
    private void GoShopping()
    {
        _shops.EmptyCollectors();
        Errands.Trade();
        _market.OpenFreeCrate();
        if (!_pass.IsFollowing && _lived.Has(Experience.ShelfCard) && _lived.Has(Experience.Crate) && _lived.Has(Experience.Lanterns)) return;
        _market.BuyLanterns();
        _market.BuyCrate();
        _market.BuyCard();
    }

    private void PlayRound()
    {
        _shops.Invest();
        // Claiming follows investing, so goals reached by this round's purchases count at once.
        _roundsWithoutGoal = _shops.ClaimGoals() > 0 ? 0 : _roundsWithoutGoal + 1;
        if (_roundsWithoutGoal > RoundsUntilStuck) throw new StuckException("No goal is reached any more");
        Errands.Run();
        if (_roundsWithoutGoal == 0) return;
        if (_roundsWithoutGoal > 3) Errands.ImproveWeakest();
        // Napping is tried only with hired help; when there is none, or no nap is to be had, three
        // seconds pass instead.
        if (!_shops.HasHiredHelp || !_market.Nap()) _hand.Wait(3);
    }

    private void Leave()
    {
        double hours = HoursAway[_visits++ % HoursAway.Length];
        (int reports, bool closes) = (Replies.Count<WelcomeBackModal>(), Restarts ? _luck.Next(2) == 0 : hours == HoursAway[^1] && !_lived.Has(Experience.NightClosed));
        _hand.Note($"{(closes ? "closed" : "minimised")} for {hours} hours");
        // With Restarts, half of the absences close the game and a third of those kill it.
        // Otherwise only nights close it, and only until NightClosed has been noted.
        if (closes) _game.Restart(TimeSpan.FromHours(hours), killed: Restarts && _luck.Next(3) == 0);
        else _game.Away(TimeSpan.FromHours(hours));
        Replies.GoToTown();
        // The count from before the absence shows whether a new report has come; older ones don't
        // make a night count.
        if (hours == HoursAway[^1] && Replies.Count<WelcomeBackModal>() > reports) _lived.Note(closes ? Experience.NightClosed : Experience.NightMinimised);
    }
}

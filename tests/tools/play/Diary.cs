/*
 * Turns what happens in a played game into a timed log and into figures for each day. Listen
 * subscribes to the game's actions, whose handlers write to Today, while the player's driver
 * reports what no action tells: the beginning and end of days, visits, earnings and claims about
 * to be made. A day must have begun before any of these arrive, since Today is the last entry of
 * Days and the times count from that day's morning.
 */
using System.Text;
using Core;
using Localization;
using Veltrane;

namespace Tests.Tools.Play;

/// <summary>What happened on each day, and when: for whoever tunes the game, and for the test that holds its times.</summary>
internal sealed class Diary(HeadlessHost host)
{
    private readonly StringBuilder _text = new();
    private DateTimeOffset _morning;
    /// <summary>
    /// _lastGoal is counted from the morning, so the first wait of a day runs from its start.
    /// _timeToEarn is handed from BeforeClaim to Claimed.
    /// </summary>
    private TimeSpan _lastGoal, _timeToEarn;
    private int _absencesSinceGoal, _emptyVisits;
    private bool _visitHadGoal;
    private Game _game = null!;

    public List<DayNotes> Days { get; } = [];

    /// <summary>An event borrows the town's looks here, so its things go by their ids.</summary>
    public bool IsOfEvent { get; set; }

    /// <summary>When an event's milestones were reached.</summary>
    public List<TimeSpan> Milestones { get; } = [];

    /// <summary>What had been earned in all since the day began, at the end of each visit and the beginning of the next.</summary>
    public List<(TimeSpan Time, double Earned)> Earnings { get; } = [];

    public DayNotes Today => Days[^1];

    /// <summary>How long all days have taken together.</summary>
    public TimeSpan Played => TimeSpan.FromTicks(Days.Where(day => day.Number > 0).Sum(day => day.Ready?.Ticks ?? 0));

    /// <summary>
    /// Time on the host's clock, which a test can run faster than the real one.
    /// </summary>
    private TimeSpan Now => host.Clock.GetUtcNow() - _morning;

    public void Listen(IActionManager bus)
    {
        bus.SubscribeEventListener<BuyGeneratorAction>(action => Opened(action.generator));
        bus.SubscribeEventListener<AutomateGeneratorAction>(action =>
        {
            // ??= keeps the first time and ignores later ones.
            Today.FirstAutomation ??= Now;
            Note($"{NameOf(action.generator)} runs by itself");
        });
        bus.SubscribeEventListener<ClaimGoalAction>(Claimed);
        bus.SubscribeEventListener<IncrementGeneratorUnitAction>(action =>
        {
            // Customers arrive often, so they are noted only when they carry the shop to another
            // target.
            if (action.finalUnitTargetIndex != action.startingUnitTargetIndex)
                Note($"{NameOf(action.generator)} has {action.generator.generatorSavedData.generatorUnit} customers");
        });
        bus.SubscribeEventListener<MilestoneCompleteEvent>(_ =>
        {
            Milestones.Add(Now);
            Note($"milestone {Milestones.Count}");
        });
        bus.SubscribeEventListener<UpgradeCurrencyAction>(action =>
        {
            Today.BetterCards++;
            Note($"{NameOf(action.upgradeableCurrency)} is level {action.newIndex + 1}");
        });
    }

    public void BeginDay(Game game) => Begin(game, game.Content.currentStageIndex + 1, $"Day {game.Content.currentStageIndex + 1}");

    /// <summary>The last day is done, and the player stays.</summary>
    public void BeginAfterwards(Game game) => Begin(game, 0, "Afterwards");

    /// <summary>
    /// Starts the waits afresh, so a night between two days isn't counted as waiting for a goal.
    /// </summary>
    private void Begin(Game game, int number, string heading)
    {
        Days.Add(new DayNotes(number));
        _morning = host.Clock.GetUtcNow();
        (_lastGoal, _absencesSinceGoal) = (TimeSpan.Zero, 0);
        _game = game;
        _text.AppendLine().AppendLine(heading);
    }

    public void EndDay(Game game)
    {
        // Notes made after this still go to the same day, until the next one begins.
        Today.Ready = Now;
        string purse = string.Join(", ", new[] { game.Content.contentData.SoftCurrencyId, "shrd_currency_hard" }
            .Select(id => Say(new CurrencyAmount(id, game.Held(id), false))));
        Note($"the day can end; in the purse: {purse}");
        Note("customers: " + string.Join(", ", game.Stage.generators.Select(shop => $"{NameOf(shop)} {shop.generatorSavedData.generatorUnit}")));
    }

    /// <summary>The player has been away, and looks in again.</summary>
    public void BeginVisit(string text)
    {
        // Judges the visit that has just ended. After a visit with a goal and two without, the
        // count goes 0, 1, 2, and a 2 breaks the day's rule. The visit still under way isn't
        // judged until the next one begins.
        _emptyVisits = _visitHadGoal ? 0 : _emptyVisits + 1;
        _visitHadGoal = false;
        _absencesSinceGoal++;
        Today.EmptyVisits = Math.Max(Today.EmptyVisits, _emptyVisits);
        Today.Visits++;
        Note(text);
    }

    public void NoteEarnings(double earned) => Earnings.Add((Now, earned));

    public void Note(string text) => _text.AppendLine($"{Write(Now),8}  {text}");

    public string NameOf(IGenerator shop) => !IsOfEvent && shop.VisualData is ICurrencyVisualData looks ? looks.CurrencyName : shop.generatorData.id;

    /// <summary>
    /// Falls back to the id for an event, and also where the visuals are missing or their name is
    /// empty.
    /// </summary>
    public string NameOf(ICurrency currency) =>
        !IsOfEvent && currency.GetVisuals() is { CurrencyName.Length: > 0 } looks ? looks.CurrencyName : currency.currencyData.id;

    /// <summary>
    /// Needs a loaded game for the lookup; a currency that the manager doesn't know is written with
    /// its id.
    /// </summary>
    public string Say(CurrencyAmount amount)
    {
        ICurrency? currency = PexilLoader.Instance.DependencyContainer!.Resolve<ICurrencyManager>().GetCurrency(amount.currencyId);
        return $"{Translator.AbbreviateNumberShort(amount.currencyAmount)} {(currency is null ? amount.currencyId : NameOf(currency))}";
    }

    /// <summary>A line for each day, with a "!" before each rule that it broke.</summary>
    public string Summary => IsOfEvent
        ? $"Milestones after {string.Join(", ", Milestones.Select(time => Write(time)))}; {Today.Goals} goals; poorest opening × {Today.PoorestOpening:0.0}\n"
            + $"Earned after so many hours: {string.Join(", ", Earnings.Select(known => $"{known.Time.TotalHours:0.0}: {known.Earned:0.0e0}"))}"
        : $"{DayNotes.Heads}\n{string.Join("\n", Days)}\nAll together {Played.TotalDays:0.0} days";

    public override string ToString() => $"{_text}\n{Summary}";

    /// <summary>
    /// Hours aren't folded into days: 26 h 3 min 5 s becomes "26:03:05", and 5 s becomes "0:05".
    /// </summary>
    internal static string Write(TimeSpan? time) => time is { } known ? (known.TotalHours < 1 ? known.ToString(@"m\:ss") : $"{(int)known.TotalHours}:{known:mm\\:ss}") : "never";

    /// <summary>Claiming a goal forgets when it was offered and earned.</summary>
    public void BeforeClaim(IGoal goal)
    {
        // Must run before the claim, as Claimed comes too late to read these times. A goal earned
        // before it was offered would give a negative time; it is raised to zero and so counts as
        // met at once.
        _timeToEarn = TimeSpan.FromSeconds(Math.Max(0, goal.goalSequenceSavedData.EarnTime - goal.goalSequenceSavedData.OfferTime));
        if (_timeToEarn == TimeSpan.Zero) Today.MetGoals++;
    }

    private void Opened(IGenerator shop)
    {
        // The best payout among the other shops already bought, or 0 if there are none.
        double best = _game.Stage.generators.Where(other => other != shop && other.generatorSavedData.isPurchased).Select(other => other.payout).DefaultIfEmpty().Max();
        // A shop paying 30 beside one paying 40 gives 0.75, which breaks the day's rule. For the
        // first shop the division by 0 gives infinity, which is less than nothing recorded, so it
        // doesn't count.
        if (shop.payout / best < Today.PoorestOpening) (Today.PoorestOpening, Today.PoorestShop) = (shop.payout / best, NameOf(shop));
        double seconds = _game.Formulas.GetSpeed(shop, true, null);
        Today.FirstPurchase ??= Now;
        Note($"opens {NameOf(shop)}: {shop.payout:G3} every {seconds:0.0} s, beside {best:G3}");
    }

    private void Claimed(ClaimGoalAction action)
    {
        // The stage's id is cut out, as the diary is already divided by days.
        string name = action.goal.goalData.id.Replace(_game.Stage.stageData.id + "_", "");
        TimeSpan wait = Now - _lastGoal;
        if (wait > Today.LongestWait) (Today.LongestWait, Today.LateGoal) = (wait, name);
        // Exactly one absence excuses the wait: the player simply stayed away. With none the
        // player sat waiting, and with two or more at least one visit was for nothing.
        if (_absencesSinceGoal != 1 && wait > Today.LongestWaitInVain) Today.LongestWaitInVain = wait;
        (_lastGoal, _absencesSinceGoal, _visitHadGoal) = (Now, 0, true);
        Today.FirstGoal ??= Now;
        Today.Goals++;
        Today.LastGoal = name;
        Note($"goal {name}, earned in {Write(_timeToEarn)} → {string.Join(", ", (action.rewardResults ?? []).Select(Say))}");
    }
}

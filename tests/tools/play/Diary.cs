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
    private TimeSpan _lastNews, _lastGoal;
    private Game _game = null!;

    public List<DayNotes> Days { get; } = [];

    public DayNotes Today => Days[^1];

    /// <summary>How long all days have taken together.</summary>
    public TimeSpan Played => TimeSpan.FromTicks(Days.Sum(day => day.Ready?.Ticks ?? 0));

    private TimeSpan Now => host.Clock.GetUtcNow() - _morning;

    public void Listen(IActionManager bus)
    {
        bus.SubscribeEventListener<BuyGeneratorAction>(action => Opened(action.generator));
        bus.SubscribeEventListener<AutomateGeneratorAction>(action => News($"{NameOf(action.generator)} runs by itself", Today.FirstAutomation ??= Now));
        bus.SubscribeEventListener<ClaimGoalAction>(Claimed);
        bus.SubscribeEventListener<IncrementGeneratorUnitAction>(action =>
        {
            if (action.finalUnitTargetIndex != action.startingUnitTargetIndex)
                News($"{NameOf(action.generator)} has {action.generator.generatorSavedData.generatorUnit} customers", Now);
        });
        bus.SubscribeEventListener<MilestoneCompleteEvent>(milestone => News($"milestone {milestone.milestoneIndex + 1}", Now));
        bus.SubscribeEventListener<UpgradeCurrencyAction>(action => News($"{NameOf(action.upgradeableCurrency)} is level {action.newIndex + 1}", Now));
    }

    public void BeginDay(Game game)
    {
        Days.Add(new DayNotes(game.Content.currentStageIndex + 1));
        _morning = host.Clock.GetUtcNow();
        _lastNews = _lastGoal = TimeSpan.Zero;
        _game = game;
        _text.AppendLine().AppendLine($"Day {Today.Number}");
    }

    public void EndDay(Game game)
    {
        Today.Ready = Now;
        string purse = string.Join(", ", new[] { game.Content.contentData.SoftCurrencyId, "shrd_currency_hard" }
            .Select(id => Say(new CurrencyAmount(id, game.Held(id), false))));
        Note($"the day can end; in the purse: {purse}");
    }

    /// <summary>What the player saves for now, and how long that takes.</summary>
    public void Wishes(Wish? wish, double wait)
    {
        if (!(wait > Today.LongestWait.TotalSeconds)) return;
        Today.LongestWait = TimeSpan.FromSeconds(wait);
        Today.LongestWish = wish!.Name;
    }

    public void Note(string text) => _text.AppendLine($"{Write(Now),8}  {text}");

    public string NameOf(IGenerator shop) => shop.VisualData is ICurrencyVisualData looks ? looks.CurrencyName : shop.generatorData.id;

    public string NameOf(ICurrency currency) => currency.GetVisuals() is { CurrencyName.Length: > 0 } looks ? looks.CurrencyName : currency.currencyData.id;

    public string Say(CurrencyAmount amount)
    {
        ICurrency? currency = PexilLoader.Instance.DependencyContainer!.Resolve<ICurrencyManager>().GetCurrency(amount.currencyId);
        return $"{Translator.AbbreviateNumberShort(amount.currencyAmount)} {(currency is null ? amount.currencyId : NameOf(currency))}";
    }

    public override string ToString() => $"{_text}\n{string.Join("\n", Days)}\nAll together {Played.TotalDays:0.0} days";

    internal static string Write(TimeSpan? time) => time is { } known ? (known.TotalHours < 1 ? known.ToString(@"m\:ss") : $"{(int)known.TotalHours}:{known:mm\\:ss}") : "never";

    private void Opened(IGenerator shop)
    {
        double best = _game.Stage.generators.Where(other => other != shop && other.generatorSavedData.isPurchased).Select(other => other.payout).DefaultIfEmpty().Max();
        if (shop.payout / best < Today.PoorestOpening) (Today.PoorestOpening, Today.PoorestShop) = (shop.payout / best, NameOf(shop));
        double seconds = _game.Formulas.GetSpeed(shop, true, null);
        News($"opens {NameOf(shop)}: {shop.payout:G3} every {seconds:0.0} s, beside {best:G3}", Today.FirstPurchase ??= Now);
    }

    private void Claimed(ClaimGoalAction action)
    {
        string id = action.goal.goalData.id;
        if (Now - _lastGoal > Today.LongestWithoutGoal) (Today.LongestWithoutGoal, Today.LateGoal) = (Now - _lastGoal, id);
        _lastGoal = Now;
        News($"goal {id} → {string.Join(", ", (action.rewardResults ?? []).Select(Say))}", Today.FirstGoal ??= Now);
    }

    private void News(string text, TimeSpan? _)
    {
        if (Now - _lastNews > Today.LongestQuiet)
        {
            Today.LongestQuiet = Now - _lastNews;
            Today.QuietBefore = text;
        }
        _lastNews = Now;
        Note(text);
    }
}

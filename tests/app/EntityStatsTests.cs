/*
 * Checks EntityStats, which answers questions about the content being played: balances, stage
 * position, prices, earnings, event conditions and cards. Tests either play the small Village
 * content through the host or set up a Town by hand. For a Town, Look places the stage and
 * contents where the stats find them and initialises them. Expected values are worked out from the
 * few numbers each test sets.
 */
using Core;
using Tests.Model.Economy;
using Tests.Model.Content;
using Veltrane;

namespace Tests.Shell;

public sealed class EntityStatsTests : IDisposable
{
    private readonly GameHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_view_follows_the_content_that_is_played()
    {
        var idle = new SceneObject("Idle").Add<EntityStats>();
        // Before Initialize each question has a harmless answer, zero, null or -1, and none
        // throws.
        Assert.Equal((false, 0, null, 0, -1), (idle.IsInitialized, idle.CalculateEarningsPerSecond(), idle.GameCurrency, idle.GameCurrencyAmount, idle.CurrentStageIndex));

        Game game = _host.NewGame(Village.Data).Play(Village.Main);
        var stats = game.Container.Resolve<EntityStats>();
        Assert.Equal(("cash", 50, "flour", 3), (stats.GameCurrencyId, stats.GameCurrencyAmount, stats.SoftCurrency!.currencyData.id, stats.HardCurrencyAmount));
        Assert.Equal((true, false, "mg01", 0), (stats.IsInitialized, stats.IsInEvent, stats.CurrentContentId, stats.CurrentStageIndex));
        Assert.Equal(1, stats.GetStageIndex("mg01_season002"));
        _host.Expect("The stage (nowhere) does not exist in the current content data");
        // An unknown stage is logged and gives -1, the same as having no stage.
        Assert.Equal(-1, stats.GetStageIndex("nowhere"));
        game.FinishDay();
        // The index moves on with the day, and completion starts again from 0.
        Assert.Equal((1, 0f), (stats.CurrentStageIndex, stats.GetStageCompletionAmount()));
    }

    [Theory]
    [InlineData(0.4, 1)]
    [InlineData(7.9, 7)]
    [InlineData(5e12, 5e12)]
    public void Prices_are_whole_and_never_nothing(double value, double cost)
    {
        Town town = _host.NewTown();
        town.AddCurrency(new { id = "nail", customExchangeValue = value });
        EntityStats stats = Look(town);
        // Fractions are dropped and the least price is 1: 7.9 costs 7, and 0.4 would be 0 but
        // costs 1. The last case is beyond the range of int and must come through whole.
        Assert.Equal(new ItemCost("soft", cost), stats.GetItemCost("nail", 1));
    }

    [Fact]
    public void Earnings_are_those_of_businesses_that_run_by_themselves()
    {
        Town town = _host.NewTown();
        town.AddOwnedBusiness("slow", new { baseSpeed = 10, basePayout = 20 });
        town.AddOwnedBusiness("fast", new { baseSpeed = 9.5, basePayout = 9.5 });
        // Owned but not automated, so it must add nothing to the sum.
        town.AddOwnedBusiness("manual", automated: false);
        EntityStats stats = Look(town.Open());
        // Payout over speed gives 20 / 10 = 2 and 9.5 / 9.5 = 1, together 3 a second, and 3 × 60 =
        // 180 for a minute.
        Assert.Equal((3, 180, 1), (stats.CalculateEarningsPerSecond(), stats.CalculateEarningsAt(60), stats.CalculateEarningsInGivenTimeInSeconds(10)));
    }

    [Theory]
    [InlineData(3, false, false)]
    [InlineData(4, true, false)]
    [InlineData(5, true, true)]
    public void Events_open_with_the_days_and_stay_open(int day, bool shown, bool open)
    {
        Town town = _host.NewTown().Open();
        _host.Await(PexilRemoteConfig.Instance.Initialize());
        EntityStats stats = Look(town);
        SetDay(day);
        Assert.Equal((shown, open), (stats.LimitedEventShowConditionMet(), stats.LimitedEventUnlockConditionMet()));
        SetDay(1);
        // Back on day 1, what had opened stays shown and open, but what was merely shown is hidden
        // again. So day 4 goes from (true, false) to (false, false), while day 5 keeps both.
        Assert.Equal((open, open), (stats.LimitedEventShowConditionMet(), stats.LimitedEventUnlockConditionMet()));

        // Sets the day by moving the town's real stage within a list of six ids. For day 4 the ids
        // are day1, day2, day3, the stage, day5, day6, so its index is 3.
        void SetDay(int day) => PexilLoader.Instance.CurrentContent = new Veltrane.Content(new ContentParameters
        {
            contentData = Town.Author<ContentData>(new
            {
                id = "mg01",
                stageIds = Enumerable.Range(1, 6).Select(number => number == day ? town.Stage.stageData.id : $"day{number}"),
            }),
            contentSavedData = new ContentSavedData(),
            contentInfo = new ContentInfo(),
            actionManager = town.Bus,
            timerService = town.Timers,
        });
    }

    [Fact]
    public void Cards_are_sorted_by_what_they_are_for()
    {
        Town town = _host.NewTown().Open();
        // One card for each currency type, named after it, so the ids in the lists below tell
        // which types were let in. Types missing from both lists must be left out.
        foreach (CurrencyType type in Enum.GetValues<CurrencyType>())
            town.Data.AddData((IUpgradeableCurrencyData)town.AddCard(new { id = $"{type}", currencyType = $"{type}" }).currencyData);
        EntityStats stats = Look(town);
        Assert.Equal(["CardBusiness"], stats.AllGeneratorCards.Select(card => card.currencyData.id));
        Assert.Equal(["CardCharacter", "CardCollector"], stats.AllCharacterCards.Select(card => card.currencyData.id));
    }

    /// <summary>
    /// Stage and contents are put in place first, because Initialize is handed the container they
    /// are bound in.
    /// </summary>
    private static EntityStats Look(Town town)
    {
        PexilLoader.Instance.CurrentStage = town.Stage;
        town.Container.Bind<IContent>(town.Content);
        town.Container.Bind<ISharedContent>(new SharedContent(Town.Author<SharedContentData>(new { id = "shared" })));
        var stats = town.Container.Resolve<EntityStats>();
        stats.Initialize(town.Container);
        return stats;
    }
}

using Features.Cards;
using Features.GamePass;
using Tests.Features.Cards;
using UI.Modals;
using Veltrane;

namespace Tests.SeasonPass;

/// <summary>A task hears of the rest of the game only through events, and its goal outlives the day on which it was made.</summary>
public class PassTaskTests
{
    private static readonly Dictionary<string, Action<WholeGame>> Deeds = new()
    {
        ["CollectCards"] = game => game.Give(Upgrading.Hazel, 1),
        ["CollectFromRepeaters"] = game =>
        {
            game.Give("mg01_currency_buckets", 1);
            game.CloseDialogs();
            game.Wait(TimeSpan.FromHours(4));
            game.CloseDialogs();
            game.Town().Map.CollectorLoaders[0]!.Collector!.OnCollect();
        },
        ["CompleteGoals"] = game =>
        {
            IStage day = game.Stats.CurrentStage!;
            day.stageSavedData.goalSequenceSavedData[0]!.Progression = day.activeGoals[0]!.targetProgression;
            day.ClaimGoal(day.activeGoals[0]!);
        },
        ["CompleteMilestones"] = game =>
        {
            game.EnterEvent();
            game.Earn(600_000);
        },
        ["DoTrades"] = game =>
        {
            game.Get<TradeService>().OnTimerEnded(1);
            game.Get<TradeService>().AcceptCurrentTrade();
        },
        ["OpenCrate"] = game => game.Pick(game.OpenMarket().GetTimedCooler(0)),
        ["PurchaseCardsFromStore"] = game =>
        {
            game.Pick(game.OpenMarket().GetInChildren<UpgradeableCurrencyCard>()!.GetInChildren<Button>()!);
            game.Press(game.Dialog<BuyTimedCardModal>().PositiveButton!);
        },
        ["SpendSoftCurrency"] = game => Upgrade(game, Upgrading.Hazel),
        ["UpgradeBusinesses"] = game => Upgrade(game, Upgrading.Bakery),
        ["UpgradeCharacters"] = game => Upgrade(game, Upgrading.Hazel),
        ["UseTimeSkip"] = game =>
        {
            game.AutomateFirstShop();
            game.Give("shrd_currency_timeskip_1_hour", 1);
            game.Pick(game.OpenMarket().GetTimeSkipStoreItem(0));
            game.Press(game.Dialog<UseTimeSkipModal>().PositiveButton!);
        },
        ["WatchRewardAds"] = game =>
        {
            game.AutomateFirstShop();
            game.Away(TimeSpan.FromHours(1));
            game.Host.Run(2);
            game.WatchFilm();
        },
    };

    public static TheoryData<string> Actions => [.. Deeds.Keys];

    [Theory]
    [MemberData(nameof(Actions))]
    public void A_task_counts_what_it_asks_for_on_the_next_day_too(string action)
    {
        using var play = new PassPlay(at: PassPlay.Monday.AddDays(5));
        WholeGame game = play.Game;
        var row = play.Offered("DefaultA")!.GetData<TaskModel>();
        (row.Action, row.ContentMode, row.Value1) = (action, "Both", action == "CollectCards" ? "9999" : "20");
        play.Facade.OnReload();
        game.EndTheDay();
        game.PlayEvening();
        game.Give("mg01_currency_soft", 5000);
        game.Host.Run(2);
        game.CloseDialogs();

        double before = play.Progress("DefaultA");
        Deeds[action](game);
        Assert.True(game.Host.RunUntil(() => play.Progress("DefaultA") > before));
    }

    private static void Upgrade(WholeGame game, string card)
    {
        game.Give(card, 20);
        game.Card(card).Upgrade(game.Get<IContent>(), game.Get<ISharedContent>(), 0);
    }
}

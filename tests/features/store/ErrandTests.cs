using System.Text.Json.Nodes;
using Core;
using Platform;
using Services;
using UI.Modals;
using Veltrane;
using static Tests.Shopping;

namespace Tests.Features.Store;

public class ErrandTests
{
    [Fact]
    public void A_free_offer_opens_one_page_for_a_press_and_pays_once_on_the_return()
    {
        using var game = new WholeGame(day: 2);
        game.Pick(game.OpenMarket().Node.Find("Stalls/Content/Pearls/Errands")!.Object.Get<Button>()!);
        double pearls = game.Amount(Pearls);

        foreach (string row in (string[])["Pigeons", "Postcards"])
        {
            game.Tap(row + "/Go", "SheetClose");
            Assert.Null(game.Sheet);
            game.Look(game.Dialog<FreeOfferCompleteModal>(), "dialog_FreeOfferCompleteModal");
            game.Tap("Ok");
        }
        game.Host.Focus(false);
        game.Host.Focus(true);

        game.Look(game.Dialog<FreeOffersModal>(), "dialog_FreeOffersModal");
        Assert.Equal((pearls + 10, false), (game.Amount(Pearls), game.Sees("Pigeons/Go")));
    }

    [Fact]
    public void The_server_pays_a_free_offer_and_an_errand_of_the_wall_once_each()
    {
        using var game = new WholeGame(day: 2);
        double pearls = game.Amount(Pearls);
        game.Show<FreeOffersModal>();
        game.Tap("Newsreel/Go", "SheetChoice0");
        Assert.Equal("Not quite", game.Sheet!.Title.Phrase);
        game.Tap("SheetClose");
        game.Look(game.Dialog<OffersPendingModal>(), "dialog_OffersPendingModal");
        game.Tap("Ok", "Newsreel/Go", "SheetChoice1", "SheetClose", "Ok");
        game.Look(game.Dialog<OfferwallCompleteModal>(), "errand_paid");
        game.Tap("Ok");
        Assert.False(game.Sees("Newsreel/Go"));

        // The board offers what is left, so the first one is always new.
        foreach (string answer in (string[])["SheetChoice1", "SheetChoice0", "SheetChoice2"])
        {
            Assert.True(game.Host.Await(OfferWallPage.HasOffers()));
            game.Tap("Wall");
            game.Host.Picture("offer_wall");
            game.Tap("SheetChoice0", answer);
            Assert.Equal("Well done!", game.Sheet!.Title.Phrase);
            game.Tap("SheetClose", "Ok");
            game.Dialog<OfferwallCompleteModal>();
            game.Tap("Ok");
        }
        Assert.Equal((false, false), (game.Sees("Wall"), game.Host.Await(OfferWallPage.HasOffers())));
        game.Tap("Panel/Close");
        game.Host.Run(3);
        Assert.Equal((pearls + 60, $"{pearls + 60}"), (game.Amount(Pearls), game.Text("Pearls/Amount")));
        game.Restart();
        game.Host.Run(1);
        Assert.Equal((pearls + 60, null), (game.Amount(Pearls), game.Screens.ActiveModal));
    }

    [Fact]
    public void The_server_pays_what_the_rows_promise()
    {
        using var game = new WholeGame();
        JsonObject errands = ServerJson.ReadFile(Path.Combine(StandIns.Surroundings.ContentFolder, "offers.json"))!.AsObject();
        foreach (JsonNode errand in errands.Select(entry => entry.Value!).Where(errand => errand["freeOffer"] is not null))
        {
            FreeOffer row = game.Get<FreeOffers>().GetFreeOffer((string)errand["freeOffer"]!)!;
            Assert.Equal((row.Currency, row.Amount, false), ((string)errand["currency"]!, (int)errand["amount"]!, row.RewardImmediately));
        }
        JsonNode letters = ServerJson.ReadFile(Path.Combine(StandIns.Surroundings.ContentFolder, "mailing_list.json"))!;
        Assert.Equal((int)letters["amount"]!, game.Get<FreeOffers>().GetFreeOffer("mailing_list")!.Amount);
    }

    [Fact]
    public void The_walls_button_is_offered_for_three_minutes_a_day_and_goes_when_it_is_pressed()
    {
        using var game = new WholeGame(day: 6);
        game.Host.Run(1.5);
        Assert.True(game.Sees("Sides/Offers"));
        game.Wait(TimeSpan.FromMinutes(3));
        Assert.False(game.Sees("Sides/Offers"));
        game.Wait(TimeSpan.FromDays(1));

        game.Tap("Sides/Offers");
        Assert.Equal("offers.brindlewick.example/wallresp/839/offers", game.Sheet!.Source);
        game.Tap("SheetClose", "Ok");
        game.Host.Run(1.5);
        Assert.False(game.Sees("Sides/Offers"));

        RunErrandsOfTheWall(game);
        game.Wait(TimeSpan.FromDays(1));
        game.Host.Run(1.5);
        Assert.False(game.Sees("Sides/Offers"), "no errand is left");
    }

    [Theory]
    [InlineData("EN")]
    [InlineData("DE")]
    public void Who_has_run_every_errand_is_sent_to_none(string language)
    {
        using var game = new WholeGame(day: 3, language: language, prepare: () =>
            PlayerSaveState.Instance.Root.SharedSave.FreeOffersSavedData.CompletedOffers.AddRange(["mailing_list", "twitter", "instagram", "youtube", "discord"]));
        game.OpenMarket();
        Assert.True(game.Sees("Pearls/Errands"));
        RunErrandsOfTheWall(game);
        game.CloseDialogs();
        Assert.False(game.Sees("Pearls/Errands"));

        DailyPacksSaveData today = PlayerSaveState.Instance.Root.SharedSave.DailyPacksSaveData;
        Array.ForEach(game.Get<global::Services.StoreService.Store>().StoreData.HardCurrencyOptions, today.Take);
        game.Tap("Pearls/Add");
        game.Look(game.Dialog<GetMoreCurrencyModal>(), "dialog_GetMoreCurrencyModal_nothing_" + language);
        Assert.Equal((false, false), (game.Sees("ToStore"), game.Sees("ToOffers")));
    }

    [Theory]
    [InlineData(5, 0, false)]
    [InlineData(6, 6.9, false)]
    [InlineData(6, 7.01, true)]
    public void The_wall_is_not_for_beginners_or_recent_purchasers(int day, double daysSincePurchase, bool isOffered)
    {
        using var game = new WholeGame(day);
        var history = global::Core.Analytics.AnalyticsSaveData.Instance!;
        if (daysSincePurchase > 0) (history.inAppPurchases, history.lastPurchaseTime) = (1, TimerUtil.ToTimestamp(Clock.UtcNow.AddDays(-daysSincePurchase)));
        Assert.Equal(isOffered, SceneObject.FindAny<UI.OfferWallMap>()!.CheckStageAndPurchaseCondition());
    }

    private static void RunErrandsOfTheWall(WholeGame game)
    {
        foreach (string answer in (string[])["SheetChoice1", "SheetChoice0", "SheetChoice2"])
        {
            App.OpenAddress(OfferWallPage.Address);
            game.Host.Run(0.5);
            game.Tap("SheetChoice0", answer, "SheetClose");
        }
    }
}

using Core;
using Services.StoreService;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;
using static Tests.Shopping;

namespace Tests.Features.Store;

public class EventMarketTests
{
    [Fact]
    public void An_events_presents_come_with_its_third_milestone_and_on_its_second_day()
    {
        using var game = new WholeGame(day: 6, offers: true, at: Festivities.Regatta.AddHours(22));
        game.EnterEvent();
        bool IsOffered(string id) => game.Get<PromotionsManager>().Promotions["ev01_promo_" + id].Available;
        IMilestone[] milestones = ((IEventContent)game.Stats.CurrentContent!).milestones;
        game.Earn(milestones[0].milestoneData.targetAmount + milestones[1].milestoneData.targetAmount);
        Assert.Equal((false, false), (IsOffered("start"), IsOffered("global")));
        game.Give(game.Stats.GameCurrencyId!, milestones[2].milestoneData.targetAmount);
        game.Host.Run(3);
        Assert.Equal((true, false), (IsOffered("start"), IsOffered("global")));

        game.CloseDialogs();
        game.Wait(TimeSpan.FromHours(3));
        Assert.Equal((true, true), (IsOffered("start"), IsOffered("global")));
    }

    [Fact]
    public void An_events_market_sells_its_own_currency_and_has_its_own_promotions()
    {
        using var game = new WholeGame(day: 6, offers: true, at: new DateTimeOffset(2026, 2, 7, 20, 0, 0, TimeSpan.Zero));
        game.TapEventButton("InProgress");
        game.Tap("Enter");
        game.AwaitContent(inEvent: true);
        var promotions = game.Get<PromotionsManager>();
        PromotionsManager.IntroducedTypes(inEvent: true).AddRange(Enum.GetValues<PromotionData.IconOptions>());
        Assert.Null(promotions.GetAvailablePromotion());

        NotificationPromptSaveData.Instance!.PromptAccepted = true;
        game.Tap("Panel/Close", "Go");
        game.Host.Run(1);
        game.Look(game.Dialog<PromotionConfirmationModal>(), "dialog_global_promotion");
        game.CloseDialogs();
        promotions.TriggerPromotion("ev01_promo_start", allowPopups: false, retroActivation: false);
        game.Host.Run(1.5);
        game.Host.Picture("tray_event");
        Assert.Equal((false, false), (game.Sees("Sides/News"), game.Sees("Sides/Offers")));

        StoreScreen market = game.OpenMarket();
        game.Look(market, "market_event");
        game.AssertFairPacks();
        Assert.Equal("A FEW", game.Text("BuyUpgradeCurrencyOption(Clone)/Title"));
        Assert.Null(market.GetInChildren<PiggyBankOffer>());
        (double ducks, double pearls) = (game.Stats.SoftCurrencyAmount, game.Amount(Pearls));
        game.Pick(market.GetInChildren<HardCurrencyStoreItem>()!);
        game.Tap("Ok");
        game.Pick(market.GetBuyUpgradeCurrencyOption(0));
        game.Press(game.Dialog<BuyCurrencyModal>().PositiveButton!);
        game.Host.Picture("market_event_packs");
        Assert.Equal((ducks + 20, pearls + 1 - 1), (game.Stats.SoftCurrencyAmount, game.Amount(Pearls)));

        game.Tap("Beam/Row/BaseButton");
        game.GoHome();
        game.CloseDialogs();
        Assert.False(game.OpenMarket().GetInChildren<HardCurrencyStoreItem>()!.Get<Button>()!.Enabled, "the town gives the day's pack again");
    }
}

using Core;
using Server;
using UI;
using UI.Modals;
using UI.Screens;
using static Tests.Shopping;

namespace Tests.Features.Store;

public class CouponSaleTests
{
    private static readonly DateTimeOffset DuringASale = new(2026, 1, 7, 9, 0, 0, TimeSpan.Zero);

    [Fact]
    public void A_coupon_doubles_one_pack_and_the_next_sale_begins_afresh()
    {
        using var game = new WholeGame(day: 6, offers: true, at: DuringASale);
        game.Host.Run(3);
        var offer = game.Dialog<CouponSaleOfferModal>();
        game.Look(offer, "dialog_CouponSaleOfferModal");
        Assert.True(SceneObject.Find("Display/Pattern")!.Get<Picture>() is { Enabled: true, Sprite: not null });
        game.Press(offer.PositiveButton!);
        game.Host.Run(4);
        Assert.Null(game.Screens.ActiveModal);

        game.Tap("Coupons");
        game.Host.Run(0.5);
        var market = (StoreScreen)game.Screens.GetActiveScreen!;
        game.Look(market, "market_coupon");
        double pearls = game.Amount(Pearls);
        game.Pick(market.GetAllInChildren<HardCurrencyStoreItem>()[1], presses: 2);
        game.Tap("Ok");
        Assert.Equal((pearls + 4, "x1", false), (game.Amount(Pearls), game.Text("HardCurrencyStoreItem(Clone)/Amount"), game.Sees("Pearls/Coupon")));
        game.Tap("Beam/Row/BaseButton");
        game.Host.Run(2);
        Assert.False(game.Sees("Coupons"));

        game.Restart(away: TimeSpan.FromDays(7));
        game.CloseDialogs();
        game.Host.Run(3);
        game.Dialog<CouponSaleOfferModal>();
    }

    [Fact]
    public void A_sale_that_begins_and_ends_while_the_game_runs_comes_and_goes()
    {
        using var game = new WholeGame(day: 6, offers: true);
        Assert.Equal(("2026-01-06 08:00:00", "0.0.0", false), (ServerRemoteConfig.Instance.CouponSaleStartDateTime,
            ServerRemoteConfig.Instance.CouponSaleClientMinVersion, game.Get<CouponSaleService>().CanShowCouponSale()));
        game.Wait(TimeSpan.FromDays(1));
        game.Host.Run(2);
        game.Press(game.Dialog<CouponSaleOfferModal>().NegativeButton!);

        game.Pick(game.OpenMarket().GetInChildren<CouponSaleOfferCard>()!.GetInChildren<Button>()!);
        Assert.Equal("x2", game.Text("HardCurrencyStoreItem(Clone)/Amount"));
        var packs = ((StoreScreen)game.Screens.GetActiveScreen!).GetAllInChildren<HardCurrencyStoreItem>();
        Assert.Equal(6, packs.Select(pack => pack.GetAllInChildren<Label>().First(label => label.Object.Name == "Name").Text).Distinct().Count());
        game.Wait(TimeSpan.FromDays(3));
        Assert.Equal(("x1", false), (game.Text("HardCurrencyStoreItem(Clone)/Amount"), game.Sees("Pearls/Coupon")));
    }

    [Fact]
    public void Who_activates_the_coupon_in_the_open_market_is_led_to_the_pearls_once_from_the_town()
    {
        using var game = new WholeGame(day: 6, offers: true);
        game.OpenMarket();
        Assert.False(game.Sees("Pearls/Coupon"));
        game.Away(TimeSpan.FromDays(1));
        Assert.True(game.Sees("Pearls/Coupon"));
        game.CloseDialogs();
        game.Pick(SceneObject.FindAny<CouponSaleOfferCard>()!.GetInChildren<Button>()!);
        game.Tap("Beam/Row/BaseButton");
        game.Host.Run(5);
        Assert.Equal((GameScreen.Type.StoreScreen, null), (game.Screens.CurrentScreen, game.Screens.ActiveModal));
        game.Tap("Beam/Row/BaseButton");
        game.Host.Run(5);
        Assert.Equal((GameScreen.Type.MainScreen, null), (game.Screens.CurrentScreen, game.Screens.ActiveModal));
    }

    [Fact]
    public void A_coupon_is_no_longer_offered_once_its_sale_is_over()
    {
        using var game = new WholeGame(day: 6, offers: true, at: DuringASale);
        game.Host.Run(3);
        game.Dialog<CouponSaleOfferModal>();
        game.Host.Clock.SetUtcNow(DuringASale.AddDays(3));
        game.Host.Run(1);
        if (game.Screens.ActiveModal is not CouponSaleOfferModal) game.Screens.ActiveModal!.Close();
        game.Host.Run(3);
        Assert.Null(SceneObject.FindAny<CouponSaleOfferModal>());
    }

    [Fact]
    public void Earlier_days_see_no_sale()
    {
        using var game = new WholeGame(day: 5, offers: true, at: DuringASale);
        Assert.False(game.Get<CouponSaleService>().CanShowCouponSale());
    }

    [Fact]
    public void A_configuration_that_cannot_be_fetched_leaves_the_defaults()
    {
        using var game = new WholeGame(at: DuringASale);
        ServerRemoteConfig config = ServerRemoteConfig.Instance;
        Assert.Equal((ServerRemoteConfig.InitializationStatus.Success, "6", false), (config.Status, config.GetValue(true, "CouponSaleLevel", ""), config.CouponSaleKillSwitch));

        game.Host.IsOffline = true;
        game.Host.Expect("Failed to fetch coupon sale config");
        game.Host.Await(config.Initialize());
        game.Host.IsOffline = false;
        Assert.Equal((ServerRemoteConfig.InitializationStatus.Failed, ""), (config.Status, config.CouponSaleEndDateTime));
    }
}

/*
 * Follows promotions from trigger to purchase or expiry in a running game: introduction, icon,
 * dialogs, last chance and the tiles in the market. Trigger starts one by its short name without
 * popups and returns the Promotion, whose Save tells whether it is active, expired or bought.
 * Tests that prepare with KnowAllPromotions skip the introductions; those about introductions
 * leave it out. Time is moved with Wait, which lets the countdowns notice, and the Icons property
 * reads what the town shows at that moment.
 */
using Services.StoreService;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;
using static Tests.Shopping;

namespace Tests.Features.Store;

public class PromotionTests
{
    /// <summary>
    /// Searches the scene anew at each read and cuts the prefix off the ids, so the results can be
    /// compared with the short names that Trigger takes.
    /// </summary>
    private static List<string> Icons => [.. SceneObject.FindAll<PromotionIconDisplay>().Select(icon => icon.CurrentPromotion!.Data.id["mg01_promo_".Length..])];

    [Fact]
    public void The_first_of_a_type_is_introduced_and_a_double_press_takes_it_once()
    {
        using var game = new WholeGame(day: 5, offers: true);
        Promotion sweet = game.Trigger("sweet");
        double lanterns = game.Amount(Lanterns);
        game.Host.Run(1.5);
        var intro = game.Dialog<PromoIntroModal>();
        // The button is locked when the introduction appears, so a tap meant for the town cannot
        // dismiss it. One more second unlocks it.
        Assert.False(intro.PositiveButton!.Interactable);
        game.Host.Run(1);
        game.Look(intro, "dialog_PromoIntroModal");
        game.Tap("ShowMe");

        var dialog = game.Dialog<PromotionConfirmationModal>();
        game.Look(dialog, "dialog_PromotionConfirmationModal");
        game.Press(dialog.PositiveButton!, presses: 2);
        // The reward dialog also has a close button, so the first button with another name is the
        // one that opens the crate.
        game.Press(game.Dialog<CoolerRewardModal>().GetAllInChildren<Button>().First(button => button.Object.Name != "Close"));
        game.OpenCrate();

        Assert.Equal((lanterns + 60, 1, false), (game.Amount(Lanterns), sweet.Save.purchasedCount, sweet.Save.active));
        // Asks the manager directly, past any dialog: a promotion that was taken is refused even
        // as a last chance.
        Assert.False(game.Host.Await(game.Get<PromotionsManager>().PurchasePromotion(sweet, lastChance: true, showedPromoNag: false)));
        Assert.Empty(Icons);
    }

    [Fact]
    public void An_introduction_points_at_nothing_while_another_dialog_comes_first()
    {
        static bool IsPointing() => SceneObject.FindAny<PlotPointHighlightLayerResolver>() is not null;

        using var game = new WholeGame(day: 5, offers: true);
        game.Trigger("sweet");
        game.Host.Run(2.5);
        Assert.True(game.Dialog<PromoIntroModal>() is not null && IsPointing());

        CloseGameConfirmModal other = game.Show<CloseGameConfirmModal>();
        Assert.False(IsPointing());
        other.Close();
        // This dialog is put in front and closed with no frame in between. The highlight must
        // still come back once the introduction is on top again.
        game.Screens.ShowModal<CloseGameConfirmModal>(forceToTopOfQueue: true)!.Close();
        game.Host.Run(1.5);
        Assert.True(IsPointing());
        game.Tap("ShowMe");
        game.Dialog<PromotionConfirmationModal>();
        Assert.False(IsPointing());
    }

    [Fact]
    public void An_introduction_whose_icon_is_gone_just_closes()
    {
        using var game = new WholeGame(day: 5, offers: true);
        game.Trigger("sweet");
        game.Host.Run(2.5);
        // The second promotion takes the icon away that the introduction points at. Two frames are
        // enough for the dialog to close by itself.
        game.Trigger("barrow");
        game.Host.Step(2);
        Assert.Null(game.Screens.ActiveModal);
    }

    [Fact]
    public void A_promotion_comes_with_its_goal_and_stays_over_the_night_while_those_of_past_days_never_come()
    {
        using var game = new WholeGame(day: 5, offers: true, prepare: KnowAllPromotions);
        // On day 5 the goals of earlier days are already behind the player, and their promotions
        // are not made up for.
        Assert.Null(game.Get<PromotionsManager>().GetAvailablePromotion());

        // Puts the sequence at the goal that brings the offer. Automating the first shop then
        // makes it ready to collect.
        game.Stats.CurrentStage!.stageSavedData.goalSequenceSavedData[2]!.GoalIndex = 3;
        game.AutomateFirstShop();
        game.Host.Run(1);
        game.Tap("GoalCollectButton");
        // The goal may hand out a crate, whose button would otherwise stay in the way of the
        // offer.
        if (game.Sees("CoolerOpenButton")) game.Tap("CoolerOpenButton");
        game.Host.Run(1);
        Assert.Equal(["special"], Icons);
        game.Look(game.Dialog<SpecialOfferConfirmationModal>(), "dialog_SpecialOfferConfirmationModal");
        game.CloseDialogs();

        game.OpenMarket();
        game.EndTheDay();
        game.PlayEvening();
        game.Host.Run(1);
        Assert.Equal(5, game.Stats.CurrentStageIndex);
        Assert.Equal(["special"], Icons);
    }

    /// <summary>Another dialog, such as the report of a night, brings the offer back above the question whether to let it go.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Its_time_begins_with_its_icon_and_ends_with_one_last_chance(bool isInterrupted)
    {
        using var game = new WholeGame(day: 3, offers: true, prepare: KnowAllPromotions);
        game.OpenMarket();
        Promotion deal = game.Trigger("lamplighter");
        game.Wait(TimeSpan.FromHours(5));
        // Five hours in the market have cost nothing: all 6 * 3600 = 21600 seconds are left,
        // because the icon has not been seen in the town yet.
        Assert.Equal(6 * 3600, deal.SecondsRemaining);
        game.Tap("Beam/Row/BaseButton");
        // Back in the town the time runs, and these six hours use it up exactly, so the end is
        // noticed at once and the last chance is offered.
        game.Wait(TimeSpan.FromHours(6));

        var lastChance = game.Dialog<PromotionConfirmationModal>();
        game.Look(lastChance, "dialog_last_chance");
        Assert.Equal(("Last chance!", true), (game.Text("Time/Left"), deal.Save.expired));
        game.Press(lastChance.NegativeButton!);
        game.Look(game.Dialog<PromotionConfirmationMissOutModal>(), "dialog_PromotionConfirmationMissOutModal");
        double lanterns = game.Amount(Lanterns);
        if (isInterrupted) game.Show<CloseGameConfirmModal>().Close();
        else game.Tap("Back");
        game.Host.Run(0.2);
        // Both ways lead back to the offer, and it can still be bought although its save says
        // expired.
        game.Tap("Take", "Ok");
        Assert.Equal((lanterns + 120, null), (game.Amount(Lanterns), game.Screens.ActiveModal));
    }

    [Theory]
    [InlineData("flowers", 24)]
    [InlineData("sweet", 17)]
    public void A_sale_and_an_expiry_that_is_noticed_late_get_no_last_chance(string name, int hours)
    {
        using var game = new WholeGame(day: 5, offers: true, prepare: KnowAllPromotions);
        Promotion promotion = game.Trigger(name);
        // The clock leaps over the whole span at once, so an end that lies inside it is noticed
        // only afterwards.
        game.Wait(TimeSpan.FromHours(hours));
        Assert.Equal((true, null), (promotion.Save.expired, game.Screens.ActiveModal));
        Assert.Empty(Icons);
    }

    [Fact]
    public void The_offer_for_new_players_reminds_once_a_day_for_three_days()
    {
        using var game = new WholeGame(day: 4, offers: true);
        game.Host.Run(1);
        Assert.Equal(["welcome"], Icons);
        game.Press(game.Dialog<SpecialOfferConfirmationModal>().NegativeButton!);
        game.Restart();
        game.Host.Run(1.5);
        // A restart on the same day must not repeat the reminder that was just declined.
        Assert.Null(game.Screens.ActiveModal);

        game.Wait(TimeSpan.FromHours(25));
        game.Dialog<SpecialOfferConfirmationModal>();
        // Three days are 72 hours. After 25 hours and a few seconds just under 47 are left, which
        // is 1 day and 22 full hours.
        Assert.StartsWith("1d22h", game.Text("NewPlayerOfferIcon(Clone)/Caption"));
    }

    [Fact]
    public void The_offer_for_new_players_waits_until_the_morning_has_been_told()
    {
        using var game = new WholeGame(day: 4, tutorials: true, offers: true);
        game.Host.Run(3);
        // The morning's story is still being told, so the offer has to hold back until it is
        // skipped.
        Assert.Null(game.Screens.ActiveModal);

        game.Tap("SkipStory");
        game.Host.Run(2);
        game.Dialog<SpecialOfferConfirmationModal>();
    }

    [Fact]
    public void The_market_has_a_card_a_row_and_a_deal_that_go_when_they_are_taken()
    {
        using var game = new WholeGame(day: 3, offers: true, prepare: KnowAllPromotions);
        Promotion[] promotions = [game.Trigger("special"), game.Trigger("lamplighter"), game.Trigger("coupon")];
        StoreScreen market = game.OpenMarket();

        game.Pick(market.GetInChildren<SpecialOfferCard>()!.GetInChildren<Button>()!, presses: 2);
        game.CloseDialogs();
        game.ScrollTo(market.GetInChildren<UpgradeCurrencyOffer>()!.Node);
        game.Look(market, "market_deal");
        game.Pick(market.GetInChildren<UpgradeCurrencyOffer>()!, presses: 2);
        game.Tap("Ok");
        game.Pick(market.GetInChildren<PromotionStoreDisplay>()!);
        game.Tap("Panel/Content/ButtonRow/Take", "Ok");

        // The card and the deal were pressed twice in one frame, yet each promotion may count one
        // purchase.
        Assert.All(promotions, promotion => Assert.Equal(1, promotion.Save.purchasedCount));
        Assert.Equal((false, false, false), (game.Sees("SpecialOffer"), game.Sees("LanternOffer"), game.Sees("FirstPromotion")));
    }

    [Fact]
    public void Every_type_is_authored_with_an_icon_and_rewards_that_its_dialog_can_show()
    {
        using var game = new WholeGame(day: 8, offers: true, prepare: KnowAllPromotions);
        var manager = game.Get<PromotionsManager>();
        // The list of icons must follow the order of the enum with one entry for each value, so a
        // new type needs its icon in the same place.
        Assert.Equal(Enum.GetValues<PromotionData.IconOptions>(), PromotionIconsList.Icons.Select(icon => icon.Peek<PromotionIconDisplay>()!.IconType));
        foreach (Promotion promotion in manager.Promotions.Values)
        {
            // Set by hand, so that each dialog can be shown without meeting the promotion's own
            // conditions.
            promotion.Save.active = true;
            PromotionConfirmationModal dialog = manager.DisplayPromotionPopup(promotion, lastChance: false)!;
            game.Host.Run(1);
            Ui.Fit.Check(dialog.Object);
            // A text that still begins with "promo_" is a key for which no phrase was found.
            Assert.DoesNotContain(dialog.GetAllInChildren<Label>(), label => label.Text.StartsWith("promo_"));
            dialog.Close();
        }
    }

    [Fact]
    public void With_everything_in_the_tray_nothing_lies_over_the_town_or_over_anything_else()
    {
        using var game = new WholeGame(day: 7, offers: true, at: new DateTimeOffset(2026, 2, 11, 9, 0, 0, TimeSpan.Zero), prepare: KnowAllPromotions);
        foreach (string promotion in (string[])["sweet", "flowers"]) game.Trigger(promotion);
        game.Host.Run(4);
        game.CloseDialogs();
        var screen = game.Screens.GetActiveScreen!;
        // These appear only in certain situations, so they are switched on by hand to fill the
        // tray. The event also has to take part in the layout again, or it would be given no place
        // of its own.
        foreach (string name in (string[])["Arrows/Tray/Sides/Hint", "Arrows/Tray/Sides/Event", "Arrows/Pair/ButtonUpArrow", "Arrows/Pair/ButtonDownArrow"])
            screen.Node.Find(name)!.Object.SetActive(true);
        screen.Node.Find("Arrows/Tray/Sides/Event")!.Object.Get<LayoutElement>()!.Ignore = false;
        LayoutRect[] things =
        [
            .. screen.Node.Find("Arrows/Tray/Sides")!.Children.Concat(screen.Node.Find("Arrows/Pair")!.Children.Take(1)).Where(node => node.Object.Active).Cast<LayoutRect>(),
            game.Screens.FooterScreen!.CoolerCollectButton.Rect,
        ];
        game.Host.Run(0.5);
        game.Look(screen.GetInChildren<TownTray>()!, "tray_full");

        // Guards the checks below: with few or no things found they would pass without proving
        // anything.
        Assert.InRange(things.Length, 9, 14);
        const float Rounding = 0.001f;
        float townBegins = screen.AnchorHandler!.Rect.Corners().Min.Y;
        foreach ((int index, var (min, max)) in things.Select(thing => thing.Corners()).Index())
        {
            Assert.True(max.Y <= townBegins + Rounding, $"{things[index]} lies over the town");
            // Looks only at later things, so each pair is compared once. Two overlap when they do
            // so both across and upwards by more than the rounding: if one ends at x = 2 and the
            // next begins at 2, then 2.001 < 2 is false and they merely touch.
            Assert.DoesNotContain(things.Skip(index + 1), other => other.Corners() is var (from, to)
                && from.X + Rounding < max.X && min.X + Rounding < to.X && from.Y + Rounding < max.Y && min.Y + Rounding < to.Y);
        }
    }
}

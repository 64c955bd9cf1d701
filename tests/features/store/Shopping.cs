using System.Numerics;
using Services.StoreService;
using UI.Screens;

namespace Tests;

/// <summary>What a player does at the market.</summary>
internal static class Shopping
{
    public const string Pearls = "shrd_currency_hard", Lanterns = "mg01_currency_soft";

    extension(WholeGame game)
    {
        public StoreScreen OpenMarket()
        {
            game.Tap("Tabs/Store");
            return Assert.IsType<StoreScreen>(game.Screens.GetActiveScreen);
        }

        /// <summary>A card's dialog sells just what is missing, and nobody should have to know that it is cheaper there.</summary>
        public void AssertFairPacks() => Assert.All(game.Get<Store>().StoreData.UpgradeCurrencyOptions, pack =>
            Assert.InRange(pack.Cost, 0, game.Stats.GetItemCost(pack.RewardCurrency, pack.Amount).Cost));

        /// <summary>Scrolls it to the middle of the market.</summary>
        public void ScrollTo(Node thing)
        {
            var handler = game.Screens.GetActiveScreen!.AnchorHandler!;
            handler.Get<ScrollView>()!.VerticalPosition = handler.VerticalScrollPosition(handler.RelativePosition((LayoutRect)thing), 0.5f);
            game.Host.Step(2);
        }

        /// <summary>Scrolls to it and taps it, so many times within one frame.</summary>
        public void Pick(Component tile, int presses = 1)
        {
            game.ScrollTo(tile.Node);
            game.Press(tile, presses);
        }

        public void Press(Component control, int presses = 1)
        {
            string name = control.Object.Name;
            control.Object.Name = "Pressed";
            for (int i = 1; i < presses; i++) control.Get<Button>()!.Press();
            if (presses == 1) game.Host.Tap("Pressed");
            else control.Get<Button>()!.Press();
            control.Object.Name = name;
            game.Host.Run(0.5);
        }

        public Promotion Trigger(string promotion)
        {
            var promotions = game.Get<PromotionsManager>();
            promotions.TriggerPromotion("mg01_promo_" + promotion, allowPopups: false, retroActivation: false);
            game.Host.Step();
            return promotions.Promotions["mg01_promo_" + promotion];
        }

        /// <summary>Moves the clock while the game goes on, and lets every countdown notice.</summary>
        public void Wait(TimeSpan time)
        {
            game.Away(time);
            if (game.Screens.ActiveModal?.GetType().Name.Contains("WelcomeBack") == true) game.Screens.ActiveModal.Close();
            game.Host.Run(2.5);
        }
    }

    /// <summary>For a test's preparation: no type of promotion needs an introduction.</summary>
    public static void KnowAllPromotions() => PromotionsManager.IntroducedTypes(inEvent: false).AddRange(Enum.GetValues<Veltrane.PromotionData.IconOptions>());

    /// <summary>Its lower left and upper right corner in the world.</summary>
    public static (Vector3 Min, Vector3 Max) Corners(this LayoutRect rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        return (corners[0], corners[2]);
    }
}

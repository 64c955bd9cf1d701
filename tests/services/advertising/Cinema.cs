using Platform.Ads;
using Services.Advertising;
using Veltrane;

namespace Tests;

/// <summary>What tests of rewards do again and again: run shops, watch films.</summary>
internal static class Cinema
{
    public static LocalAdMediation AdService => (LocalAdMediation)AdvertisingManager.Service;

    extension(WholeGame game)
    {
        /// <summary>Presses the film button as soon as it has a film, and sits through that.</summary>
        public void WatchFilm()
        {
            game.StartFilm();
            Assert.True(game.Host.RunUntil(() => game.Sheet is null), "The film didn't end");
            game.Host.Run(0.5);
        }

        public void StartFilm()
        {
            Assert.True(game.Host.RunUntil(() => SceneObject.Find("WatchFilm")?.Get<Button>() is { Interactable: true }), "No film is offered");
            game.Tap("WatchFilm");
            Assert.NotNull(game.Sheet);
        }

        /// <summary>Opens the first shop, with so many customers, and lets it run by itself whatever cards that would take.</summary>
        /// <param name="price">What is handed out for it. In an event, that counts towards the milestones.</param>
        public IGenerator AutomateFirstShop(int customers = 100, double price = 1e30)
        {
            IGenerator shop = game.Stats.StageGenerators[0];
            ICurrency cash = game.Stats.GameCurrency!;
            game.Give(cash.currencyData.id, price);
            shop.Buy();
            shop.IncrementGeneratorUnit(customers - 1);
            var automate = game.Get<IActionManager>().GetAction<AutomateGeneratorAction>();
            automate.Load(shop);
            game.Get<IActionManager>().QueueAction(automate, shop);
            cash.Set(0, "test");
            game.CloseDialogs();
            Assert.True(shop.generatorSavedData.isAutomated);
            return shop;
        }

        public void CloseDialogs()
        {
            game.Host.Run(0.2);
            while (game.Screens.ActiveModal is { } dialog) dialog.Close();
            game.Host.Run(0.2);
        }

        /// <summary>Writes down from now on what is gained under this source.</summary>
        public List<double> Gains(string source)
        {
            List<double> gains = [];
            game.Get<IActionManager>().SubscribeEventListener<CurrencyChangedEvent>(change =>
            {
                if (change.source == source) gains.Add(change.difference);
            });
            return gains;
        }
    }
}

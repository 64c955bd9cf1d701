/*
 * Extends a running WholeGame with compound player actions for tests of goals and tasks. A deed
 * hands out the balances it needs, brings up the right screen or dialog, and presses the buttons
 * there. Host.Run between the steps moves the game on, because buttons and dialogs need frames to
 * appear and react. The deeds return nothing: a test reads their effect from the same game
 * afterwards.
 */
using Features.Cards;
using Tests.Features.Cards;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests;

/// <summary>What goals and tasks ask of a player, each done by the game's own buttons. What it costs is handed out.</summary>
internal static class Deeds
{
    extension(WholeGame game)
    {
        public void SellBread()
        {
            GeneratorRow bakery = game.OpenBakery();
            game.CloseDialogs();
            // The generator's speed is taken as seconds here, so this runs one full production and
            // leaves something to collect.
            game.Host.Run(bakery.Generator.speed);
            game.Press(bakery.CollectButton);
        }

        /// <summary>Opens every shop, fills it with customers, and empties its till.</summary>
        public void WorkInAllShops()
        {
            game.Tap("UpgradeMode");
            game.InEveryShop(row => row.BuyButton);
            // Each round is one press per shop, so with three shops this makes fifteen presses and
            // runs for at least 7.5 seconds.
            for (int round = 0; round < 5; round++) game.InEveryShop(row => row.UpgradeButton);
            game.Host.Run(2);
            game.InEveryShop(row => row.CollectButton);
        }

        public void AutomateAllShops()
        {
            // Cards are levelled in their saved data, without the screen. The loop ends only
            // because each Upgrade brings the card closer to its highest level.
            foreach (IUpgradeableCurrency card in game.Get<ICurrencyManager>().GetAllCurrencies().OfType<IUpgradeableCurrency>())
            {
                while (!card.isMaxLevel) card.upgradeableSavedData.Upgrade();
            }
            // Both buttons go into one pass, so a shop is bought and then automated before the
            // next one has its turn.
            game.InEveryShop(row => row.BuyButton, row => row.AutomateButton);
        }

        public void RenovateFirstShop() => game.Renovate(game.Stats.StageGenerators[0]);

        public void RenovateLastShop() => game.Renovate(game.Stats.StageGenerators[^1]);

        private void Renovate(IGenerator shop)
        {
            // A shop's card is found by its id alone: a generator "x" has the card "x_card", which
            // also names the anchor and the panel on the renovation screen.
            string card = shop.generatorData.id + "_card";
            game.Give(game.Stats.GameCurrencyId!, shop.costToBuy);
            // Bought through the model, so the exact price has to be in hand before this call.
            shop.Buy();
            game.AffordUpgrade(card);
            game.Tap("Shops");
            var screen = (RenovateScreen)game.Screens.GetActiveScreen!;
            screen.JumpToAnchor(card);
            game.Host.Run(1);
            game.Press(screen.GetGeneratorPanel(card)!.RenovateButton);
            game.Tap("ConfirmButton");
        }

        public void TrainHazel()
        {
            game.AffordUpgrade(Upgrading.Hazel);
            game.Screens.JumpToCharacterAnchor(Upgrading.Hazel);
            game.Host.Run(1);
            game.Tap(Upgrading.Hazel, "Buttons/UpgradeButton");
        }

        public void TradeAtTheQuay()
        {
            game.Give(Upgrading.Lanterns, 1000);
            // Calls the timer's handler directly, so that no waiting time has to be run.
            game.Get<TradeService>().OnTimerEnded(1);
            game.GoToTheQuay();
            game.Tap("Trade");
            game.Press(game.Dialog<TradeModal>().PositiveButton!);
        }

        public void EmptyTheWell()
        {
            game.Give("mg01_currency_buckets", 1);
            game.CloseDialogs();
            game.GoToTheQuay();
            game.Tap("Working/CollectButtonFull");
        }

        public void OpenFreeCrate()
        {
            game.Pick(game.OpenMarket().GetInChildren<TimedCoolerStoreItem>()!);
            game.OpenCrate();
        }

        public void BuyCardFromTheShelf()
        {
            game.Hold((Upgrading.Lanterns, 1000), (Upgrading.Pearls, 1000));
            game.Pick(game.OpenMarket().GetInChildren<UpgradeableCurrencyCard>()!.GetInChildren<Button>()!);
            game.Press(game.Dialog<BuyTimedCardModal>().PositiveButton!);
        }

        public void TakeNap()
        {
            game.AutomateFirstShop();
            game.Give("shrd_currency_timeskip_1_hour", 1);
            game.Pick(game.OpenMarket().GetTimeSkipStoreItem(0));
            game.Tap("Use");
            game.Host.Run(3);
        }

        public void WatchWeatherFilm()
        {
            game.AutomateFirstShop();
            game.Tap("Weather");
            game.WatchFilm();
        }

        public void ClaimGoal()
        {
            game.WorkInAllShops();
            game.Host.Run(2);
            game.Tap("GoalCollectButton");
        }

        public void ReachMilestone()
        {
            game.EnterEvent();
            // The content is read after the event is entered, since the cast needs an event to be
            // current. Earning the whole target reaches the milestone whatever was earned before.
            game.Earn(((IEventContent)game.Stats.CurrentContent!).activeMilestone!.milestoneData.targetAmount);
        }

        private void AffordUpgrade(string card)
        {
            game.Give(card, 1000);
            game.Give(game.Stats.SoftCurrency!.currencyData.id, 1000);
            // Comes after the gifts, so that no dialog covers what the caller taps next.
            game.CloseDialogs();
        }

        private void GoToTheQuay()
        {
            game.Town().AnchorHandler!.GoToPosition(0);
            game.Host.Run(1.5);
        }

        // Without scrolling there, and agreeing to what is asked.
        private void InEveryShop(params Func<GeneratorRow, Button>[] buttons)
        {
            foreach (IGenerator shop in game.Stats.StageGenerators)
            {
                foreach (Func<GeneratorRow, Button> button in buttons)
                {
                    // Given anew before each press, so that no earlier purchase can leave too
                    // little for this one.
                    game.Give(game.Stats.GameCurrencyId!, 1e150);
                    game.CloseDialogs();
                    button(game.Town().GetGeneratorRow(shop.generatorData.id)).Press();
                    game.Host.Run(0.5);
                    // The half second above lets this dialog open before it is looked for. Without
                    // the tap the shop would stay unautomated.
                    if (game.Screens.ActiveModal is AutomateMissingItemsModal) game.Tap("ActionButtonAutomate");
                }
            }
            game.CloseDialogs();
        }
    }
}

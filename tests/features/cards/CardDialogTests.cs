using Features.Cards;
using Localization;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;
using static Tests.Features.Cards.Upgrading;

namespace Tests.Features.Cards;

public sealed class CardDialogTests
{
    private const string Buckets = "mg01_currency_buckets";

    [Theory]
    [InlineData("mg01_prudence_card", "cooler", "generic_buycratesbutton_txt", GameScreen.Type.StoreScreen)]
    [InlineData("mg01_silas_card", "gamepass", "generic_greatbutton_txt", GameScreen.Type.MainScreen)]
    [InlineData("mg01_marmalade_card", "offer", "generic_greatbutton_txt", GameScreen.Type.MainScreen)]
    public void A_card_that_is_not_found_yet_says_where_it_comes_from(string cardId, string source, string button, GameScreen.Type leadsTo)
    {
        using var game = new WholeGame(day: 2);
        game.Show<CharacterInfoLockedModal>(dialog => dialog.Initialize(game.Card(cardId)));
        Assert.Equal(Translator.Phrase("characterinfolocked_unlockmessage_" + source), game.Text("Content/Message"));
        Assert.Equal(Translator.Phrase(button), game.Text("ConfirmButton"));
        game.Tap("ConfirmButton");
        Assert.Equal(leadsTo, game.Screens.CurrentScreen);
        Assert.IsNotType<CharacterInfoLockedModal>(game.Screens.ActiveModal);
    }

    [Fact]
    public void Who_comes_in_no_crate_sends_nobody_to_buy_one()
    {
        using var game = new WholeGame(day: 10, prepare: () => PlayerSaveState.Instance.Root.MainSave.UpgradeableCurrencyLookup.Remove("mg01_gelsie_card"));
        game.Show<CharacterInfoLockedModal>(dialog => dialog.Initialize(game.Card("mg01_gelsie_card")));
        Assert.Equal((Translator.Phrase("characterinfolocked_unlockmessage_goal"), false), (game.Text("Content/Message"), game.Sees("ConfirmButton")));
    }

    [Fact]
    public void A_collector_rises_once_also_after_another_dialog_has_covered_its_own()
    {
        using var game = new WholeGame(day: 2);
        ICollectorEntity well = game.Get<ICollectorManager>().GetCollector("mg01_well");
        game.Give(Well, 0);
        game.Host.Run(0.5);
        game.Look(game.Dialog<NewCollectorModal>(), "dialog_NewCollectorModal");
        game.Tap("ConfirmButton", "Ruin");
        game.Dialog<CollectorInfoLockedModal>().Close();
        game.Give(Buckets, 1);
        game.Host.Run(2);
        game.Tap("Working/CollectButtonFull");
        game.Hold((Well, 0), (Lanterns, 0));
        game.Host.Run(2);
        game.Tap("Working/Body");
        game.Look(game.Dialog<CollectorUpgradeModal>(), "dialog_CollectorUpgradeModal");
        Assert.Equal(("EVERY 4 HOURS", " x1.5", false), (game.Text("Reward/Frequency"), game.Text("FindsNext/Amount"), game.Sees("Extras/CollectButton")));

        foreach ((string lacking, string phrases) in new[] { (Well, "not_enough_cards"), (Lanterns, "not_enough_caps") })
        {
            game.Tap("Buttons/UpgradeButton");
            game.Look(game.Dialog<CollectorMissingCardsModal>(), "dialog_CollectorMissingCardsModal");
            Assert.Equal((Translator.Phrase(phrases + "_header"), Translator.Phrase(phrases + "_message")), (game.Text("Title/Text"), game.Text("Content/Message")));
            game.Tap("ConfirmButton");
            game.Give(lacking, 30);
        }
        game.Away(TimeSpan.FromSeconds(well.durationInSeconds));
        game.Dialog<WelcomeBackModal>().Close();
        game.Host.Run(1);
        Assert.True(game.Sees("Extras/CollectButton"));
        game.Tap("Buttons/UpgradeButton");
        game.Look(game.Dialog<CollectorUpgradeSuccessModal>(), "dialog_CollectorUpgradeSuccessModal");
        Assert.Equal(" x15", game.Text("Reward/Amount"));
        game.Tap("ConfirmButton");
        Assert.Equal(1, game.Card(Well).currentLevel);
        Assert.IsNotAssignableFrom<CollectorUpgradeSuccessModal>(game.Screens.ActiveModal);
        // From the list, too, it leads to where the well stands.
        game.Tap("People");
        game.Hold((Well, 100), (Lanterns, 1000));
        game.Show<CollectorUpgradeModal>(dialog => dialog.Initialize(game.Card(Well), game.Get<ICollectorManager>().GetCollector("mg01_well"), game.Stats.SoftCurrency!));
        Assert.Equal((false, true), (game.Sees("Content/Tokens"), game.Sees("Conversion")));
        game.Tap("Buttons/UpgradeButton", "ConfirmButton");
        Assert.Equal(2, game.Card(Well).currentLevel);
        game.Host.Run(1.5);
        game.Tap("Working/CollectButtonFull");

        while (!game.Card(Well).isMaxLevel) game.Card(Well).upgradeableSavedData.Upgrade();
        game.Show<CollectorUpgradeModal>(dialog => dialog.Initialize(game.Card(Well), well, game.Stats.SoftCurrency!));
        Assert.False(game.Sees("Conversion"));
    }

    [Theory]
    [InlineData("EN")]
    [InlineData("DE")]
    public void The_dialogs_that_only_tell_fit_and_a_last_level_offers_no_next(string language)
    {
        using var game = new WholeGame(day: 6, language: language);
        ICollectorEntity well = game.Get<ICollectorManager>().GetCollector("mg01_well");
        ICurrency buckets = game.Stats.GetCurrency(Buckets)!;
        IUpgradeableCurrency professor = game.Card("mg01_orla_card");
        game.Show<CharacterInfoModal>(dialog => dialog.Initialize(professor)).Close();
        game.Show<CharacterInfoLockedModal>(dialog => dialog.Initialize(game.Card("mg01_zephyrine_card"))).Close();
        game.Show<CollectorInfoModal>(dialog => dialog.Initialize(buckets)).Close();
        game.Show<CollectorInfoLockedModal>(dialog => dialog.Initialize(game.Card(Well), well, buckets, game.Stats.SoftCurrency!, setTheme: true)).Close();
        game.Show<BusinessUpgradeSuccessModal>(dialog => dialog.Initialize(game.Card(Bakery))).Close();
        while (!professor.isMaxLevel) professor.upgradeableSavedData.Upgrade();
        game.Show<CharacterUpgradeModal>(dialog => dialog.Initialize(professor));
        Assert.Equal((false, false, true), (game.Sees("Buttons/UpgradeButton"), game.Sees("BoostLine(Clone)/Arrow"), game.Text("BoostLine(Clone)/Last").EndsWith("x14")));
    }

    [Theory]
    [InlineData("EN", "All shops", "Elbow grease")]
    [InlineData("DE", "Alle Läden", "Muskelschmalz")]
    public void Whom_somebody_helps_is_told_in_the_player_s_language(string language, string shops, string knocking)
    {
        using var game = new WholeGame(day: 11, language: language);
        Assert.Equal((shops, knocking), (HelpedBy("mg01_juniper_card"), HelpedBy("mg01_bruna_card")));

        string HelpedBy(string card)
        {
            game.Show<CharacterInfoModal>(dialog => dialog.Initialize(game.Card(card)));
            string name = game.Text("Stats/Target");
            game.Screens.ActiveModal!.Close();
            return name;
        }
    }

    [Theory]
    [InlineData(23, "mg01_augusta_card", true)]
    [InlineData(23, "mg01_barnaby_card", false)]
    [InlineData(23, "mg01_bruna_card", false)]
    [InlineData(25, "mg01_barnaby_card", true)]
    [InlineData(25, "mg01_bruna_card", true)]
    [InlineData(25, "mg01_hazel_card", false)]
    public void A_card_that_will_help_nobody_any_more_says_so_before_it_is_paid_for(int day, string card, bool isInVain)
    {
        using var game = new WholeGame(day, language: "DE");
        game.Show<CharacterUpgradeModal>(dialog => dialog.Initialize(game.Card(card)));
        Assert.Equal(isInVain, game.Sees("Content/LastWord"));
        game.CloseDialogs();
        game.Show<TradeModal>(dialog => dialog.SetTrade(game.Get<TradeService>(), new Trade(new("mg01_currency_soft", 100, false), new(card, 7, false))));
        Assert.Equal(isInVain, game.Sees("Content/LastWord"));
        game.CloseDialogs();
        var onShelf = (TimedCurrency)game.Stats.CurrentStage!.timedCurrencySets![0].TimedCurrencies[0];
        onShelf.SetCurrency(card);
        game.Show<BuyTimedCardModal>(dialog => dialog.Initialize(onShelf, game.Get<IActionManager>()));
        Assert.Equal(isInVain, game.Sees("Content/LastWord"));
    }

    [Theory]
    [InlineData(24, "mg01_generator08_card", false, null)]
    [InlineData(24, "mg01_generator08_card", true, "Second Hand Clocks stays shut from tomorrow.")]
    [InlineData(24, "mg01_generator01_card", true, null)]
    [InlineData(25, "mg01_generator08_card", false, "Second Hand Clocks is closed for good.")]
    [InlineData(25, "mg01_generator01_card", true, null)]
    public void A_shop_that_stays_shut_says_so_before_it_is_renovated(int day, string card, bool goalsDone, string? lastWord)
    {
        using var game = new WholeGame(day);
        if (goalsDone) game.FinishGoals();
        IUpgradeableCurrency shop = game.Card(card);
        game.Show<RenovateConfirmModal>(dialog => dialog.Initialize(shop.GetLevelUpgradeData(shop.currentLevel)!, shop));
        Assert.Equal(lastWord, game.Sees("Content/LastWord") ? game.Text("Content/LastWord") : null);
    }

    [Fact]
    public void Who_lacks_somebody_to_mind_the_shop_is_told_who_and_led_to_the_crates()
    {
        using var game = new WholeGame(day: 2, prepare: () => PlayerSaveState.Instance.Root.MainSave.UpgradeableCurrencyLookup.Remove(Hazel));
        GeneratorRow row = game.OpenBakery();
        game.Tap("AutomateButton");
        game.Look(game.Dialog<AutomateMissingItemsModal>(), "automate_without_person");
        Assert.StartsWith("Hazel Crumb", game.Text("CardMissing/Hint"));
        game.Give(Coins, row.Generator.costToAutomate);
        Assert.Equal((true, false), (game.Sees("CostMet"), game.Screens.ActiveModal!.PositiveButton!.Interactable));
        game.Tap("Way/UpgradeButton");
        Assert.Equal(GameScreen.Type.StoreScreen, game.Screens.CurrentScreen);
    }

    [Fact]
    public void Help_that_was_asked_for_twice_is_hired_once_and_nothing_is_left_to_close()
    {
        using var game = new WholeGame(day: 2);
        GeneratorRow row = game.OpenBakery();
        game.Give(Coins, 2 * row.Generator.costToAutomate);
        game.Tap("AutomateButton");
        row.AutomateButton.Press();
        game.Host.Run(0.5);
        game.Press(game.Dialog<AutomateMissingItemsModal>().PositiveButton!);
        Assert.Equal((true, null), (row.Generator.IsAutomated(), game.Screens.ActiveModal));
    }

    [Fact]
    public void A_new_shop_slides_in_from_its_row_and_opens_before_the_player_s_eyes()
    {
        using var game = new WholeGame();
        game.Host.Run(1.2);
        game.Town().GetGeneratorRow("mg01_generator01").BuyButton.Press();
        Node house = game.Dialog<NewBusinessModal>().Node.Find("Panel/House")!;
        float start = house.LocalPosition.Y;
        game.Host.Film("shutters_up", 1.8, moments: 6);
        game.Look(game.Dialog<NewBusinessModal>(), "shop_opened");
        Assert.True(start < 0 && house.LocalPosition.Y > 0 && !house.Object.Get<SortingGroup>()!.Enabled);
        Assert.Equal(Translator.Phrase("newbusiness_mg01_generator01"), game.Text("Content/Line"));
    }

    [Theory]
    [InlineData(2.5, 2)]
    [InlineData(3.5, 4)]
    public void Half_hours_go_to_the_even_one(double hours, int shown) => Assert.Equal(shown, CollectorFacts.Hours(hours * 3600));

    [Fact]
    public void Every_collector_s_rounds_last_whole_hours_at_each_level_as_its_dialogs_say()
    {
        using var game = new WholeGame(day: 25);
        foreach (IUpgradeableCurrency card in game.Stats.AllCharacterCards.Where(card => card.currencyData.CurrencyType == CurrencyType.CardCollector))
        {
            ICollectorEntity collector = game.Get<ICollectorManager>().CollectorOf(card);
            for (int level = 0; level <= card.maxLevel; level++)
            {
                double seconds = CollectorFacts.SecondsAt(collector, CollectorFacts.SpeedModifier(card)!, level);
                Assert.True(Math.Abs(seconds - CollectorFacts.Hours(seconds) * 3600) < 60, $"{card.upgradeableId} at level {level + 1}: {seconds} s");
            }
        }
    }
}

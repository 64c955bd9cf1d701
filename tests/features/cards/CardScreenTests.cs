/*
 * Drives the two card lists, shops and people, the way a player would: by taps on named nodes,
 * jumps to a card and scrolling. Each test starts its own WholeGame on a chosen day, lets frames
 * run with Host.Run or Host.Step, and then reads texts, panels or positions from the screen that
 * is open. Frames matter because scrolling, jumps and refreshed panels are checked only after some
 * time has run. Expected numbers come from the game's own stats where they can, so the tests
 * follow the data instead of repeating it.
 */
using System.Numerics;
using Core;
using Core.Utils;
using Features.Cards;
using Localization;
using UI;
using UI.Screens;
using Veltrane;
using static Tests.Features.Cards.Upgrading;

namespace Tests.Features.Cards;

public sealed class CardScreenTests
{
    /// <summary>
    /// The counter reads "obtained/listed". Today's counter must be noted before the filter is
    /// touched, since the last filter tap has to bring the same text back.
    /// </summary>
    [Theory]
    [InlineData("Shops")]
    [InlineData("People")]
    public void Today_s_cards_come_first_and_all_on_request(string tab)
    {
        using var game = new WholeGame(day: 2, language: "DE");
        game.Tap(tab);
        string today = game.Text("Count/Amount");
        List<IUpgradeableCurrency> all = tab == "Shops" ? game.Stats.AllGeneratorCards : game.Stats.AllCharacterCards;
        game.Tap("Filter/Today", "Filter/All");
        game.Host.Scroll(new Vector2(270, 400), -30);
        game.Host.Run(1);
        game.Look(game.Screens.GetActiveScreen!, $"all_{tab}");
        Assert.Equal($"{all.Count(card => card.obtained)}/{all.Count}", game.Text("Count/Amount"));
        // For "2/6" the split gives 6. The upper bound is one below the full list, so a day's list
        // that shows everything fails.
        Assert.InRange(int.Parse(today.Split('/')[1]), game.Stats.StageGenerators.Count, all.Count - 1);
        game.Tap("Filter/Switch");
        Assert.Equal(today, game.Text("Count/Amount"));
        game.Tap("Board/Close");
        Assert.True(game.Screens.IsClearMainScreen());
    }

    /// <summary>
    /// The available cards are split by whether their main modifier aims at one of the day's shops.
    /// The total must be those that do, plus collectors and cards that affect all. The extra ones
    /// are counted from the false group only, so no card counts twice.
    /// </summary>
    [Theory]
    [InlineData(15)]
    [InlineData(24)]
    public void Today_s_people_help_one_of_the_day_s_shops_and_those_who_help_them_all_come_first(int day)
    {
        using var game = new WholeGame(day);
        game.Tap("People");
        HashSet<string?> shops = [.. game.Stats.StageGenerators.Select(shop => shop.generatorData.id)];
        ILookup<bool, IUpgradeableCurrency> cards = game.Stats.AllCharacterCards.Where(card => card.available)
            .ToLookup(card => shops.Contains(UpgradeFacts.MainModifier(card).modifiableId));
        int others = cards[false].Count(card => card.currencyData.CurrencyType == CurrencyType.CardCollector || UpgradeFacts.MainModifier(card).affectAll);
        Assert.EndsWith($"/{cards[true].Count() + others}", game.Text("Count/Amount"));
        List<UpgradeableCurrencyCard> firstRow = game.Screens.GetActiveScreen!.GetInChildren<CardRowCell>()!.GetActiveCards();
        // Card objects bear the upgradeableId as their name, which links a card on the screen to
        // its data.
        Assert.All(firstRow, shown => Assert.Contains(cards[false], card => card.upgradeableId == shown.Object.Name));
    }

    /// <summary>
    /// A set keeps one entry for each distinct pair of tab and position. A second position for
    /// People would make the result People, People, Shops and fail. Rounding keeps tiny float
    /// differences from counting as another place.
    /// </summary>
    [Fact]
    public void A_list_opens_at_the_same_place_wherever_the_player_comes_from()
    {
        using var game = new WholeGame(day: 2);
        HashSet<(string, float)> places = [];
        foreach (string tab in (string[])["Shops", "People", "Shops", "Tabs/Store", "People", "Shops", "Board/Close", "People", "Board/Close", "Shops"])
        {
            game.Tap(tab);
            // Closing a list leaves no SeasonFilterScreen open, so nothing is noted for that tap.
            if (game.Screens.GetActiveScreen is SeasonFilterScreen screen)
                places.Add((tab, MathF.Round(screen.GetInChildren<ScrollView>()!.Content.AnchoredPosition.Y)));
        }
        Assert.Equal(["People", "Shops"], places.Select(place => place.Item1).Order());
    }

    [Fact]
    public void Lists_get_more_frames_after_a_second_and_give_them_back_whichever_way_the_player_goes()
    {
        using var game = new WholeGame(day: 2);
        // Noted before a list has been opened, as this static value is what the lists change.
        int usual = ApplicationEx.targetFrameRate;
        // Opened and closed again before the higher rate is due; the second that follows shows
        // that no late change arrives.
        game.Tap("People", "Board/Close");
        game.Host.Run(1);
        Assert.Equal(usual, ApplicationEx.targetFrameRate);
        // The route goes from list to list and to the store without a close in between, and the
        // rate has to be 60 after every step.
        foreach (string tab in (string[])["People", "Shops", "People", "Tabs/Store", "People", "Tabs/Store"])
        {
            game.Tap(tab);
            game.Host.Run(0.6);
            Assert.Equal(60, ApplicationEx.targetFrameRate);
        }
        game.Tap("Tabs/Store");
        Assert.Equal(usual, ApplicationEx.targetFrameRate);
    }

    /// <summary>
    /// GetCard and GetGeneratorPanel give null for a card that has no view at the moment. A null
    /// for the one and a view for the other therefore shows that the list has really moved.
    /// </summary>
    [Fact]
    public void A_jump_finds_a_card_that_was_out_of_view_and_waits_for_good_for_one_that_is_not_listed()
    {
        using var game = new WholeGame(day: 2);
        game.Screens.JumpToCharacterAnchor("mg01_augusta_card");
        game.Host.Run(1);
        var people = (CharacterUpgradeScreen)game.Screens.GetActiveScreen!;
        Assert.False(people.WaitingForJumpToAnchor);
        Assert.Null(people.GetCard("mg01_pip_card"));
        Assert.NotNull(people.GetCard("mg01_augusta_card"));
        // The callback fails the test if it is called, and the half second after it gives a wrong
        // call time to happen.
        people.JumpToAnchor("mg01_orla_card", () => Assert.Fail("It isn't among today's"));
        game.Host.Run(0.5);
        Assert.True(people.WaitingForJumpToAnchor);

        // The people's list is still waiting for its card here, and that must not hold up a jump
        // in the other list.
        game.Screens.JumpToRenovationAnchor("mg01_generator06_card");
        game.Host.Run(1);
        var shops = (RenovateScreen)game.Screens.GetActiveScreen!;
        Assert.Null(shops.GetGeneratorPanel(Bakery));
        Assert.NotNull(shops.GetGeneratorPanel("mg01_generator06_card"));
    }

    [Fact]
    public void A_panel_that_is_used_again_shows_only_its_new_card_and_a_room_grows_with_its_level()
    {
        using var game = new WholeGame(day: 2);
        game.OpenBakery();
        game.Tap("Shops");
        var shops = (RenovateScreen)game.Screens.GetActiveScreen!;
        RenovateGeneratorPanel panel = shops.GetGeneratorPanel(Bakery)!;
        Picture room = panel.Node.Find("Room")!.Object.Get<Picture>()!;
        Assert.Same(Assets.Load<Sprite>("room_bakery_1"), room.Sprite);
        // Raises the saved level directly, without dialogs or price. Two levels lead from the
        // first room picture to the second.
        for (int i = 0; i < 2; i++) game.Card(Bakery).upgradeableSavedData.Upgrade();
        game.Give(Lanterns, 1);
        game.Host.Run(0.5);
        Assert.Same(Assets.Load<Sprite>("room_bakery_2"), room.Sprite);

        // The same panel gets another card, as happens when a list reuses its rows. The bakery
        // cards given next would redraw the bakery's room if the panel still listened to its
        // former card.
        game.Host.Await(panel.Initialize(PexilLoader.Instance.DependencyContainer!, shops, game.Card("mg01_generator10_card"), null));
        game.Give(Bakery, 100);
        game.Host.Run(0.5);
        Assert.Same(Assets.Load<Sprite>("shop_closed_observatory"), room.Sprite);
        // One click handler must remain after two rounds of Initialize; two would answer a single
        // tap twice.
        Assert.Equal((1, false), (panel.RenovateButton.Clicked.Count, panel.RenovateButton.Object.ActiveInTree));
    }

    /// <summary>
    /// A next equal to day expects the plain "not found" words, null expects "closed for good", and
    /// another number is the day on which the shop comes.
    /// </summary>
    [Theory]
    [InlineData(2, "mg01_generator07", 3)]
    [InlineData(23, "mg01_generator07", 23)]
    [InlineData(23, "mg01_generator08", 24)]
    [InlineData(23, "mg01_generator06", null)]
    public void A_shop_that_is_not_in_town_says_when_it_comes_or_that_it_stays_shut(int day, string shop, int? next)
    {
        using var game = new WholeGame(day, prepare: () => PlayerSaveState.Instance.Root.MainSave.UpgradeableCurrencyLookup.Remove(shop + "_card"));
        // All shops must be listed first, because a jump to a card outside the day's list keeps
        // waiting.
        game.Tap("Shops", "Filter/All");
        ((RenovateScreen)game.Screens.GetActiveScreen!).JumpToAnchor(shop + "_card");
        game.Host.Run(1);
        RenovateGeneratorPanel panel = ((RenovateScreen)game.Screens.GetActiveScreen!).GetGeneratorPanel(shop + "_card")!;
        string words = panel.Node.Find("NotFound")!.Object.Get<Label>()!.Text;
        // A null next is not equal to day, so it falls through to the second case. The space
        // before the number in the last case keeps 13 from passing for 3.
        if (next == day) Assert.Equal(Translator.Phrase("renovate_not_found"), words);
        else if (next is null) Assert.Equal(Translator.Phrase("renovate_closed_for_good"), words);
        else Assert.EndsWith($" {next}", words);
    }

    [Fact]
    public void A_grid_of_200_cards_scrolls_without_its_pool_growing()
    {
        using var game = new WholeGame(day: 2);
        game.Tap("People");
        var people = (CharacterUpgradeScreen)game.Screens.GetActiveScreen!;
        ICurrency[] cards = game.Stats.GetAllCurrenciesOfTagOrRarity("shrd_character_tag");
        // The modulo repeats the available cards until there are 200.
        people.SetAndSpawnCards([.. Enumerable.Range(0, 200).Select(i => cards[i % cards.Length])]);
        ScrollView list = people.GetInChildren<ScrollView>()!;
        List<int> views = [];
        for (int step = 1; step <= 100; step++)
        {
            // Goes from 0.99 down to 0, the bottom of the list. The f forces a float division;
            // with integers the quotient would stay 0 until the last step.
            list.VerticalPosition = 1 - step / 100f;
            game.Host.Step();
            // Inactive cards are counted too, so cards resting in the pool show up as growth.
            views.Add(people.GetAllInChildren<CharacterCard>(inactive: true).Count);
        }
        // The count after step 11 must equal the one at the end. Fifteen cards are five rows of
        // three.
        Assert.Equal((views[10], true), (views[^1], views[^1] <= 15));
        Assert.NotNull(people.GetInChildren<CardRowCell>());
        // 200 cards in rows of three leave two for the last row, which is in view at position 0.
        Assert.Contains(people.GetAllInChildren<CardRowCell>(), row => row.GetActiveCards().Count == 200 % 3);
    }
}

/*
 * Puts single cards on a plain canvas and checks which face, texts and marks they show as the
 * game's state changes under them. The constructor builds the table, Deal and Spawner put cards on
 * it, and Read and Shows look up active labels and pictures by object name. The tests change
 * currencies through the running game and expect cards already dealt to follow, without a new
 * Initialize unless reuse is the point. xUnit makes a new instance for each test case, so game and
 * table are fresh every time and Dispose ends the game.
 */
using System.Numerics;
using Core;
using Features.Cards;
using Veltrane;

namespace Tests.Features.Cards;

public sealed class CardViewTests : IDisposable
{
    /// <summary>
    /// The Well card waits for the Buckets currency to be unlocked before it can be collected; Pots
    /// is a second collector.
    /// </summary>
    private const string Hazel = "mg01_hazel_card", Well = "mg01_well_card", Pots = "mg01_pots_card", Buckets = "mg01_currency_buckets";

    /// <summary>
    /// Being a field initializer, this runs before the constructor's body, so the game is up when
    /// the table asks for templates and sprites.
    /// </summary>
    private readonly WholeGame _game = new();
    private readonly Node _table;

    public CardViewTests()
    {
        SceneObject table = Lantern.Templates.Get("Screen").Create();
        table.Get<Canvas>()!.Layer = SortingLayer.Overlay;
        table.Add<Picture>().Sprite = Assets.Load<Sprite>("white");
        table.Add<GridGroup>().CellSize = new Vector2(320, 440);
        table.Get<GridGroup>()!.Spacing = new Vector2(30);
        _table = table.Node;
        // New cards can bring up a dialog of their own, which would lie over the table and take
        // the taps.
        _game.Screens.preventUpgradeableModals = true;
    }

    private EntityStats Stats => _game.Stats;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// One card object goes through three states: a day to wait for, cards to collect, and
    /// unlocked. Stage indexes start at 0, so index 4 reads "DAY 5".
    /// </summary>
    [Fact]
    public void A_person_s_card_follows_them_from_a_far_day_to_their_next_level_also_after_being_hidden()
    {
        IUpgradeableCurrency person = Stats.GetUpgradeableCurrency("mg01_augusta_card")!;
        UpgradeableCurrencyCard card = Deal("CharacterCard", person.upgradeableId);
        Assert.Equal($"DAY {Stats.GetStageIndex(person.currencyData.availableStageId) + 1}", Read(card, "Where"));

        person.currencySavedData.available = true;
        person.Unlock();
        Assert.NotNull(card.GetInChildren<CharacterCardLocked>());
        Assert.Equal($"0/{person.CardsNeeded()}", Read(card, "Count"));

        // Hiding and showing must leave the card still following its currency, since all later
        // checks rely on changes made after this.
        card.Object.SetActive(false);
        card.Object.SetActive(true);
        // With no soft currency, 50 cards are not enough for the alert. It may come only once the
        // 1000 below arrive, which shows that the card follows the money as well as its own count.
        Stats.SoftCurrency!.Set(0, "test");
        _game.Give(person.upgradeableId, 50);
        Assert.Equal(("1", true, false), (Read(card, "Number"), Shows(card, "New"), Shows(card, "Alert")));
        _game.Give(Stats.SoftCurrencyId!, 1000);
        Assert.True(Shows(card, "Alert"));
    }

    /// <summary>
    /// The stages are driven from outside: the card is available, then its token is unlocked, then
    /// one copy is given. The card is dealt once and has to change its face by itself.
    /// </summary>
    [Fact]
    public void A_collector_s_card_turns_when_its_token_unlocks_and_again_when_it_is_bought()
    {
        Stats.GetCurrency(Well)!.currencySavedData.available = true;
        // Even with forceUnlocked the card starts on the locked face, because the token is still
        // missing.
        UpgradeableCurrencyCard card = Deal("CollectorCard", Well, new CharacterCardOptions { forceUnlocked = true });
        Assert.NotNull(card.GetInChildren<CollectorCardDayLocked>());
        Assert.Equal("TO UNLOCK", Read(card, "Where"));
        Stats.GetCurrency(Buckets)!.Unlock();
        Assert.Equal("0/1", Read(card, "Count"));
        _game.Give(Well, 1);
        Assert.NotNull(card.GetInChildren<CollectorCardUnlocked>());
    }

    [Theory]
    [InlineData("CharacterCard")]
    [InlineData("CollectorCard")]
    [InlineData("GeneratorCard")]
    public void A_card_that_is_used_again_has_the_face_and_the_tap_of_its_new_currency(string template)
    {
        string[] ids = template switch
        {
            "CharacterCard" => [Hazel, "mg01_basil_card"],
            "CollectorCard" => [Well, Pots],
            _ => [Stats.AllGeneratorCards[0].upgradeableId, Stats.AllGeneratorCards[1].upgradeableId],
        };
        // Collects the id behind every tap. Exactly one entry, the second id, shows that the first
        // handler was dropped and not merely joined by another.
        var tapped = new List<string>();
        UpgradeableCurrencyCard card = Deal(template, ids[0], Options(ids[0]));
        IUpgradeableCurrency second = Stats.GetUpgradeableCurrency(ids[1])!;
        card.Initialize(second, Options(ids[1]));
        // Set after Initialize, so that the tap has a mark to clear.
        second.currencySavedData.isNew = true;
        _game.Host.Step(2);

        Assert.Equal(second.GetVisuals()!.CurrencyName, Read(card, "Name"));
        // The face is a copy made from a template, hence the "(Clone)" at the end of its name.
        _game.Host.Tap(template + "Unlocked(Clone)");
        Assert.Equal([ids[1]], tapped);
        Assert.False(second.isNew);

        // Each call captures its own id, so a tap reveals whose options the card is using. People
        // and collectors can share one kind of options; shops need their own.
        UpgradeableCurrencyCardOptions Options(string id) => template == "GeneratorCard"
            ? new GeneratorCardOptions { clickAction = () => tapped.Add(id) }
            : new CollectorCardOptions { forceUnlocked = true, clickAction = () => tapped.Add(id) };
    }

    /// <summary>
    /// Soft currency is abbreviated, 2,000,000 to "2M", while a million buckets are written out.
    /// The marks are joined in the fixed order New, Info, Lock, Check, whatever their order on the
    /// card.
    /// </summary>
    [Theory]
    [InlineData(false, Hazel, 3, "x 3", "New Info")]
    [InlineData(false, Buckets, 1_000_000, "x 1000000", "New Info")]
    [InlineData(false, "mg01_currency_soft", 2_000_000, "x 2M", "")]
    [InlineData(true, Hazel, 1, "x 1", "New Lock")]
    [InlineData(true, "shrd_currency_hard", 1, "x 1", "Lock")]
    public void A_reward_s_card_has_its_amount_and_its_marks(bool isMilestone, string id, double amount, string text, string marks)
    {
        // The rows for these two currencies expect no New mark, so the player has to own some of
        // each beforehand.
        _game.Give("mg01_currency_soft", 1);
        _game.Give("shrd_currency_hard", 1);
        RewardCard card = Spawner(isMilestone).SpawnRewardCard(Stats.GetCurrency(id)!, unlocked: false, amount, _table, false).Get<RewardCard>()!;
        Assert.Equal(text, Read(card, "Amount"));
        Assert.Equal(marks, string.Join(" ", ((string[])["New", "Info", "Lock", "Check"]).Where(mark => Shows(card, mark))));
    }

    /// <summary>
    /// The second gift must not end the newness; only clearing isNew does. IsNew spawns another
    /// reward card for each question, so it shows the state at that moment.
    /// </summary>
    [Fact]
    public void A_person_in_a_reward_is_new_until_somebody_has_looked()
    {
        _game.Give(Hazel, 2);
        _game.Give(Hazel, 1);
        Assert.True(IsNew());
        Stats.GetCurrency(Hazel)!.currencySavedData.isNew = false;
        Assert.False(IsNew());

        bool IsNew() => Shows(Spawner(false).SpawnRewardCard(Stats.GetCurrency(Hazel)!, unlocked: true, 1, _table, false).Get<RewardCard>()!, "Unseen");
    }

    /// <summary>
    /// The display starts at 1 of the 2 cards needed and may run past the need. The target 2.5
    /// makes sure that it ends on the exact amount, not on a whole number.
    /// </summary>
    [Theory]
    [InlineData(5, "5/2")]
    [InlineData(2.5, "2.5/2")]
    public void A_revealed_card_counts_up_and_comes_to_an_end(double target, string text)
    {
        var card = Lantern.Templates.Get("CoolerModalCard").Create<CoolerModalCard>(_table);
        card.Initialize(new() { currency = Stats.GetCurrency(Hazel), startingAmount = 1, targetAmount = target }, countUp: true, animateCountDisplay: true);
        int ends = 0;
        // Attached before any frame has run, so the end of the count can't be missed. The counter
        // would also reveal a second call.
        card.GetInChildren<CardCountDisplay>()!.onComplete = () => ends++;
        Assert.Equal("1/2", Read(card, "Total"));
        _game.Host.Run(2);
        Assert.Equal((text, 1), (Read(card, "Total"), ends));
    }

    /// <summary>
    /// Makes two pictures to look at. The state set up first decides which faces appear, so changes
    /// there alter the pictures.
    /// </summary>
    [Fact]
    public void All_kinds_of_cards_side_by_side()
    {
        _game.Give(Hazel, 3);
        _game.Give("mg01_currency_soft", 100);
        Stats.GetCurrency(Well)!.currencySavedData.available = true;
        Stats.GetCurrency(Buckets)!.Unlock();
        foreach (string person in (string[])["hazel", "prudence", "augusta"]) Deal("CharacterCard", $"mg01_{person}_card");
        foreach (string person in (string[])["orla", "wren", "marmalade"])
            Deal("CharacterCard", $"mg01_{person}_card", new CharacterCardOptions { forceUnlocked = true });
        Deal("CollectorCard", Well);
        Deal("CollectorCard", Pots);
        Deal("CollectorCard", Pots, new CollectorCardOptions { forceUnlocked = true });
        Deal("GeneratorCard", Stats.AllGeneratorCards[2].upgradeableId);
        _game.Host.Run(0.6);
        _game.Look(_table.Object.Get<Canvas>()!, "cards");

        // Clears the table for the second picture. Three spawner settings with five rewards each
        // make 15 cards, hence the smaller cells.
        foreach (Node card in _table) card.Object.Destroy();
        _table.Object.Get<GridGroup>()!.CellSize = new Vector2(240, 320);
        foreach ((bool isMilestone, bool unlocked) in ((bool, bool)[])[(false, true), (true, false), (true, true)])
        {
            foreach (string id in (string[])["mg01_orla_card", Well, Stats.AllGeneratorCards[2].upgradeableId, "mg01_currency_soft", Buckets])
                Spawner(isMilestone).SpawnRewardCard(Stats.GetCurrency(id)!, unlocked, 12, _table, false);
        }
        _game.Host.Run(0.6);
        _game.Look(_table.Object.Get<Canvas>()!, "reward_cards");
    }

    private static RewardCardSpawner Spawner(bool isMilestone) =>
        Lantern.Templates.Get(isMilestone ? "MilestoneCardSpawner" : "RewardCardSpawner").Create<RewardCardSpawner>();

    /// <summary>
    /// Single throws when no active label has the name or when several do, so an old face left
    /// beside the new one fails the test.
    /// </summary>
    private static string Read(Component card, string name) => card.GetAllInChildren<Label>().Single(label => label.Object.Name == name).Text;

    /// <summary>
    /// Inactive pictures are not found, so a mark that exists but is switched off counts as not
    /// shown.
    /// </summary>
    private static bool Shows(Component card, string name) => card.GetAllInChildren<Picture>().Exists(picture => picture.Object.Name == name);

    /// <summary>
    /// The card becomes a child of the table, whose grid gives it a place, and has no currency
    /// until Initialize. The id must be known to the stats.
    /// </summary>
    private UpgradeableCurrencyCard Deal(string template, string id, UpgradeableCurrencyCardOptions? options = null)
    {
        var card = Lantern.Templates.Get(template).Create<UpgradeableCurrencyCard>(_table);
        card.Initialize(Stats.GetUpgradeableCurrency(id)!, options);
        return card;
    }
}

/*
 * Checks how looks for a content are stored, looked up by slot, and overlaid by those of an event.
 * The constructor puts the manager into ProcessState, supplies sprites through Assets and loads
 * the Town records as the base, so a test body starts with "town" in force. Event records then go
 * through SetVisualData, and the tests compare merged records with references taken beforehand to
 * see what was replaced, kept or copied. Messages the manager is to report are announced with
 * Expect before the call that causes them.
 */
using Core;
using SkiaSharp;
using UI;
using UI.Screens;
using Veltrane;

namespace Tests.Model.Economy;

/// <summary>
/// xUnit makes a new instance for each test, so the records one test changes in _visuals are not
/// those the next one reads.
/// </summary>
public sealed class VisualDataManagerTests : IDisposable
{
    /// <summary>
    /// The tests count on the shape of these records: currencies fill slots 0 and 2 and leave a gap
    /// at 1, coolers fill 0 and 1, and tiers and rooms stand in rising order. The second tier alone
    /// has a banner message.
    /// </summary>
    private const string Town = """
        [
          { "kind": "CurrencyVisualData", "slot": 0, "id": "cash", "currencyName": "cash", "spriteAsset": "Cash", "iconSmall": "coin" },
          { "kind": "CurrencyVisualData", "slot": 2, "id": "gems", "currencyName": "gems", "spriteAsset": "Gems", "iconSmall": "gem", "iconCard": "gem-card",
            "purchaseTiers": [ { "amount": 100, "displayName": "a few" }, { "amount": 500, "bannerMessage": "best" }, { "amount": 1200 } ] },
          { "kind": "CollectorVisualData", "slot": 0, "id": "jar", "collectorTemplate": "Jar", "modifierVisuals": { "modifierName": "more" } },
          { "kind": "GeneratorVisualData", "slot": 0, "id": "bakery", "automatedIndicatorPosition": "1 2.5 0",
            "roomAssets": [ { "startingLevel": 1, "image": "old" }, { "startingLevel": 5, "image": "new" }, { "startingLevel": 10, "image": "grand" } ] },
          { "kind": "CoolerVisualData", "slot": 0, "id": "box" },
          { "kind": "CoolerVisualData", "slot": 1, "id": "crate" },
          { "kind": "RarityVisualData", "slot": 0, "id": "rare", "colors": { "borderColor": "#00FF00" } },
        ]
        """;

    /// <summary>
    /// Field initializers run in textual order, so the host is there before the manager is
    /// constructed.
    /// </summary>
    private readonly GameHost _host = new();
    private readonly VisualDataManager _visuals = new();

    public VisualDataManagerTests()
    {
        ProcessState.Set(_visuals);
        // A sprite carries the name it was asked for, which lets a test tell by Name alone which
        // asset a record refers to. The name "none" plays the missing asset.
        Assets.Provide(name => name == "none" ? null : new Sprite(name, SKImage.Create(new SKImageInfo(1, 1))));
        _visuals.SetBaseVisualData("town", Database<VisualDataDatabase>(Town));
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void An_event_changes_what_it_sets_slot_by_slot_and_leaves_the_main_games_records_alone()
    {
        // Both records are fetched before the event, so that the end of the test can look at the
        // very objects the base had.
        var cash = _visuals.GetCurrencyVisualData(0)!;
        var gems = _visuals.GetCurrencyVisualData(2)!;
        _visuals.AddPreviewData("ev31", new EventPreviewVisualDataAsset());
        // The preview added above has no inline sprites, and SetVisualData reports that, so the
        // message has to be expected first.
        _host.Expect("preview inline sprite assets are null");
        _visuals.SetVisualData("ev31", Database<EventVisualDataDatabase>("""
            [
              { "kind": "CurrencyVisualData", "slot": 2, "id": "shells", "currencyName": "shells", "spriteAsset": "", "iconSmall": "shell",
                "purchaseTiers": [ { "amount": -5, "displayName": "a handful", "bannerMessage": "now" } ] },
              { "kind": "CollectorVisualData", "slot": 0, "cardDisplayScale": 2 },
              { "kind": "GeneratorVisualData", "slot": 0, "roomAssets": [ {}, { "startingLevel": 4, "image": "tent" } ] }
            ]
            """));

        // The event has no currency for slot 0, and the same object stays there, not an equal
        // copy.
        Assert.Same(cash, _visuals.GetCurrencyVisualData(0));
        var shells = _visuals.GetCurrencyVisualData(2)!;
        // The id stays "gems" though the event says "shells". The name and small icon come from
        // the event, while the empty spriteAsset and the absent iconCard leave the base values.
        Assert.Equal(("gems", "shells", "Gems", "shell", "gem-card"), (shells.id, shells.CurrencyName, shells.SpriteAsset, shells.IconSmall!.Name, shells.iconCard!.Name));
        // Tiers are matched by position: the amount -5 comes out as 0 and the name is taken, while
        // the second and third tiers keep 500 and 1200. The banner ends empty in all three, so
        // neither "now" nor "best" remains.
        Assert.Equal([(0, "a handful", ""), (500, null, ""), (1200, null, "")], shells.PurchaseTiers.Select(t => (t.amount, t.displayName, t.bannerMessage)));
        Assert.False(_visuals.GetCollectorVisualData(0)!.CollectorTemplate.Exists);
        Assert.Equal(2, _visuals.GetCollectorVisualData(0)!.CardDisplayScale);
        // Rooms merge by position too: {} leaves the first as it was, and the second turns from
        // level 5, "new", into level 4, "tent". Level 4 would have shown "old" before.
        Assert.Equal(["old", "tent", "grand"], new[] { 1, 4, 10 }.Select(level => _visuals.GetGeneratorVisualData(0)!.RoomDisplay(level).Name));

        _visuals.GetCollectorVisualData(0)!.ModifierVisuals.SetModifiedVisuals(shells);
        // The base is parsed anew here, but gems still points to the record loaded first. Its old
        // icon, amount and banner show that neither the event nor this reload wrote into it.
        _visuals.SetBaseVisualData("town", Database<VisualDataDatabase>(Town));
        Assert.Equal(("gem", 100, "best"), (gems.IconSmall!.Name, gems.PurchaseTiers[0].amount, gems.PurchaseTiers[1].bannerMessage));
    }

    [Fact]
    public void An_events_looks_are_sorted_by_the_names_of_its_assets()
    {
        HeaderVisualDataAsset header = new();
        StageVisualDataAsset stage = new();
        ModifierCategoryVisualDataAsset multiplier = new();
        CurrencyVisualDataAsset cash = new(), shells = new();
        // Here the part after "ev31_" decides the list and slot. The names "currency_more" and
        // "notes" match no slot, and "generator01" holds an asset of another type than its name
        // calls for.
        var looks = EventVisualDataDatabase.Create(new Dictionary<string, IDataAsset>
        {
            ["ev31_stage_header"] = header,
            ["ev31_cashMultiplier"] = multiplier,
            ["ev31_currency_cash"] = cash,
            ["ev31_currency_soft"] = shells,
            ["ev31_currency_more"] = new CurrencyVisualDataAsset(),
            ["ev31_generator01"] = stage,
            ["ev31_stage01"] = stage,
            ["ev31_notes"] = stage,
        });
        Assert.Equal([header], looks.headerVisualData!);
        // One multiplier asset fills two neighbouring slots, 2 and 3, and the slots before them
        // stay null.
        Assert.Equal([null, null, multiplier, multiplier], looks.modifierCategoryVisualData!);
        Assert.Equal([cash, shells, null], looks.currencyVisualData!);
        // The name makes room for one generator, but a stage asset does not fit there, so the slot
        // is null.
        Assert.Equal([null], looks.generatorVisualData!);
        Assert.Equal([stage], looks.stageVisualData!);
    }

    [Fact]
    public void Changing_a_copy_never_reaches_the_record_it_was_made_from()
    {
        var jar = Database<VisualDataDatabase>(Town).collectorVisualData![0]!;
        var copy = (CollectorVisualDataAsset)jar.Clone();
        // This writes into the nested ModifierVisuals. Had Clone shared that object, the jar's own
        // "more" would turn into "gems" as well.
        copy.VisualData.ModifierVisuals.SetModifiedVisuals(_visuals.GetCurrencyVisualData(2)!);
        Assert.Equal("more", jar.VisualData.ModifierVisuals.ModifierName);
        Assert.Equal("gems", copy.VisualData.ModifierVisuals.ModifierName);
        Assert.Equal("gem", copy.VisualData.ModifierVisuals.ModifierIconSmall!.Name);
    }

    [Fact]
    public void A_rarity_remembers_its_own_colours_through_any_number_of_events()
    {
        var rare = (RarityVisualData)_visuals.GetRarityVisualData(0)!.Copy();
        rare.Override(new RarityVisualData());
        // The second override is the point: by now the current border is white, and saving it as
        // the original again would lose the green of #00FF00.
        rare.Override(new RarityVisualData());
        Assert.Equal(Color.White, rare.Colors.borderColor);
        Assert.Equal(new Color(0, 1, 0), rare.OriginalColors.borderColor);
    }

    [Fact]
    public void A_slot_outside_its_array_is_reported()
    {
        _host.Expect("Trying to load a generator visual data outside the array size (SlotIndex: 5)");
        // Slot 1 lies between two filled slots, yet the gap is reported with the same words as an
        // index past the end.
        _host.Expect("Trying to load a currency visual data outside the array size (SlotIndex: 1)");
        _host.Expect("Trying to load a modifier data outside the array size (SlotIndex: -1)");
        _host.Expect("Trying to load a cooler visual data outside the array size (SlotIndex: 7)");
        Assert.Null(_visuals.GetGeneratorVisualData(5));
        Assert.Null(_visuals.GetCurrencyVisualData(1));
        Assert.Null(_visuals.GetModifierVisualData(-1));
        // Coolers differ from the other kinds here: slot 7 is reported, but the answer is the last
        // cooler, not null.
        Assert.Equal("crate", _visuals.GetCoolerVisualData(7)!.id);
    }

    [Fact]
    public void Tiers_and_rooms_are_picked_by_amount_and_level()
    {
        var gems = _visuals.GetCurrencyVisualData(2)!;
        // The tier picked is the first whose amount is at least the one asked for: 50 gives 100,
        // 501 gives 1200. Beyond the last tier, 5000 still gives 1200.
        Assert.Equal([100, 500, 1200, 1200], new double[] { 50, 500, 501, 5000 }.Select(amount => gems.GetPurchaseTier(amount).amount));
        var bakery = _visuals.GetGeneratorVisualData(0)!;
        // A room serves from its starting level until the next one begins: 4 is below 5 and gives
        // "old", 7 gives "new". A level below the first room, such as -3, throws.
        Assert.Equal(["old", "new", "grand"], new[] { 4, 7, 99 }.Select(level => bakery.RoomDisplay(level).Name));
        Assert.Throws<ArgumentOutOfRangeException>(() => bakery.RoomDisplay(-3));
        Assert.Equal(2.5f, bakery.AutomatedIndicatorPosition.Y);
    }

    [Fact]
    public void Colours_come_from_the_contents_theme_and_are_magenta_without_one()
    {
        // The key "sea" stands twice, and the lookup gives the value of the later entry.
        var theme = new ColorTheme { Colors = [new() { Key = "sea" }, new() { Key = "sea", Value = Color.Black }] };
        _visuals.AddColorTheme("town", theme);
        Assert.Equal(Color.Black, _visuals.GetColor("sea"));
        // A key missing from an existing theme gives white, whereas a content with no theme gives
        // magenta.
        Assert.Equal(Color.White, _visuals.GetColor("sky"));
        Assert.Equal(new Color(1, 0, 1), _visuals.GetColor("ev31", "sea"));

        // The manager is not handed this component, yet its default theme answers for "ev31" from
        // here on, until a preview brings its own.
        var baked = new SceneObject("Baked").Add<BakedData>();
        baked.DefaultColorTheme = new ColorTheme();
        Assert.Same(baked.DefaultColorTheme, _visuals.GetColorTheme("ev31"));

        var preview = new EventPreviewVisualDataAsset();
        _visuals.AddPreviewData("ev31", new EventPreviewVisualDataAsset());
        // Adding under the same id again replaces the first preview.
        _visuals.AddPreviewData("ev31", preview);
        Assert.Same(preview.VisualData, _visuals.GetPreviewData("ev31"));
        Assert.Same(preview.VisualData.ColorTheme, _visuals.GetColorTheme("ev31"));
        _visuals.RemovePreviewData("ev31");
        // With its own preview gone, "ev31" falls back to that of the base content, "town", which
        // has none, so the message names "town".
        Assert.Equal("Could not find default preview data town", Assert.Throws<NullReferenceException>(() => _visuals.GetPreviewData("ev31")).Message);
    }

    [Fact]
    public void Texts_that_show_a_sprite_change_with_the_event()
    {
        // This object is kept across the event, to show that its sprites change in place and a
        // text holding it needs no new lookup.
        var shown = TextSprites.Find("Cash")!;
        Assert.Equal("Cash", shown.Sprites.Single().Name);
        Assert.Null(TextSprites.Find("none"));

        var preview = new EventPreviewVisualDataAsset();
        preview.VisualData.inlineSpriteAssets = [new InlineSpriteSet { name = "Cash", sprites = [new("shell")] }];
        _visuals.AddPreviewData("ev31", preview);
        // The event's own records are empty; the sprites come from the preview, which therefore
        // has to be added before this call.
        _visuals.SetVisualData("ev31", new EventVisualDataDatabase());

        Assert.Equal("shell", shown.Sprites.Single().Name);
        Assert.Equal("shell", _visuals.GetInlineSpriteAsset("Cash")!.Sprites.Single().Name);
    }

    /// <summary>
    /// Builds a new pack and parses it on each call, so two calls with the same text share no
    /// records. The kind in database.json is the name of T, which makes Load produce that type from
    /// the records beside it.
    /// </summary>
    private static T Database<T>(string records) where T : class, IDataAsset => new AuthoredData(new ContentPack(new Dictionary<string, string>
    {
        ["data/looks/database.json"] = $$"""{ "kind": "{{typeof(T).Name}}" }""",
        ["data/looks/all.json"] = records,
    })).Load<T>("looks");
}

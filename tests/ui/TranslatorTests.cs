/*
 * Checks how Translator reads its phrase table, picks a language and writes or reads numbers. Load
 * feeds it the small table in Document, while UseNumbersOfTheGame loads the game's own phrases
 * together with its number units. Translator is static, so a test must load what it needs before
 * it asks for a phrase. xUnit creates the class anew for each test, so each one gets its own host
 * and disposes of it.
 */
using Core;
using Core.Loading;
using Core.Utils;
using Localization;
using Services.AssetBundles;
using UI;
using Veltrane;

namespace Tests.Ui;

public sealed class TranslatorTests : IDisposable
{
    /// <summary>
    /// A raw string, so the \n in the Greeting row is a backslash and an n, which Translator itself
    /// must turn into a line break. Other traps are a notes column that is no language, a comma at
    /// the end of each row, and a lone quote in the $ row that must not swallow the rows below it.
    /// FR is marked F, and only_english has English text alone.
    /// </summary>
    private const string Document = """
        Key,EN,#notes,DE,FR,
        language_name,English,,Deutsch,Français,
        language_available,t,,t,F,
        $ a heading,with a "quote,,,,
        Greeting,"Hello, ""friend""\nand welcome",for the map,Hallo,Salut,
        ducks,{0} ducks,,{0} Enten,,
        only_english,Tea,,,,
        """;

    private readonly GameHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Phrases_come_in_the_chosen_language_and_else_in_English()
    {
        // GREETING finds the row Greeting, so case does not matter. The empty German cell of
        // only_english falls back to Tea, and an unknown key comes back as it was given.
        Load("DE");
        Assert.Equal(["Hallo", "Tea", "No_such Key"], new[] { "GREETING", "only_english", "No_such Key" }.Select(Translator.Phrase));
        // With no value for {0} the key is returned, not the raw pattern "{0} Enten".
        Assert.Equal(("3 Enten", "ducks", "lost"),
            (Translator.PhraseVar("ducks", 3), Translator.PhraseVar("ducks"), Translator.PhraseVar("lost", 1)));
        // FR is in both lists: its column makes it known, and the F in its language_available row
        // makes it unavailable.
        Assert.Equal(["EN", "DE", "FR"], Translator.AvailableLanguages.Keys);
        Assert.Equal(["FR"], Translator.UnavailableLanguages);
        Load("FR");
        // The French cell holds Salut, yet English is expected, because a language marked as
        // unavailable is not loaded. The doubled quotes have become single ones.
        Assert.Equal("Hello, \"friend\"\nand welcome", Translator.Phrase("greeting"));
    }

    /// <summary>
    /// Each text passes the checks that the earlier ones fail, so it reaches a later message.
    /// Unlike in Document, \n is a real line break here. The last row has a key but an empty
    /// English cell, which is an error, since English is what other languages fall back to.
    /// </summary>
    [Theory]
    [InlineData("Key,DE", "Failed to find English language header")]
    [InlineData("id,EN", "Failed to find Key header")]
    [InlineData("Key,EN\na,b", "Expected language_name on line 2!")]
    [InlineData("Key,EN\nlanguage_name,English\nlanguage_available,t\nlost,", "Missing translation for lost")]
    public void A_broken_document_says_what_is_wrong(string text, string message) =>
        Assert.Equal(message, Assert.Throws<DataException>(() => Translator.LoadTranslation(new TextAsset("t", text), "EN")).Message);

    [Fact]
    public void The_first_start_takes_the_language_of_the_device_and_keeps_it()
    {
        var container = new DependencyContainer();
        container.Bind<IAssetManager>(new SceneObject("Assets").Add<AssetManager>());
        PexilLoader.Instance.Initialize(container);
        App.Device = App.Device with { Language = "German" };
        var label = new SceneObject("Label", layout: true);
        // The label stays inactive until its text and key are set, so the localizer first becomes
        // active with its key in place.
        label.SetActive(false);
        label.Add<Label>().Text = "Okay?";
        label.Add<StaticTextLocalizer>().localizationKey = "ok";
        label.SetActive(true);
        // No phrases are loaded yet, so the localizer must leave the text alone.
        Assert.Equal("Okay?", label.Get<Label>()!.Text);

        // No language is passed, so DE can only come from the device's German.
        _host.Await(Translator.LoadTranslation("text/phrases.csv"));
        Assert.Equal(("DE", "Okay"), (Translator.CurrentLanguage, label.Get<Label>()!.Text));
        // Text written by hand is replaced on the next load, which shows that a load refreshes
        // labels that are already active.
        label.Get<Label>()!.Text = "Gut";
        _host.Await(Translator.LoadTranslation("text/phrases.csv"));
        Assert.Equal("Okay", label.Get<Label>()!.Text);
        _host.Expect("Attempt to select an unknown language: XX");
        _host.Await(Translator.SelectLanguageAsync("XX"));
        // XX is only reported as an error, whereas a known language leads to the loading scene.
        _host.Await(Translator.SelectLanguageAsync("EN"));
        Assert.Equal("scene_loading", Scenes.Active.Name);
    }

    [Fact]
    public void Before_the_phrases_have_come_players_see_no_keys()
    {
        Assert.Equal("Loading", new LoadingPhrases().GetLoadingStepPhrase(new SceneLoadingStage("any", "scene_main", null!)));
        // Document has no phrase for loading steps. Phrase would hand back the bare key, so the
        // plain word has to be shown after the load as well as before it.
        Load("DE");
        Assert.Equal("Loading", new LoadingPhrases().GetLoadingStepPhrase(new SceneLoadingStage("any", "scene_main", null!)));
    }

    /// <summary>
    /// Load quietly turns to English when asked for FR, but an explicit choice of the same language
    /// throws.
    /// </summary>
    [Fact]
    public void A_language_that_is_not_ready_cant_be_chosen()
    {
        Load("EN");
        Assert.Equal("FR is not yet fully supported.",
            Assert.Throws<NotSupportedException>(() => _host.Await(Translator.SelectLanguageAsync("FR"))).Message);
        Assert.Equal("", Translator.CurrentLanguage);
    }

    [Fact]
    public void Translators_can_see_the_keys_and_players_never_do()
    {
        using var server = new Tests.Server.ServerDouble();
        _host.Step();
        Translator.RemoveLocalization(new TextAsset("test", Document));
        // The key comes back as the table spells it, with a capital, though it was asked for in
        // lower case.
        Assert.Equal(("Greeting", "none"), (Translator.Phrase("greeting"), Translator.CurrentLanguage));
        // Loading "none" like a language does not bring the keys back: it is no column of the
        // table, so English is used.
        Load("none");
        Assert.Equal("Tea", Translator.Phrase("only_english"));
    }

    [Fact]
    public void Numbers_are_read_at_a_glance()
    {
        // Digits are cut, not rounded: 12,345 is 12.345K and becomes 12.34K, and 999,999 stays
        // below 1M. Units start at 10,000, and negative numbers get none. From 1e15 on, letter
        // pairs go up by a factor of 1000: AA is 1e15 and AE is 1e27, so 1.9e29 is 190AE. After 26
        // pairs, at 1e93, comes BA.
        UseNumbersOfTheGame();
        (double Number, string Text)[] cases =
        [
            (0.5, "0.5"), (9999.5, "9999.5"), (10_000, "10K"), (12_345, "12.34K"), (999_999, "999.99K"), (1e6, "1M"), (1_234_567, "1.23M"),
            (1_999_999, "1.99M"), (2_300_000, "2.3M"), (1.9e29, "190AE"), (-50_000, "-50000"), (1e15, "1AA"), (1e18, "1AB"), (1e93, "1BA"),
            (double.PositiveInfinity, "Infinity"),
        ];
        Assert.Equal(cases.Select(one => one.Text), cases.Select(one => Translator.AbbreviateNumberShort(one.Number)));
        // The clean form rounds to whole units, so 1.99M becomes 2M. The unit is chosen before
        // rounding, which is why 999,999 gives 1000K and not 1M.
        Assert.Equal(["2M", "1M", "1000K"], new[] { 1_990_000d, 1_010_000, 999_999 }.Select(Translator.AbbreviateNumberShortClean));
        Assert.Equal("12.34<size=80%> K</size>", Translator.AbbreviateNumberShort(12_345, 80));
        Assert.Equal(("1.23M", "1.23\nM"), (Translator.AbbreviateNumber(1_234_567), Translator.AbbreviateNumber(1_234_567, splitLines: true)));
        Assert.Throws<NumberFormatterException>(() => Translator.FormatDouble(1, 3, 2));
    }

    [Fact]
    public void Germans_write_a_comma()
    {
        UseNumbersOfTheGame("DE");
        Assert.Equal(["0,5", "1,23\u2009Mio", "9,99\u2009Bio", "123,4\u2009Tsd"],
        [
            Translator.AbbreviateNumberShort(0.5), Translator.AbbreviateNumberShort(1_234_567), Translator.AbbreviateNumber(9.999e12),
            Translator.FormatDoubleWithDigits(123_456, 4, roundDown: true, abbreviate: true),
        ]);
        Assert.Equal(("1,99s", "2\u2009Mio"), (TimeConverter.PrettyTime(1.999, decimals: true), Translator.AbbreviateNumberShortClean(1_990_000)));
    }

    /// <summary>
    /// Digits on both sides of the point count: 123,456 cut to four gives 123.4K. With three digits
    /// 10,000 is filled up to 10.0K, while 2.3M with four is not filled up. 12,345 with four digits
    /// keeps all five and gets no unit.
    /// </summary>
    [Theory]
    [InlineData(10_000, 3, "10.0K")]
    [InlineData(1_234_567, 3, "1.23M")]
    [InlineData(999_999, 3, "999K")]
    [InlineData(12_345, 4, "12345")]
    [InlineData(123_456, 4, "123.4K")]
    [InlineData(2_300_000, 4, "2.3M")]
    public void Numbers_can_be_cut_to_some_digits(double number, int digits, string text)
    {
        UseNumbersOfTheGame();
        Assert.Equal(text, Translator.FormatDoubleWithDigits(number, digits, roundDown: true, abbreviate: true));
    }

    [Fact]
    public void Numbers_are_read_as_designers_write_them()
    {
        // Case matters here: K is a capital but aa and ab are small, although the formatter writes
        // AA and AB. Commas between thousands are skipped.
        Assert.Equal([5000, 12.5e6, 2e15, 1e18, 1250], new[] { "5K", "12.5M", "2aa", "1ab", "1,250" }.Select(Translator.Parse));
        foreach (string wrong in new[] { "5k", "2AA", "5KK", "" })
        {
            // The message is announced before the call that reports it. On failure the value is 0.
            _host.Expect($"Could not parse number ({wrong})");
            Assert.Equal((false, 0), (Translator.TryParse(wrong, out double value), value));
        }
    }

    private static void Load(string language) => Translator.LoadTranslation(new TextAsset("test", Document), language);

    private static void UseNumbersOfTheGame(string language = "EN")
    {
        Translator.LoadTranslation(PhraseFiles.Game.Load("text/phrases.csv"), language);
        // Single throws unless the shared database holds exactly one such asset, so a second one
        // would show up here.
        Translator.AddNumbers(AuthoredData.Game.ReadDatabase("shared").Select(record => record.Asset).OfType<SharedContentDataAsset>().Single()
            .Data.NumberMapping);
    }
}

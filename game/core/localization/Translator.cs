using System.Globalization;
using Core;
using Core.Analytics;
using Core.Loading;
using Server;
using Services;
using Services.AssetBundles;
using Services.Notifications;
using Veltrane;

namespace Localization;

/// <summary>The texts of the player's language by key, and the written form of numbers. Both come with the start of the game.</summary>
public static partial class Translator
{
    private const string CurrentLanguageKey = "current_user_language";
    private const string English = "EN";

    /// <summary>In place of a language: every text is its key.</summary>
    private const string KeysOnly = "none";

    /// <summary>The phrases have come or were replaced.</summary>
    public static event Action? Loaded
    {
        add => Current.Loaded += value;
        remove => Current.Loaded -= value;
    }

    /// <summary>False until the first document has been read.</summary>
    public static bool IsLoaded => Current.IsLoaded;

    /// <summary>The language that the player chose, or empty.</summary>
    public static string CurrentLanguage => Preferences.GetText(CurrentLanguageKey);

    /// <summary>The same; until the player has one, the device's. Known before any phrase is.</summary>
    public static string PlayerLanguage => CurrentLanguage is { Length: > 0 } chosen ? chosen : Get2LetterISOCodeFromSystemLanguage();

    /// <summary>The name of every language of the document, in that language, by its code.</summary>
    public static IReadOnlyDictionary<string, string> AvailableLanguages => Current.AvailableLanguages;

    /// <summary>Those among them that aren't ready for players.</summary>
    public static IReadOnlyList<string> UnavailableLanguages => Current.UnavailableLanguages;

    /// <summary>For dates among the game's texts.</summary>
    public static CultureInfo PlayerCulture => CultureOf(PlayerLanguage);

    /// <summary>For the few numbers that are written as the device would.</summary>
    public static CultureInfo DeviceCulture => CultureOf(Get2LetterISOCodeFromSystemLanguage());

    private static State Current => ProcessState.Of<State>();

    private static IAssetManager AssetManager => PexilLoader.Instance.DependencyContainer!.Resolve<IAssetManager>();

    private static bool IsForMakers => UserService.Instance.AccountType == AccountType.INTERNAL_VUXO_ACCOUNT || GameSettings.IsPexilDev;

    /// <summary>The text of the key, or the key itself when there is none.</summary>
    public static string Phrase(string key) => Current.Phrases.GetValueOrDefault(key, key);

    /// <summary>The text of the key, or another while the phrases have yet to come.</summary>
    public static string PhraseOr(string key, string fallback) => Current.Phrases.GetValueOrDefault(key, fallback);

    /// <summary>The text of the key with its numbered placeholders filled; the key itself when that can't be done.</summary>
    public static string PhraseVar(string key, params object?[]? parameters)
    {
        string given = string.Join(", ", parameters ?? []);
        if (!Current.Phrases.TryGetValue(key, out string? text))
        {
            Debug.LogWarning($"Translator: No value for key {key}, params: {given}");
            return key;
        }
        if (parameters is null or [])
            Debug.LogWarning($"Translator: No parameters for key {key}, value {text}; Should use Phrase() method.");
        if (!text.Contains('{'))
            Debug.LogWarning($"Translator: No curly braces for variables in value {text} for key {key}, params: {given}");
        try
        {
            return string.Format(text, parameters ?? []);
        }
        catch (FormatException)
        {
            Debug.LogWarning($"Translator: FormatException for key {key}, value {text}, params: {given}; An index in the string does not have a corresponding parameter, or the curly braces don't match up.");
            return key;
        }
    }

    /// <summary>Every key, in lower case.</summary>
    public static string[] GetPhraseKeys() => [.. Current.Phrases.Keys];

    /// <summary>Has the document delivered and reads it in the player's language.</summary>
    public static Task LoadTranslation(string translationDocumentRelativePath) =>
        LoadTranslation(AssetManager.GetRemoteAsset<TextAsset>(translationDocumentRelativePath));

    public static async Task LoadTranslation(RemoteAsset<TextAsset> translationDocumentReference)
    {
        TextAsset document = await Hold(translationDocumentReference);
        LoadTranslation(document, English);
        try
        {
            LoadTranslation(document, ChooseLanguage());
        }
        catch (Exception failure)
        {
            Debug.LogWarning($"Trouble getting language set: {failure}");
            LoadTranslation(document, English);
        }
        Current.TellLoaded();
    }

    /// <summary>Fills the phrases from a document. A mistake in it is an error that leaves what was read so far.</summary>
    public static void LoadTranslation(TextAsset textAsset, string targetLanguage)
    {
        Debug.Log($"[Translator] Loading translation for language: {targetLanguage}, document size: {textAsset.Text.Length} characters");
        State state = Current;
        state.Phrases.Clear();
        var reader = new CsvReader(textAsset.Text);
        List<string> header = reader.ReadLine() ?? [];
        int englishColumn = header.IndexOf(English), keyColumn = header.IndexOf("Key"), column = header.IndexOf(targetLanguage);
        if (englishColumn < 0) throw new DataException("Failed to find English language header");
        if (keyColumn < 0) throw new DataException("Failed to find Key header");
        if (column < 0) column = englishColumn;

        List<string> names = reader.ReadLine() ?? [];
        if (Field(names, keyColumn) != "language_name") throw new DataException("Expected language_name on line 2!");
        int[] languages = [.. Enumerable.Range(0, header.Count).Where(at => at != keyColumn && header[at] != "" && !header[at].StartsWith('#'))];
        state.AvailableLanguages = languages.ToDictionary(at => header[at], at => Field(names, at));
        state.IsLoaded = true;
        if (targetLanguage == KeysOnly && IsForMakers) return;

        List<string> availability = reader.ReadLine() ?? [];
        if (Field(availability, keyColumn) != "language_available")
            Debug.LogWarning("No languages are specified as available or unavailable! missing key language_available in localization strings");
        state.UnavailableLanguages.AddRange(languages.Where(at => Field(availability, at) is "f" or "F").Select(at => header[at])
            .Except(state.UnavailableLanguages));
        if (state.UnavailableLanguages.Contains(targetLanguage))
        {
            Debug.LogWarning($"System language {targetLanguage} is not yet fully supported. Defaulting to English.");
            column = englishColumn;
        }

        foreach (List<string> line in PhraseLines(reader))
        {
            string key = Field(line, keyColumn), text = Field(line, column);
            if (text == "") text = Field(line, englishColumn);
            if (text == "") throw new DataException("Missing translation for " + key);
            state.Phrases[key.ToLowerInvariant()] = text.Replace("\\n", "\n");
        }
    }

    /// <summary>Keeps the choice, saves the progress and loads the game anew, so that every text is in the new language.</summary>
    public static async Task SelectLanguageAsync(string isoCode)
    {
        if (!AvailableLanguages.ContainsKey(isoCode))
        {
            Debug.LogError("Attempt to select an unknown language: " + isoCode);
            return;
        }
        if (UnavailableLanguages.Contains(isoCode)) throw new NotSupportedException(isoCode + " is not yet fully supported.");
        string previous = Preferences.Has(CurrentLanguageKey) ? CurrentLanguage : App.Device.Language;
        StoreLanguage(isoCode);
        AnalyticsMediator.Report(platform => platform.OnLanguageChange(previous));
        await UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true);
        await Scenes.Load(LoadingManager.SceneName);
    }

    /// <summary>For translators: from the next load on, every text shows its key.</summary>
    public static async Task UnloadTranslation(RemoteAsset<TextAsset> translationDocumentReference) =>
        RemoveLocalization(await Hold(translationDocumentReference));

    public static void RemoveLocalization(TextAsset textAsset)
    {
        Dictionary<string, string> phrases = Current.Phrases;
        phrases.Clear();
        var reader = new CsvReader(textAsset.Text);
        int keyColumn = (reader.ReadLine() ?? []).IndexOf("Key");
        if (keyColumn < 0) throw new DataException("Failed to find Key header");
        foreach (string key in PhraseLines(reader).Select(line => Field(line, keyColumn))) phrases[key.ToLowerInvariant()] = key;
        StoreLanguage(KeysOnly);
        EventNotifications.UnsubscribeAll().DoNotAwait();
        Scenes.Load(LoadingManager.SceneName);
    }

    /// <summary>The code of the device's language; English for those that are shown in it.</summary>
    public static string Get2LetterISOCodeFromSystemLanguage() => LanguageCodes.Of(App.Device.Language);

    private static CultureInfo CultureOf(string language)
    {
        try
        {
            return CultureInfo.GetCultureInfo(language);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.InvariantCulture;
        }
    }

    /// <summary>Loads a document in place of the one before.</summary>
    private static Task<TextAsset> Hold(RemoteAsset<TextAsset> document)
    {
        Current.Document?.Release();
        Current.Document = document;
        return document.LoadAssetAsync();
    }

    private static string ChooseLanguage()
    {
        if (Preferences.Has(CurrentLanguageKey)) return CurrentLanguage;
        string code = Get2LetterISOCodeFromSystemLanguage();
        if (!AvailableLanguages.ContainsKey(code) || UnavailableLanguages.Contains(code)) code = English;
        StoreLanguage(code);
        return code;
    }

    private static void StoreLanguage(string code)
    {
        Preferences.SetText(CurrentLanguageKey, code);
        Preferences.Save();
        StandIns.FollowLanguage();
    }

    private static string Field(List<string> line, int column) => column < line.Count ? line[column] : "";

    /// <summary>All further lines but headings and empty ones.</summary>
    private static IEnumerable<List<string>> PhraseLines(CsvReader reader)
    {
        while (reader.ReadLine() is { } line)
        {
            if (line[0] != "" && !line[0].StartsWith('$')) yield return line;
        }
    }

    private sealed class State
    {
        public readonly Dictionary<string, string> Phrases = new(StringComparer.OrdinalIgnoreCase);
        public readonly Dictionary<double, string> NumbersLong = [];
        public readonly Dictionary<double, string> NumbersShort = [];
        public readonly List<string> UnavailableLanguages = [];
        public IReadOnlyDictionary<string, string> AvailableLanguages = new Dictionary<string, string>();
        public RemoteAsset<TextAsset>? Document;

        public bool IsLoaded;

        public event Action? Loaded;

        public void TellLoaded() => Loaded?.Invoke();
    }
}

namespace Localization;

/// <summary>The texts of the player's language by key.</summary>
public static class Translator
{
    private const string CurrentLanguageKey = "current_user_language";

    private static Dictionary<string, string> Phrases => ProcessState.Of<State>().Phrases;

    /// <summary>The language that the player chose, or empty.</summary>
    public static string CurrentLanguage => Preferences.GetText(CurrentLanguageKey);

    /// <summary>The text of the key, or the key itself when there is none.</summary>
    public static string Phrase(string key) => Phrases.GetValueOrDefault(key.ToLowerInvariant(), key);

    /// <summary>The text of the key with its numbered placeholders filled.</summary>
    public static string PhraseVar(string key, params object?[] parameters)
    {
        if (!Phrases.TryGetValue(key.ToLowerInvariant(), out string? text))
        {
            Debug.LogWarning($"Translator: No value for key {key}, params: {string.Join(", ", parameters)}");
            return key;
        }
        try
        {
            return string.Format(text, parameters);
        }
        catch (FormatException)
        {
            Debug.LogWarning($"Translator: FormatException for key {key}, value {text}, params: {string.Join(", ", parameters)}; An index in the string does not have a corresponding parameter, or the curly braces don't match up.");
            return key;
        }
    }

    /// <summary>The number as it is read at a glance.</summary>
    public static string AbbreviateNumberShort(double number) => number.ToString("#,0");

    private sealed class State
    {
        public readonly Dictionary<string, string> Phrases = [];
    }
}

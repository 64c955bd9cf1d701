using System.Text;
using System.Text.RegularExpressions;
using Localization;

namespace Tests.Ui;

/// <summary>The language "XX", in which every phrase takes half as much room again as in English, and short words even more.</summary>
internal static partial class LongWords
{
    private static Dictionary<string, string> German => field ??= ReadGerman();

    public static TextAsset AddTo(TextAsset phrases)
    {
        var text = new StringBuilder("Key,EN,XX\nlanguage_name,English,Longish\nlanguage_available,t,t\n");
        var reader = new CsvReader(phrases.Text);
        while (reader.ReadLine() is { } line)
        {
            if (line is [var key, var english, ..] && key is not ("Key" or "language_name" or "language_available") && !key.StartsWith('$'))
                text.Append($"{key},{Quote(english)},{Quote(Lengthen(english))}\n");
        }
        return phrases with { Text = text.ToString() };
    }

    /// <summary>What is made from now on is written in this language.</summary>
    public static void Speak() => Translator.LoadTranslation(AddTo(PhraseFiles.Game.Load("text/phrases.csv")), "XX");

    /// <summary>What doesn't fit into its label, of all that is on the screen.</summary>
    public static IEnumerable<string> Overflowing() =>
        Fit.Overflowing(SceneObject.FindAll<Label>().Where(label => label.Overflow == TextOverflow.Overflow));

    /// <summary>An English phrase in German. What was put together from parts is made longer instead.</summary>
    public static string Translate(string shown) =>
        German.GetValueOrDefault(shown) ?? (Translator.CurrentLanguage == "DE" ? shown : Lengthen(shown));

    private static Dictionary<string, string> ReadGerman()
    {
        Dictionary<string, string> german = [];
        var reader = new CsvReader(PhraseFiles.Game.Load("text/phrases.csv").Text);
        while (reader.ReadLine() is { } line)
        {
            if (line is [_, var english, { Length: > 0 } translated, ..]) german[english.Replace("\\n", "\n")] = translated.Replace("\\n", "\n");
        }
        return german;
    }

    private static string Quote(string text) => $"\"{text.Replace("\"", "\"\"")}\"";

    // The last letter of each word is spoken longer.
    private static string Lengthen(string text) => WordEnd().Replace(text, match => match.Value + new string(match.Value[0], 2));

    [GeneratedRegex(@"(?<=[A-Za-z]{2})[a-z](?![A-Za-z}]|[^<]*>)")]
    private static partial Regex WordEnd();
}

/*
 * Compares the phrase table with the keys that templates and source code ask for, and its English
 * column with its German one. AuthoredKeys and KeysInCode gather keys with the place of their use,
 * and Pattern turns each into a regular expression, so that a key put together at run time can
 * still be looked for. The other two tests read the table row by row and skip keys that start with
 * a dollar sign.
 */
using System.Text.RegularExpressions;
using Localization;
using Veltrane;

namespace Tests.Ui;

public partial class PhraseTests
{
    [Fact]
    public void Every_phrase_that_is_asked_for_has_a_text()
    {
        using var host = new GameHost();
        Translator.LoadTranslation(PhraseFiles.Game.Load("text/phrases.csv"), "EN");
        string keys = string.Join('\n', Translator.GetPhraseKeys());
        // The known keys stand one to a line, so with Multiline the pattern has to fit a whole key
        // and not just a piece of one.
        string[] missing = [.. AuthoredKeys().Concat(KeysInCode()).Distinct()
            .Where(use => !Regex.IsMatch(keys, $"^{Pattern(use.Key)}$", RegexOptions.Multiline | RegexOptions.IgnoreCase))
            .Select(use => $"{use.File}: {use.Key}")];
        Assert.True(missing.Length == 0, "No table in content/text has\n" + string.Join('\n', missing));
    }

    [Fact]
    public void No_key_stands_twice()
    {
        using var host = new GameHost();
        var reader = new CsvReader(PhraseFiles.Game.Load("text/phrases.csv").Text);
        // Ignores case as the search for missing keys does: Play and play count as one key.
        HashSet<string> known = new(StringComparer.OrdinalIgnoreCase);
        List<string> twice = [];
        while (reader.ReadLine() is [var key, ..])
        {
            if (key != "" && !key.StartsWith('$') && !known.Add(key)) twice.Add(key);
        }
        Assert.Equal([], twice);
    }

    [Fact]
    public void Every_phrase_and_page_is_in_German_too_with_the_same_places_to_fill()
    {
        using var host = new GameHost();
        var reader = new CsvReader(PhraseFiles.Game.Load("text/phrases.csv").Text);
        List<string> wrong = [];
        while (reader.ReadLine() is { } line)
        {
            if (line is not [[not '$', ..] key, ..]) continue;
            // Exactly three fields are accepted, so a comma outside quotes, which makes a fourth,
            // is reported as well. Holes are compared as sets: "{0} of {1}" agrees with "{1} von
            // {0}".
            if (line is not [_, var english, { Length: > 0 } german] || !Holes(english).SetEquals(Holes(german))) wrong.Add(key);
        }
        string[] pages = Directory.GetFiles(Path.Combine(Sources.Root, "content/server/pages"), "*.md", SearchOption.AllDirectories);
        // For help.md the list must also hold help.de.md.
        wrong.AddRange(pages.Where(page => !page.EndsWith(".de.md") && !pages.Contains(Path.ChangeExtension(page, ".de.md"))));
        Assert.True(wrong.Count == 0, "The German is missing, or has other places to fill, or a comma lacks its quotes:\n" + string.Join('\n', wrong));

        static HashSet<string> Holes(string text) => [.. Hole().Matches(text).Select(hole => hole.Value)];
    }

    /// <summary>What a key made of parts can be: the parts that only the running game knows match anything.</summary>
    private static string Pattern(string key) => string.Join(@"\w*", Hole().Split(key).Select(Regex.Escape));

    private static List<(string File, string Key)> AuthoredKeys()
    {
        List<(string, string)> keys = [];
        TemplateLibrary.Current.Check((member, setting) =>
        {
            if (member.IsDefined(typeof(PhraseAttribute))) keys.Add(($"{setting.Scope.File}({setting.Line})", setting.Text!));
        });
        return keys;
    }

    /// <summary>
    /// A call with a plus has its texts wrapped in empty braces: "shop_" + id gives {}shop_{},
    /// which Pattern splits at the braces and joins to \w*shop_\w*, so that shop_hat is found.
    /// </summary>
    private static IEnumerable<(string File, string Key)> KeysInCode() =>
        from file in Sources.OfGame
        from Match call in PhraseCall().Matches(File.ReadAllText(file))
        from Match text in Text().Matches(call.Groups[1].Value)
        let isPart = call.Groups[1].Value.Contains('+')
        select (Path.GetRelativePath(Sources.Root, file), isPart ? $"{{}}{text.Groups[1].Value}{{}}" : text.Groups[1].Value);

    // The first argument: a text, or a choice of some.
    [GeneratedRegex("""Translator\.Phrase\w*\(((?:[^(),"]|"[^"]*"|\([^()]*\))*)""")]
    private static partial Regex PhraseCall();

    [GeneratedRegex("\"([^\"]+)\"")]
    private static partial Regex Text();

    [GeneratedRegex(@"\{[^}]*\}")]
    private static partial Regex Hole();
}

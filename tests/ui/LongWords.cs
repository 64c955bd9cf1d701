using System.Text;
using System.Text.RegularExpressions;
using Localization;

namespace Tests.Ui;

/// <summary>The language "XX", in which every phrase takes half as much room again as in English, and short words even more.</summary>
internal static partial class LongWords
{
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
        from label in SceneObject.FindAll<Label>()
        where label is { Text: not "", Overflow: TextOverflow.Overflow } && !Fits(label)
        select $"{PathOf(label.Node)}: {label.Text}";

    private static string Quote(string text) => $"\"{text.Replace("\"", "\"\"")}\"";

    // The last letter of each word is spoken longer.
    private static string Lengthen(string text) => WordEnd().Replace(text, match => match.Value + new string(match.Value[0], 2));

    private static bool Fits(Label label)
    {
        float scale = label.ShownFontSize / label.FontSize;
        Rect room = label.Rect.Rect;
        var size = label.GetPreferredSize(label.Text, label.Wrap ? room.Width / scale : float.PositiveInfinity) * scale;
        // What lines leave free above and below their letters may reach out.
        return size.X <= room.Width + 2 && size.Y <= room.Height + label.ShownFontSize / 2;
    }

    private static string PathOf(Node node) => node.Parent is { } parent ? $"{PathOf(parent)}/{node.Object.Name}" : node.Object.Name;

    [GeneratedRegex(@"(?<=[A-Za-z]{2})[a-z](?![A-Za-z}])")]
    private static partial Regex WordEnd();
}

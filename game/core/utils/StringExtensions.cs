using System.Diagnostics.CodeAnalysis;

namespace Extensions;

public static class StringExtensions
{
    public static string Quote(this string text) => $"\"{text}\"";

    [return: NotNullIfNotNull(nameof(text))]
    public static string? Truncate(this string? text, int maxLength) =>
        text is null || text.Length <= maxLength ? text : text[..maxLength];

    /// <summary>A text that is too long ends in the indicator, which counts into the length.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? TruncateWithIndicator(this string? text, int maxLength, char indicator) =>
        text is null || text.Length <= maxLength ? text : text[..(maxLength - 1)] + indicator;

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);

    public static string Unquote(this string text) =>
        text.Length >= 2 && text[0] == '"' && text[^1] == '"' ? text[1..^1] : text;

    /// <summary>Takes every occurrence of the given texts out.</summary>
    public static string Simplify(this string text, IEnumerable<string> unwanted) =>
        unwanted.Aggregate(text, (rest, word) => rest.Replace(word, ""));

    /// <summary>The text up to and including the first delimiter.</summary>
    public static string GetPrefix(this string text, char delimiter) => text[..(text.IndexOf(delimiter) + 1)];

    /// <summary>Makes lines of the pieces that follow each vertical bar.</summary>
    public static string FixIndent(this string text) =>
        string.Join(Environment.NewLine, text.Split('|').Skip(1).Select(line => line.TrimEnd()));
}

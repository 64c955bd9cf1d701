using System.Globalization;

namespace Lantern;

/// <summary>
/// Which parts of a text read from right to left. Covers what names and short texts need: words and numbers of both
/// kinds in one line, no explicit marks.
/// </summary>
internal static class ReadingOrder
{
    /// <summary>For each character 0 or 2 for left to right, 1 for right to left. Numbers inside the latter are 2.</summary>
    public static byte[] Levels(string text)
    {
        var levels = new byte[text.Length];
        if (text.AsSpan().IndexOfAnyInRange('\u0590', '\uFEFE') < 0 || !text.Any(IsRightToLeft))
            return levels;
        // The first letter decides for the whole text.
        byte around = IsRightToLeft(text.FirstOrDefault(char.IsLetter)) ? (byte)1 : (byte)0;
        byte before = around;
        for (int at = 0; at < text.Length;)
        {
            char c = text[at];
            if (IsRightToLeft(c))
                levels[at++] = before = 1;
            else if (char.IsDigit(c))
                levels[at++] = (byte)(before == 1 ? 2 : around == 1 ? 2 : 0);
            else if (char.IsLetter(c))
                levels[at++] = before = (byte)(around == 1 ? 2 : 0);
            else
                at = TakeNeutral(text, at, before, around, levels);
        }
        return levels;
    }

    /// <summary>Turns a line from reading order into the order from left to right.</summary>
    public static void Arrange<T>(Span<T> line, Func<T, int> levelOf)
    {
        int highest = 0;
        foreach (T item in line)
            highest = Math.Max(highest, levelOf(item));
        for (int level = highest; level > 0; level--)
        {
            for (int i = 0; i < line.Length; i++)
            {
                int start = i;
                while (i < line.Length && levelOf(line[i]) >= level)
                    i++;
                if (i - start > 1)
                    line[start..i].Reverse();
            }
        }
    }

    /// <summary>Blanks and signs read like what is on both sides of them.</summary>
    private static int TakeNeutral(string text, int start, byte before, byte around, byte[] levels)
    {
        int end = start;
        while (end < text.Length && !char.IsLetterOrDigit(text[end]) && !IsRightToLeft(text[end]))
            end++;
        byte after = end == text.Length ? around
            : IsRightToLeft(text[end]) ? (byte)1
            : char.IsDigit(text[end]) ? before
            : (byte)(around == 1 ? 2 : 0);
        levels.AsSpan(start, end - start).Fill(before == after ? before : around);
        return end;
    }

    private static bool IsRightToLeft(char c) =>
        c is (>= '\u0590' and <= '\u08FF') or (>= '\uFB1D' and <= '\uFDFF') or (>= '\uFE70' and <= '\uFEFE')
        && CharUnicodeInfo.GetUnicodeCategory(c) != UnicodeCategory.DecimalDigitNumber;
}

using System.Text;
using SkiaSharp;

namespace Lantern;

/// <summary>Finds letters that the game's own fonts lack among the system's fonts.</summary>
internal static class FallbackFonts
{
    /// <summary>So many font files are looked into at most: a letter that no common font has isn't worth more.</summary>
    private const int MostFiles = 400;

    private static readonly Lock Searching = new();
    private static readonly List<FontFace> Found = [];
    private static readonly HashSet<int> Missing = [];
    private static Queue<string>? _files;

    /// <summary>A face that has the letter, or null.</summary>
    public static FontFace? For(Rune letter)
    {
        lock (Searching)
        {
            if (Found.Find(face => face.Has(letter.Value)) is { } known)
                return known;
            if (Missing.Contains(letter.Value))
                return null;
            FontFace? face = FontFace.Of(SKFontManager.Default.MatchCharacter(letter.Value)) ?? SearchFiles(letter);
            if (face?.Has(letter.Value) == true)
                Found.Add(face);
            else
                Missing.Add(letter.Value);
            return face;
        }
    }

    /// <summary>The drawing library knows no system fonts on Linux, so the files are looked through there, one after another.</summary>
    private static FontFace? SearchFiles(Rune letter)
    {
        if (!OperatingSystem.IsLinux())
            return null;
        _files ??= new Queue<string>(FindFiles());
        while (_files.TryDequeue(out string? file))
        {
            if (FontFace.TryLoad(file) is not { } face)
                continue;
            if (face.Has(letter.Value))
                return face;
            Found.Add(face);
        }
        return null;
    }

    private static IEnumerable<string> FindFiles()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders = ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".local/share/fonts"), Path.Combine(home, ".fonts")];
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        return folders.Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", options))
            .Where(file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc")
            .OrderBy(Strangeness)
            .Take(MostFiles);
    }

    /// <summary>Upright sans-serif letters fit the game's own best.</summary>
    private static int Strangeness(string file)
    {
        string name = Path.GetFileName(file);
        int points = name.Contains("Sans", StringComparison.OrdinalIgnoreCase) ? 0 : 1;
        foreach (string odd in (ReadOnlySpan<string>)["Serif", "Mono", "Italic", "Oblique", "Light", "Thin", "Condensed"])
            points += name.Contains(odd, StringComparison.OrdinalIgnoreCase) ? 2 : 0;
        return points + (name.Contains("Bold", StringComparison.OrdinalIgnoreCase) ? 1 : 0);
    }
}

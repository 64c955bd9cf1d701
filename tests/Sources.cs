using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>The game's source files, for tests that check what code asks for by name.</summary>
internal static class Sources
{
    public static string Root { get; } = Path.GetFullPath(Path.Combine(ThisFile(), "../.."));

    public static IEnumerable<string> OfGame => Directory.EnumerateFiles(Path.Combine(Root, "game"), "*.cs", SearchOption.AllDirectories);

    private static string ThisFile([CallerFilePath] string file = "") => file;
}

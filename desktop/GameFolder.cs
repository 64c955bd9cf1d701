using System.Reflection;
using Lantern;

namespace Desktop;

/// <summary>What the program came with. A copy of it can have been interrupted, or made without the subfolders.</summary>
public static class GameFolder
{
    private static readonly string[] Subfolders = ["content", "fonts"];

    /// <summary>Looks for what would otherwise be missed only later, or never.</summary>
    /// <exception cref="Exception">One that <see cref="IsToBlame"/> knows.</exception>
    public static void Check()
    {
        foreach (string folder in Subfolders)
        {
            if (!Directory.Exists(Path.Combine(AppContext.BaseDirectory, folder)))
                throw new FileNotFoundException($"There is no folder \"{folder}\".");
        }
        _ = ContentPack.Default;
        // Without it there would be no texts, and only the log would say why.
        new HarfBuzzSharp.Buffer().Dispose();
    }

    /// <summary>Whether the program failed because a file of its own is missing or cut off.</summary>
    public static bool IsToBlame(Exception? failure) => failure switch
    {
        null => false,
        // Of a library only the name is told. Any other place is the player's.
        FileNotFoundException { FileName: var file } when Path.IsPathRooted(file) => file.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal),
        FileNotFoundException or DllNotFoundException or ReflectionTypeLoadException or BadImageFormatException or InvalidDataException => true,
        _ => IsToBlame(failure.InnerException),
    };
}

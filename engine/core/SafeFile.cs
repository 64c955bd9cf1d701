using System.Text;

namespace Lantern;

/// <summary>
/// Files that survive a program killed at any moment: the new contents are written beside the old ones and then take their place.
/// </summary>
public static class SafeFile
{
    private const string NewEnding = ".new", PreviousEnding = ".previous", DamagedEnding = ".damaged";

    /// <summary>Without it, a damaged letter would be read as another one, and a name as one that nobody knows.</summary>
    private static readonly UTF8Encoding Strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public static void Write(string path, string text)
    {
        using (var file = new FileStream(path + NewEnding, FileMode.Create, FileAccess.Write))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        if (File.Exists(path))
            File.Replace(path + NewEnding, path, path + PreviousEnding);
        else
            File.Move(path + NewEnding, path);
    }

    /// <summary>
    /// Reads the file, or the contents before the last ones when it can't be parsed; a damaged file is set aside. Null when there is nothing to read.
    /// </summary>
    public static T? Read<T>(string path, Func<string, T> parse) where T : class
    {
        foreach (string candidate in new[] { path, path + PreviousEnding })
        {
            if (!File.Exists(candidate))
                continue;
            try
            {
                return parse(File.ReadAllText(candidate, Strict));
            }
            catch (Exception e) when (e is not (IOException or UnauthorizedAccessException))
            {
                File.Move(candidate, NameAside(path));
                Log.Warning($"{candidate} is damaged and was set aside: {e.Message}");
            }
        }
        return null;
    }

    private static string NameAside(string path)
    {
        string aside = path + DamagedEnding;
        for (int number = 2; File.Exists(aside); number++)
            aside = path + DamagedEnding + number;
        return aside;
    }
}

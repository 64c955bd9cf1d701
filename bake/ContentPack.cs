using System.Collections.Concurrent;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Bake;

/// <summary>
/// Writes all authored content into one zip file, drawings and sounds in the form that the game reads.
/// One is baked again only when its text, or a style it uses, has changed.
/// </summary>
public static class ContentPack
{
    // Part of each cached file's key: raise it when the baked form changes.
    private const string Form = "1";

    public static void Write(string contentFolder, string output, string cacheFolder)
    {
        Directory.CreateDirectory(cacheFolder);
        string[] files = [.. Directory.EnumerateFiles(contentFolder, "*", SearchOption.AllDirectories)
            .Where(file => Path.GetFileName(file) is not ("README.md" or "Content.targets" or ['.', ..]))
            .Order(StringComparer.Ordinal)];
        Dictionary<string, string> baked = Bake(files.Where(IsBaked), new StyleValues(contentFolder), cacheFolder);

        string unfinished = output + ".new";
        // Left behind by a build that was interrupted.
        File.Delete(unfinished);
        using (ZipArchive pack = ZipFile.Open(unfinished, ZipArchiveMode.Create))
        {
            foreach (string file in files)
                if (!IsBaked(file))
                    Add(pack, Path.GetRelativePath(contentFolder, file).Replace('\\', '/'), file);
            foreach ((string name, string cached) in baked.OrderBy(entry => entry.Key, StringComparer.Ordinal))
                Add(pack, name, cached);
        }
        File.Move(unfinished, output, overwrite: true);

        foreach (string stale in Directory.EnumerateFiles(cacheFolder).Except(baked.Values))
            File.Delete(stale);
    }

    private static bool IsBaked(string file) => IsDrawing(file) || IsSound(file);

    private static bool IsDrawing(string file) => file.EndsWith(".svg", StringComparison.Ordinal);

    private static bool IsSound(string file) => Path.GetFileName(Path.GetDirectoryName(file)) == "sound" && file.EndsWith(".xml", StringComparison.Ordinal);

    private static void Add(ZipArchive pack, string name, string file)
    {
        // A fixed time, so that the same content gives the same bytes.
        ZipArchiveEntry entry = pack.CreateEntry(name, CompressionLevel.Fastest);
        entry.LastWriteTime = new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
        using Stream target = entry.Open();
        using FileStream source = File.OpenRead(file);
        source.CopyTo(target);
    }

    /// <summary>The baked files, by their names in the pack.</summary>
    private static Dictionary<string, string> Bake(IEnumerable<string> files, StyleValues styles, string cacheFolder)
    {
        var baked = new ConcurrentDictionary<string, string>();
        var problems = new ConcurrentQueue<string>();
        Parallel.ForEach(files, file =>
        {
            try
            {
                foreach ((string name, string text) in IsSound(file) ? [($"sound/{Path.GetFileNameWithoutExtension(file)}.wav", File.ReadAllText(file))] : styles.Fill(file))
                {
                    string cached = Path.Combine(cacheFolder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Form + text))));
                    if (!baked.TryAdd(name, cached))
                        throw BakeException.At(file, 1, $"there are two of \"{name}\": art and sounds are found by file name alone");
                    if (!File.Exists(cached))
                        Store(cached, IsSound(file) ? new SoundRecipe(file, text).Bake() : new Drawing(file, text).Bake());
                }
            }
            catch (BakeException problem)
            {
                foreach (string line in problem.Lines)
                    problems.Enqueue(line);
            }
        });
        return problems.IsEmpty ? new(baked) : throw new BakeException([.. problems.Order(StringComparer.Ordinal)]);
    }

    private static void Store(string file, byte[] data)
    {
        // Two equal drawings may be baked at once.
        string unfinished = $"{file}.{Guid.NewGuid():N}";
        File.WriteAllBytes(unfinished, data);
        File.Move(unfinished, file, overwrite: true);
    }
}

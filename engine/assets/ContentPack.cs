using System.IO.Compression;
using System.Text;

namespace Lantern;

/// <summary>The authored files, read-only: those that the build packed beside the program, or a few given as text by a test.</summary>
public sealed class ContentPack : IDisposable
{
    private readonly Dictionary<string, Func<byte[]>> _files;
    private readonly Lock _lock = new();
    private readonly ZipArchive? _zip;

    private static readonly Lazy<ContentPack> Built = new(() => new ContentPack(Path.Combine(AppContext.BaseDirectory, "content.pack")));

    /// <summary>What the build packed.</summary>
    public static ContentPack Default => Built.Value;

    public ContentPack(string zipFile)
    {
        _zip = ZipFile.OpenRead(zipFile);
        _files = _zip.Entries.ToDictionary(entry => entry.FullName, entry => (Func<byte[]>)(() => Unpack(entry)), StringComparer.Ordinal);
    }

    /// <param name="texts">The texts by path, such as "templates/Row.xml".</param>
    public ContentPack(IReadOnlyDictionary<string, string> texts) =>
        _files = texts.ToDictionary(file => file.Key, file => (Func<byte[]>)(() => Encoding.UTF8.GetBytes(file.Value)), StringComparer.Ordinal);

    public void Dispose() => _zip?.Dispose();

    public bool Has(string path) => _files.ContainsKey(path);

    /// <summary>The paths of all files in a folder and below, in order. "data/" lists every data record.</summary>
    public IEnumerable<string> List(string folder) =>
        _files.Keys.Where(path => path.StartsWith(folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    public byte[] Read(string path) =>
        _files.TryGetValue(path, out Func<byte[]>? read) ? read() : throw new FileNotFoundException($"The content has no file \"{path}\".", path);

    public string ReadText(string path)
    {
        using var reader = new StreamReader(new MemoryStream(Read(path)), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    private byte[] Unpack(ZipArchiveEntry entry)
    {
        byte[] data = new byte[entry.Length];
        // The pack's entries share one file position.
        lock (_lock)
        {
            using Stream stream = entry.Open();
            stream.ReadExactly(data);
        }
        return data;
    }
}

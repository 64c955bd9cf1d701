using Veltrane;

namespace Localization;

/// <summary>
/// The translation document as its authors write it: the table that is asked for by its path, followed by the phrases of all
/// other tables in its folder, which repeat its first line.
/// </summary>
public sealed class PhraseFiles(ContentPack content)
{
    public static PhraseFiles Game => new(ContentPack.Default);

    public bool Exists(string path) => path.EndsWith(".csv", StringComparison.Ordinal) && content.Has(path);

    public TextAsset Load(string path)
    {
        string text = Read(path), header = HeaderOf(text);
        foreach (string other in content.List(path[..(path.LastIndexOf('/') + 1)]).Where(other => other != path))
        {
            string more = Read(other);
            if (HeaderOf(more) != header) throw new DataException($"{other} must begin like {path}: {header}");
            text += "\n" + more[header.Length..];
        }
        return new TextAsset(path, text);
    }

    private static string HeaderOf(string text) => text.Split('\n', 2)[0].TrimEnd('\r');

    private string Read(string path) => content.ReadText(path).TrimEnd();
}

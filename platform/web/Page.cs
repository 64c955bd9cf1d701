using System.Text.RegularExpressions;

namespace Platform.Web;

/// <summary>
/// A page as it is authored: "# Title", then text. A line "![](drawing)" is its picture, each line "[Words](address)" a button.
/// </summary>
public sealed partial record Page(string Title, string Text, string? Picture, IReadOnlyList<PageLink> Links)
{
    public static Page Read(IEnumerable<string> lines)
    {
        string title = "";
        string? picture = null;
        List<string> text = [];
        List<PageLink> links = [];
        foreach (string line in lines)
        {
            Match link = Link().Match(line);
            if (title == "" && line.StartsWith("# ")) title = line[2..];
            else if (!link.Success) text.Add(line);
            else if (line[0] == '!') picture = link.Groups[2].Value;
            else links.Add(new PageLink(link.Groups[1].Value, link.Groups[2].Value));
        }
        return new Page(title, string.Join('\n', text).Trim(), picture, links);
    }

    [GeneratedRegex(@"^!?\[(.*)\]\((\S+)\)$")]
    private static partial Regex Link();
}

public readonly record struct PageLink(string Words, string Address);

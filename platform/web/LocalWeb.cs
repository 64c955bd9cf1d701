using System.Collections.Specialized;
using System.Text.RegularExpressions;
using System.Web;
using Platform.GameServer;
using Platform.Sheets;

namespace Platform.Web;

/// <summary>
/// The browser and the mail program for addresses on our own made-up host, which no real one would find. The address /a/b
/// is content/server/pages/a/b.md, in another language b.de.md.
/// </summary>
/// <param name="surroundings">Where the pages are, and where they are shown.</param>
/// <param name="host">Our own host. Those below it count too.</param>
/// <param name="server">Hears of every visit, for some pages do something.</param>
/// <param name="language">The code of the player's language.</param>
public sealed partial class LocalWeb(Surroundings surroundings, string host, LocalGameServer server, Func<string> language)
{
    private const string GamePath = "/visit";

    public bool Owns(Uri address) => $".{address.Host}".EndsWith($".{host}", StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether a phone would hand the address to the game itself, in place of the browser.</summary>
    public bool OpensGame(Uri address) => Owns(address) && address.AbsolutePath == GamePath && address.Query != "";

    /// <summary>Shows the page and those to which the player goes on. Gives the address for which the player left them, if any.</summary>
    public async Task<Uri?> Browse(Uri address)
    {
        while (Owns(address) && !OpensGame(address))
        {
            Page page = address.Scheme == Uri.UriSchemeMailto ? Mail(address) : Visit(address);
            var sheet = new Sheet(page.Title, page.Text)
            {
                Source = address.Scheme == Uri.UriSchemeMailto ? $"{address.UserInfo}@{address.Host}" : address.Host + address.AbsolutePath.TrimEnd('/'),
                Picture = page.Picture,
                Choices = [.. page.Links.Select(link => new SheetText(link.Words))],
            };
            if ((await surroundings.Sheet.Ask(sheet)).Choice is not { } choice) return null;
            address = Follow(page.Links[choice], address);
        }
        return address;
    }

    /// <summary>A link hands on what its page was told: {uid} in its address stands for that parameter.</summary>
    private static Uri Follow(PageLink link, Uri from)
    {
        NameValueCollection query = HttpUtility.ParseQueryString(from.Query);
        return new Uri(from, Parameter().Replace(link.Address, name => Uri.EscapeDataString(query[name.Groups[1].Value] ?? "")));
    }

    private Page Visit(Uri address)
    {
        if (surroundings.IsOffline) return Find("offline")!;
        return Find(server.Visit(address) ?? (address.AbsolutePath.Trim('/') is { Length: > 0 } path ? path : "home")) ?? Find("missing")!;
    }

    private Page Mail(Uri address)
    {
        NameValueCollection query = HttpUtility.ParseQueryString(address.Query);
        Page page = Find("mail")!;
        return page with { Text = $"{page.Text}\n\n{query["subject"]}\n{query["body"]}".Trim() };
    }

    private Page? Find(string name)
    {
        if (!PageName().IsMatch(name)) return null;
        string file = Path.Combine(surroundings.ContentFolder, "pages", name);
        string[] candidates = [$"{file}.{language().ToLowerInvariant()}.md", $"{file}.md"];
        return Array.Find(candidates, File.Exists) is { } found ? Page.Read(File.ReadLines(found)) : null;
    }

    // No address leads out of the pages' folder.
    [GeneratedRegex(@"^[\w-]+(/[\w-]+)*\z")]
    private static partial Regex PageName();

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Parameter();
}

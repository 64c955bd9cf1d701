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
public sealed partial class LocalWeb(Surroundings surroundings, string host, LocalGameServer server)
{
    private const string GamePath = "/visit";

    public bool Owns(Uri address) => $".{address.Host}".EndsWith($".{host}", StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether a phone would hand the address to the game itself, in place of the browser.</summary>
    public bool OpensGame(Uri address) => Owns(address) && address.AbsolutePath == GamePath && address.Query != "";

    /// <summary>Shows the page and those to which the player goes on. Gives the address for which the player left them, if any.</summary>
    public async Task<Uri?> Browse(Uri address)
    {
        if (address.Scheme == Uri.UriSchemeMailto)
        {
            await Write(address);
            return null;
        }
        while (Owns(address) && !OpensGame(address))
        {
            Page page = Visit(address);
            if ((await surroundings.Sheet.Ask(SheetOf(page, address.Host + address.AbsolutePath.TrimEnd('/')))).Choice is not { } choice) return null;
            address = Follow(page.Links[choice], address);
        }
        return address;
    }

    /// <summary>Whether the page has anything left on which this player could go on.</summary>
    public bool LeadsOn(Uri address) => Visit(address).Links.Count > 0;

    private static Sheet SheetOf(Page page, string source) => new(page.Title, page.Text)
    {
        Source = source,
        Picture = page.Picture,
        Choices = [.. page.Links.Select(link => new SheetText(link.Words))],
    };

    /// <summary>A link hands on what its page was told: {uid} in its address stands for that parameter.</summary>
    private static Uri Follow(PageLink link, Uri from)
    {
        NameValueCollection query = HttpUtility.ParseQueryString(from.Query);
        return new Uri(from, Parameter().Replace(link.Address, name => Uri.EscapeDataString(query[name.Groups[1].Value] ?? "")));
    }

    private Page Visit(Uri address)
    {
        if (surroundings.IsOffline) return Find("offline")!;
        Page page = Find(server.Visit(address) ?? (address.AbsolutePath.Trim('/') is { Length: > 0 } path ? path : "home")) ?? Find("missing")!;
        return page with { Links = [.. page.Links.Where(link => !server.IsDone(Follow(link, address)))] };
    }

    /// <summary>Asks for the player's words, and shows them above those that the letter came with.</summary>
    private async Task Write(Uri letter)
    {
        NameValueCollection given = HttpUtility.ParseQueryString(letter.Query);
        string recipient = $"{letter.UserInfo}@{letter.Host}";
        SheetAnswer answer = await surroundings.Sheet.Ask(SheetOf(Find("mail")!, recipient) with { InputHint = given["subject"] ?? "" });
        if (answer.Choice is null) return;
        Page written = Find("mail/written")!;
        string text = string.Join("\n\n", new[] { written.Text, answer.Typed.Trim(), given["body"]?.Trim() }.Where(part => !string.IsNullOrEmpty(part)));
        await surroundings.Sheet.Ask(SheetOf(written with { Text = text }, recipient));
    }

    private Page? Find(string name)
    {
        if (!PageName().IsMatch(name)) return null;
        string file = Path.Combine(surroundings.ContentFolder, "pages", name);
        string[] candidates = [$"{file}.{surroundings.Language().ToLowerInvariant()}.md", $"{file}.md"];
        return Array.Find(candidates, File.Exists) is { } found
            ? Page.Read(File.ReadLines(found).Select(line => line.Replace("{folder}", surroundings.DataFolder)))
            : null;
    }

    // No address leads out of the pages' folder.
    [GeneratedRegex(@"^[\w-]+(/[\w-]+)*\z")]
    private static partial Regex PageName();

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Parameter();
}

/*
 * Opens sheets, pages and addresses in a running game and checks what the player sees and what the
 * caller gets back. Ask returns a task that ends when its sheet is answered, waited out or
 * withdrawn, and sheets asked for meanwhile wait their turn. Addresses and letters appear on the
 * same kind of sheet, so those tests step the host and then read game.Sheet. Other tests go
 * through the content itself, so that a page or link added there is checked without a change here.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Core.Auth;
using Platform;
using Platform.Sheets;
using Platform.Web;
using Server;
using Services;
using Services.Images;
using Vuxo.Utils;
using Veltrane;

namespace Tests.Services;

/// <summary>What all stand-ins share: the sheet, our own pages, the calendar and the offline switch.</summary>
public class StandInTests
{
    private const string OwnHost = "https://brindlewick.example";

    /// <summary>
    /// Reads the source tree and includes the German translations, which end in ".de.md".
    /// </summary>
    private static string[] PageFiles => Directory.GetFiles(Path.Combine(Sources.Root, "content/server/pages"), "*.md", SearchOption.AllDirectories);

    private static Task<SheetAnswer> Ask(Sheet sheet, CancellationToken withdrawal = default) => StandIns.Surroundings.Sheet.Ask(sheet, withdrawal);

    [Fact]
    public void Sheets_come_one_after_another_and_take_taps_while_the_game_takes_none()
    {
        using var game = new WholeGame();
        // Both ways of blocking the game's input are switched on, and the taps below must still
        // reach the sheet.
        game.Screens.SetInputBlocked(true);
        PointerInput.Current!.Enabled = false;
        Task<SheetAnswer> first = Ask(new Sheet("Who is there?", "Write <b>anything</b>.")
        {
            Source = "A service",
            Picture = "icon",
            Choices = ["Send", "ok"],
            InputHint = "Your name",
        });
        // Asked for while the first sheet is still open, so it may only appear once that one is
        // answered.
        Task<SheetAnswer> second = Ask(new Sheet("Second", string.Concat(Enumerable.Repeat("A long text scrolls. ", 200))));
        game.Host.Step(2);
        game.Tap("SheetInput");
        game.Host.Type("Ada");
        game.Look(SceneObject.FindAny<SheetView>()!, "sheet");
        game.Tap("SheetChoice1");
        // Choices are counted from 0, so SheetChoice1 is "ok". The typed text comes back with
        // whichever choice is tapped, while closing a sheet gives a null choice.
        Assert.Equal((1, "Ada"), (first.Result.Choice, first.Result.Typed));

        game.Look(SceneObject.FindAny<SheetView>()!, "sheet_long");
        game.Tap("SheetClose");
        Assert.Null(second.Result.Choice);
        Assert.Null(game.Sheet);
    }

    [Fact]
    public void A_countdown_tells_whether_it_was_waited_out_and_a_sheet_can_be_withdrawn()
    {
        using var game = new WholeGame();
        var film = new Sheet("Film", "") { Countdown = TimeSpan.FromSeconds(2) };
        Assert.True(game.Host.Await(Ask(film)).WaitedOut);

        using var withdrawal = new CancellationTokenSource();
        // One token covers a sheet that is showing and one still waiting behind it. Cancelling
        // halfway through the two seconds must end both with an ordinary answer, not an exception.
        Task<SheetAnswer> cut = Ask(film, withdrawal.Token), never = Ask(film, withdrawal.Token);
        game.Host.Run(1);
        withdrawal.Cancel();
        Assert.Equal([false, false], game.Host.Await(Task.WhenAll(cut, never)).Select(answer => answer.WaitedOut));
    }

    /// <summary>
    /// Hosts below our own count as ours, but a name that merely ends in the same letters does not.
    /// The encoded slashes must not lead out of the folder of pages. A null title means that the
    /// system gets the address.
    /// </summary>
    [Theory]
    [InlineData("https://brindlewick.example", "Brindlewick")]
    [InlineData("https://files.brindlewick.example/nowhere", "Nobody home")]
    [InlineData("https://brindlewick.example/..%2Fpages%2Fhome", "Nobody home")]
    [InlineData("mailto:help@brindlewick.example?subject=Ducks", "A letter that stays here")]
    [InlineData("https://notbrindlewick.example", null)]
    public void Our_own_addresses_open_on_the_sheet_and_others_go_to_the_system(string address, string? title)
    {
        using var game = new WholeGame();
        int closed = 0;
        // Counts the closings, since a page has to report its end exactly once.
        StandIns.PageClosed += _ => closed++;
        Lantern.App.OpenAddress(address);
        game.Host.Step(2);
        Assert.Equal((title, title is null ? 1 : 0), (game.Sheet?.Title.Phrase, game.Host.OpenedAddresses.Count));
        if (title is null) return;
        game.Tap("SheetClose");
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_letter_has_the_players_words_first()
    {
        using var game = new WholeGame();
        EmailSupport.OpenFeedbackEmail("ducks");
        game.Host.Step(2);
        game.Look(SceneObject.FindAny<SheetView>()!, "letter");
        game.Host.Type("More ducks!");
        game.Tap("SheetChoice0");
        game.Look(SceneObject.FindAny<SheetView>()!, "letter_written");
        string letter = game.Sheet!.Text.Phrase!;
        // A missing text gives an index of -1. Without the player's words the value is below 0,
        // and without USERID the upper end is -2, so either case fails.
        Assert.InRange(letter.IndexOf("More ducks!"), 0, letter.IndexOf("USERID") - 1);
        game.Tap("SheetClose");
        Assert.Null(game.Sheet);
    }

    [Fact]
    public void Every_page_has_a_title_its_picture_and_a_translation_that_leads_to_the_same_places()
    {
        using var host = new GameHost();
        Assert.All(PageFiles.Where(file => !file.EndsWith(".de.md")), file =>
        {
            // ChangeExtension turns "home.md" into "home.de.md". A page without a translation
            // fails here, because the file cannot be read.
            Page page = Page.Read(File.ReadLines(file)), german = Page.Read(File.ReadLines(Path.ChangeExtension(file, "de.md")));
            Assert.True(page.Title != "" && german.Title != "");
            Assert.True(page.Picture is null || Assets.Has(typeof(Sprite), page.Picture));
            Assert.Equal(page.Picture, german.Picture);
            // Compared in order, so the translation must also keep the sequence of its links.
            Assert.Equal(page.Links.Select(link => link.Address), german.Links.Select(link => link.Address));
        });
    }

    [Fact]
    public void No_address_of_our_own_leads_nowhere()
    {
        using var game = new WholeGame();
        // Links in pages hold only the path, so the host is put in front to match the full
        // addresses found in the other content.
        IEnumerable<string> inPages = PageFiles.SelectMany(file => Page.Read(File.ReadLines(file)).Links).Select(link => OwnHost + link.Address);
        IEnumerable<string> elsewhere =
            from file in ContentPack.Default.List("").Where(file => file.EndsWith(".json") || file.EndsWith(".xml"))
            from Match address in Regex.Matches(ContentPack.Default.ReadText(file), OwnHost + "[^\"]*")
            select address.Value;
        // The first is only for developers, the second opens the game.
        string[] addresses = [.. inPages.Concat(elsewhere).Distinct().Where(address => !address.Contains("/dev/") && !address.Contains("/visit"))];
        // The lower bound keeps the test from passing on an empty list if the search stops finding
        // addresses.
        Assert.InRange(addresses.Length, 20, 100);
        Assert.All(addresses, address =>
        {
            Lantern.App.OpenAddress(address);
            game.Host.Step(2);
            // An unknown address also opens a page, so it is the title that shows a dead link.
            Assert.NotEqual("Nobody home", game.Sheet!.Title.Phrase);
            game.Tap("SheetClose");
        });
    }

    [Fact]
    public void Any_drawing_can_be_downloaded()
    {
        using var game = new WholeGame();
        Sprite star = game.Host.Await(game.Get<IImageDownloader>().DownloadImageAsync(GamePlatformSettings.Instance.CDNServer + "/pictures/star.png"));
        Assert.Equal(Assets.Sprite("star").Size, star.Size);
    }

    /// <summary>
    /// Each run lasts 72 hours and begins every 7 days. A time before the first gives number 0, not
    /// running. Exactly 72 hours after the first start that run is over and number 1 is next, so
    /// the end does not belong to the run. Number 261 starts 261 × 7 = 1827 days after the first,
    /// and the last row lies eight hours into it.
    /// </summary>
    [Theory]
    [InlineData("2025-01-01T00:00:00Z", 0, false)]
    [InlineData("2026-01-02T16:00:00Z", 0, true)]
    [InlineData("2026-01-05T16:00:00Z", 1, false)]
    [InlineData("2031-01-04T00:00:00Z", 261, true)]
    public void What_is_scheduled_comes_again_for_ever(DateTimeOffset now, int number, bool runs)
    {
        var weekends = Recurrence.Read(JsonNode.Parse("""{ "first": "2026-01-02T16:00:00Z", "everyDays": 7, "hours": 72 }""")!);
        Assert.Equal((number, runs), (weekends.RunningOrNext(now).Number, weekends.Running(now) is not null));
    }

    [Fact]
    public void One_switch_puts_all_of_them_out_of_reach()
    {
        using var host = new GameHost();
        host.IsOffline = true;
        // Assert.Throws accepts only this exact type, so a wrapped exception would fail the test.
        Assert.Throws<IOException>(() => host.Await(PlatformWork.Run("ask", () => SignIn.Local.Conduct.Answer())));
        Assert.Throws<IOException>(() => host.Await(PlatformWork.Run("ask", () => GameNetwork.Current.Internet.Conduct.Answer())));
    }
}

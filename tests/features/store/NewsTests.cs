/*
 * Checks when news counts as unread, how a post is dated and shortened, and that a gift in a post
 * reaches the balance. Some tests go through the town's News button and the NewsFeatureService of
 * a running game, with the clock moved to bring new posts. Others create a NewPost from its
 * template on the modal canvas, fill it with SetPostData and read its labels; that call has to be
 * awaited before anything is read.
 */
using Core;
using UI;
using UI.Modals;

namespace Tests.Features.Store;

public class NewsTests
{
    [Fact]
    public void The_button_shows_while_a_post_is_unread()
    {
        using var game = new WholeGame(day: 5, offers: true, language: "DE");
        game.Host.Run(1);
        game.Tap("Sides/News");
        game.Host.Run(1);
        game.Dialog<SettingsModal>();
        game.Get<NewsFeatureService>().SetNewsFeatureAsViewed("lake_report_0");
        Assert.Equal("Der See ist noch da", game.Get<NewsFeatureService>().GetNewsFeature("lake_report_0")!.newsFeatureLocalizedTitle);
        game.CloseDialogs();

        game.Wait(TimeSpan.FromHours(1));
        Assert.False(game.Sees("Sides/News"));
        // Seven more days bring a post that has not been read, and with it the button.
        game.Wait(TimeSpan.FromDays(7));
        Assert.True(game.Sees("Sides/News"));
        Assert.Equal(["market_day_0", "lost_and_found_0", "lake_report_0"], game.Get<NewsFeatureService>().GetNewsFeatures()!.Select(post => post._id));
    }

    [Fact]
    public void A_gift_in_the_news_comes_at_once()
    {
        // The date is fixed because the posts on show depend on the clock, and Single below fails
        // unless exactly one is headed "Lost and found".
        using var game = new WholeGame(day: 5, offers: true, at: new DateTimeOffset(2026, 1, 8, 12, 0, 0, TimeSpan.Zero));
        game.Host.Run(1);
        double pearls = game.Stats.HardCurrencyAmount;
        game.Tap("Sides/News");
        NewPost post = SceneObject.FindAll<NewPost>().Single(post => post.Node.Find("Headline")!.Object.Get<Label>()!.Text == "Lost and found");
        // The link stays hidden until the post is unfolded, so this comes before the tap on it.
        post.OnReadHideToggle();
        game.Pick(post.Node.Find("Link")!.Object.Get<Button>()!);
        game.Host.Run(1);
        game.Dialog<SupportUpdateModal>();
        game.Tap("Ok");
        Assert.Equal((null, pearls + 25), (game.Screens.ActiveModal, game.Stats.HardCurrencyAmount));
    }

    [Fact]
    public void A_post_is_dated_by_the_players_own_clock()
    {
        using var game = new WholeGame();
        game.Host.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("America/Los_Angeles");
        var post = Lantern.Templates.Get(nameof(NewPost)).Create<NewPost>(game.Screens.ModalCanvas.Node);
        game.Host.Await(post.SetPostData("Title", new DateTime(2026, 12, 28, 6, 0, 0, DateTimeKind.Utc), "Story", null, null, null));
        // Los Angeles is eight hours behind UTC in December, so 06:00 on the 28th becomes 22:00 on
        // the 27th: the day changes as well as the hour.
        Assert.Equal("December 27, 2026 10:00 PM", game.Text("NewPost(Clone)/Date"));
    }

    [Fact]
    public void Nothing_is_unread_while_there_is_no_save()
    {
        using var game = new WholeGame(day: 5, offers: true);
        game.Host.Run(1);
        var news = game.Get<NewsFeatureService>();
        Assert.True(news.HasUnreadNews());
        Veltrane.PlayerSaveState.Instance.Initialized = false;
        Assert.False(news.HasUnreadNews());
        // The flag belongs to the shared save state, so it is put back before the game is
        // disposed.
        Veltrane.PlayerSaveState.Instance.Initialized = true;
    }

    /// <summary>
    /// 100 characters are shown whole. 101 are cut, and 103 appear: the limit of 100 and three
    /// more. With a link, 300 still show whole, and the toggle is there for the link alone.
    /// </summary>
    [Theory]
    [InlineData(100, null, 100, false)]
    [InlineData(101, null, 103, true)]
    [InlineData(300, "Almanac", 300, true)]
    public void A_long_text_and_a_link_wait_behind_read_more(int length, string? link, int shown, bool hasToggle)
    {
        using var game = new WholeGame();
        var post = Lantern.Templates.Get(nameof(NewPost)).Create<NewPost>(game.Screens.ModalCanvas.Node);
        game.Host.Await(post.SetPostData("Title", Clock.UtcNow, new string('i', length), null, link is null ? null : "https://brindlewick.example/almanac", link));
        Assert.Equal((shown, hasToggle, false), (game.Text("Story").Length, game.Sees("NewPost(Clone)/Toggle"), game.Sees("NewPost(Clone)/Link")));

        post.OnReadHideToggle();
        Assert.Equal((length, link is not null), (game.Text("Story").Length, game.Sees("NewPost(Clone)/Link")));
    }
}

/*
 * Checks that a setting written through the static GameSettings outlasts one host and is read in
 * the next, and that the shipped settings give each link its own https page.
 */
using Veltrane;

namespace Tests.Core;

public class GameSettingsTests
{
    [Fact]
    public void The_buy_mode_outlasts_a_restart()
    {
        var options = GameHost.NewOptions() with { Identifier = "brindlewick.dev" };
        using (new HeadlessHost(options))
        {
            Assert.False(GameSettings.UpgradeMax);
            GameSettings.UpgradeMax = true;
        }
        // The first host is disposed by now and this one gets the same options, so the flag has to
        // outlast the end of a host.
        using var host = new GameHost(options);
        Assert.True(GameSettings.UpgradeMax);
        Assert.True(GameSettings.IsPexilDev);
    }

    [Fact]
    public void The_settings_that_the_game_ships_with_answer_for_every_link()
    {
        using var host = new GameHost();
        var settings = GameSettings.Instance;
        var pages = new[] { "twitter", "instagram", "facebook", "youtube", "mailing_list", "discord", "none" }.Select(settings.GetFreeOfferUrl).ToList();
        Assert.All(pages, page => Assert.StartsWith("https://", page));
        // "none" stands last in the list, so the link without a page of its own falls back to the
        // main site.
        Assert.Equal(settings.AddressMainSite, pages[^1]);
        Assert.Equal(7, pages.Distinct().Count());
        Assert.EndsWith(App.Identifier, GamePlatformSettings.Instance.AppStoreRatingUrl);
        Assert.StartsWith("https://", GamePlatformSettings.Instance.GameServer);
    }
}

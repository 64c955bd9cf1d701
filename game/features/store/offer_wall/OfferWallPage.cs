using Core.Analytics;
using Platform.Web;
using Server;
using Veltrane;

namespace Core;

/// <summary>The page on which the player does small tasks for hard currency. The game server pays for them with a message.</summary>
public static class OfferWallPage
{
    private const int PublisherId = 839;

    public static string Address =>
        $"{GameSettings.Instance.addressOfferWall}/wallresp/{PublisherId}/offers?uid={UserService.Instance.GetEscapedUserId()}&sid3={PublisherId}";

    /// <summary>Whether the page has anything left for the player.</summary>
    public static Task<bool> HasOffers()
    {
        (LocalWeb web, var address) = (GameNetwork.Current.Web, new Uri(Address));
        return PlatformWork.Run("offer wall", () => Task.FromResult(web.LeadsOn(address)));
    }

    /// <summary>Opens the page and reports the visit; false on a test lab's device, where nothing opens.</summary>
    public static bool Start()
    {
        if (GoogleTestLab.IsInTestLab) return false;
        AnalyticsMediator.Report(platform => platform.OnOfferwallStart());
        App.OpenAddress(Address);
        return true;
    }
}

using System.Collections.Specialized;
using System.Web;
using Server;

namespace Core.Analytics;

/// <summary>Tells the attribution service who plays. The service itself has not been started yet: it only learns the id.</summary>
[Unfinished("the attribution service isn't started")]
public class AppsFlyerComponent
{
    private static AppsFlyerComponent Instance => ProcessState.Of<AppsFlyerComponent>();

    public string? CustomerUserId { get; private set; }

    public static void HandleAppsflyerInitAfterUserInit(string uid) => Instance.CustomerUserId = uid;

    /// <summary>Takes a link as the service hands it over: its parameters are the attribution data.</summary>
    public static void OpenLink(Uri address)
    {
        NameValueCollection query = HttpUtility.ParseQueryString(address.Query);
        AssessForDeeplinkHandling(query.AllKeys.OfType<string>().ToDictionary(key => key, object? (key) => query[key]), "onAppOpenAttribution");
    }

    private static void AssessForDeeplinkHandling(Dictionary<string, object?> data, string source)
    {
        bool isLink = data.ContainsKey(DeepLinkManager.ValueKey);
        DeepLinkManager.Trace($"AppsFlyerComponentDeeplink.AssessForDeeplinkHandling({source}) Deeplink data {(isLink ? "found, processing..." : "not found")}");
        if (!isLink) return;
        if (PexilLoader.Instance.IsLoaded) DeepLinkManager.VerifyAndProcessAppsFlyerData(data, preventImmediateProcessing: false);
        else DeepLinkManager.QueueDeeplinkForProcessing(data);
    }
}

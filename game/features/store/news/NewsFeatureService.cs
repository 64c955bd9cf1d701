using Core.Analytics;
using Server;
using Services.Images;
using Veltrane;

namespace Core;

/// <summary>Fetches the news and their pictures, and remembers which posts the player has read.</summary>
public class NewsFeatureService : IService
{
    /// <summary>Asks the map's button to hide at its next step.</summary>
    public bool HideNewsButtonOnMap;

    /// <summary>Whether the map shows the button.</summary>
    public bool IsNewsButtonOnMap;

    /// <summary>Also those that failed, which aren't tried again.</summary>
    private readonly Dictionary<string, Task<Sprite?>> _newsImages = [];

    private NewsFeature[] _newsFeaturesData = [];

    private static List<string> Viewed => NewsFeatureSaveData.Instance!.ViewedNewsFeatures;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
        _newsImages.Clear();
        _newsFeaturesData = [];
    }

    /// <summary>A failure leaves the posts as they were.</summary>
    public async Task RefreshNewsDataAsync() => _newsFeaturesData = [.. (await GrabServerNewsFeatures() ?? []).OfType<NewsFeature>()];

    public async Task<NewsFeature[]?> GrabServerNewsFeatures()
    {
        var request = new HTTPRequest("/newsFeature/getNewsList", "POST", bodyObject: null);
        return (await HTTPClient.SendRequestAsync<NewsFeatureResponseData>(request, retryAttempts: 3, retryDelay: 1000))?.availableNewsFeatures;
    }

    /// <summary>False while one save gives way to another.</summary>
    public bool HasUnreadNews() => NewsFeatureSaveData.Instance is not null && Array.Exists(_newsFeaturesData, post => !Viewed.Contains(post._id));

    /// <summary>Null when there are none.</summary>
    public NewsFeature[]? GetNewsFeatures() => _newsFeaturesData.Length == 0 ? null : [.. _newsFeaturesData];

    public NewsFeature? GetNewsFeature(string id) => Array.Find(_newsFeaturesData, post => post._id == id);

    /// <summary>Gives the post, or null when it was read before. An unknown id is an error.</summary>
    public NewsFeature? SetNewsFeatureAsViewed(string id)
    {
        if (Viewed.Contains(id)) return null;
        NewsFeature post = GetNewsFeature(id) ?? throw new ArgumentException($"Could not find news feature : {id} in news features list");
        AnalyticsMediator.Report(platform => platform.OnViewNewsFeature(id));
        Viewed.Add(id);
        return post;
    }

    /// <summary>Null when it can't be had. Each address is fetched once.</summary>
    public Task<Sprite?> GetNewsImage(string url) => _newsImages.DefaultGet(url, () => DownloadNewsImage(url));

    public async Task<Sprite?> DownloadNewsImage(string url)
    {
        try
        {
            return await PexilLoader.Instance.DependencyContainer!.Resolve<IImageDownloader>().DownloadImageAsync(url);
        }
        catch (Exception failure)
        {
            Debug.LogWarning("[News] Could not download news image :" + failure.Message);
            return null;
        }
    }
}

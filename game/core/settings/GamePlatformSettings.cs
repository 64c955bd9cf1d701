namespace Veltrane;

/// <summary>Addresses and keys that differ by platform and environment.</summary>
public class GamePlatformSettings : IDataAsset
{
    private string gameServer = "";
    private string cDNServer = "";
    private string appStoreUrl = "";
    private string appStoreRatingUrl = "";
    private string appStoreDeveloperUrl = "";
    private string adMediationAppKey = "";
    private string adMediationRewardedAdUnitId = "";
    private string analyticsUploadToken = "";
    public bool adMediationQualityDebug;
    public string attributionDevKey = "";
    public string attributionAppId = "";
    public bool attributionDebug;
    public string supportDeskPlatformId = "";
    public string supportDeskDomain = "";
    public string supportDeskGameAbbreviation = "";

    public static GamePlatformSettings Instance => ProcessState.Of<State>().Instance;

    /// <summary>Base address of the game server.</summary>
    public string GameServer => gameServer;

    /// <summary>Base address of the files that are downloaded when they are needed.</summary>
    public string CDNServer => cDNServer;

    public string AnalyticsUploadToken => analyticsUploadToken;

    public string AppStoreUrl => appStoreUrl;

    /// <summary>The page on which this very program can be rated.</summary>
    public string AppStoreRatingUrl => string.Format(appStoreRatingUrl, App.Identifier);

    public string AppStoreDeveloperUrl => appStoreDeveloperUrl;

    public string AdMediationAppKey => adMediationAppKey;

    public string AdMediationRewardedAdUnitId => adMediationRewardedAdUnitId;

    public static GamePlatformSettings GetPlatformSettings(string environment, string platform) =>
        AuthoredData.Game.Load<GamePlatformSettings>(
            $"Game Settings/GamePlatformSettings.{platform.ToLowerInvariant()}.{environment.ToLowerInvariant()}");

    private sealed class State
    {
        public readonly GamePlatformSettings Instance = GetPlatformSettings("production", "android");
    }
}

using Core.Loading;
using Server;
using Services.AssetBundles;
using UI.Modals;
using Veltrane;

namespace Core;

/// <summary>
/// Keeps the build of the content that is in force. The game server announces one with every answer; a change of the content
/// waits for the next launch, unless the server wants it at once or nothing has been loaded yet.
/// </summary>
public class BuildVersionService
{
    private BuildVersionService()
    {
    }

    /// <summary>Null until the server has announced a build.</summary>
    public static BuildVersionService? Instance
    {
        get => ProcessState.Of<State>().Instance;
        private set => ProcessState.Of<State>().Instance = value;
    }

    public BuildDataObject Current { get; private set; } = new();

    /// <summary>Another build has been announced and waits for the next launch.</summary>
    public bool PendingUpdate { get; private set; }

    public bool LoadedContentFromCurrentVersion { get; private set; }

    /// <summary>What the main game is started with.</summary>
    public ContentInfo MainContentInto { get; private set; } = new();

    public static void BuildReceived(BuildDataObject? newBuild)
    {
        if (string.IsNullOrEmpty(newBuild?.assetVersion))
        {
            Debug.LogError("Invalid build version received from server! Ignoring update.");
            return;
        }
        if (Instance is null)
        {
            Instance = new BuildVersionService();
            Instance.SetNewVersion(new BuildDataObject { assetVersion = $"bundle-{App.Version}-original" });
        }
        Instance.UpdateBuild(newBuild);
    }

    /// <summary>The version for players and for the support.</summary>
    public static string GetVersionDescription()
    {
        if (Instance is not { } service) return $"App {App.Version}, No Content Version Loaded";
        bool isOurs = UserService.Instance.AccountType == AccountType.INTERNAL_VUXO_ACCOUNT || GameSettings.IsPexilDev;
        string build = isOurs ? service.Current.ToDevString() : service.Current.ToString();
        return $"{(service.PendingUpdate ? "(OLD) " : "")}App {App.Version}, {build}";
    }

    /// <summary>Lets the delivery of assets use the current build. From here on its content counts as loaded.</summary>
    public void SetRemoteAssetVersion()
    {
        IDictionary<string, string> properties = AssetManager.Delivery.Properties;
        properties.Clear();
        properties["BundleVersion"] = Current.assetVersion ?? "";
        properties["BundleType"] = Current.isPatchAsset ? "patches" : "builds";
        properties["Environment"] = GameSettings.IsPexilDev ? "development" : "production";
        LoadedContentFromCurrentVersion = true;
    }

    private void UpdateBuild(BuildDataObject newBuild)
    {
        if (newBuild.Equals(Current)) return;
        bool hasSameContent = newBuild.assetVersion == Current.assetVersion
            && Equals(newBuild.mainContentOverrides, Current.mainContentOverrides)
            && Equals(newBuild.eventContentOverrides, Current.eventContentOverrides);
        if (hasSameContent || !LoadedContentFromCurrentVersion) SetNewVersion(newBuild);
        else if (newBuild.contentUpdatePolicy == ContentUpdatePolicy.LoadImmediately) LoadNewContentImmediately(newBuild);
        else PendingUpdate = true;
    }

    private void LoadNewContentImmediately(BuildDataObject newBuild)
    {
        var screens = PexilLoader.Instance.DependencyContainer?.TryResolveNullable<ScreenManager>();
        if (screens.Exists() && screens!.ShowModal<UpdateAvailableModal>(forceToTopOfQueue: true) is { } modal)
        {
            LoadedContentFromCurrentVersion = false;
            modal.OnClose += () => SetNewVersion(newBuild);
            return;
        }
        SetNewVersion(newBuild);
        LoadedContentFromCurrentVersion = false;
        Scenes.Load(LoadingManager.SceneName);
    }

    private void SetNewVersion(BuildDataObject newBuild)
    {
        PendingUpdate = false;
        Current = newBuild;
        MainContentInto = GameSettings.Instance.defaultContentInfo.Clone();
        MainContentInto.Override(Current.mainContentOverrides);
        UpdateAnalytics();
    }

    private void UpdateAnalytics()
    {
        Debug.SetAttribute("BuildVersion_MainContent", BuildContentInfo.GetAdminHash(Current.mainContentOverrides));
        Debug.SetAttribute("BuildVersion_EventContent", BuildContentInfo.GetAdminHash(Current.eventContentOverrides));
        Debug.SetAttribute("BuildVersion_Store", $"{Current.storeVersion}");
        Debug.SetAttribute("BuildVersion_Asset", Current.assetVersion);
        Debug.SetAttribute("BuildVersion_Comment", Current.comment);
        Debug.SetAttribute("BuildVersion_BucketID", Current.bucketID);
    }

    private sealed class State
    {
        public BuildVersionService? Instance;
    }
}

/*
 * Feeds builds to BuildVersionService as if the server had sent them and checks which one is in
 * use, which is waiting and how the version is described. The turning point is
 * SetRemoteAssetVersion: before it a newer build replaces the last, after it other content waits
 * or forces a reload, depending on the build's policy. The service is static and starts out null
 * in these tests.
 */
using Core;
using Services.AssetBundles;
using UI.Modals;
using Veltrane;

namespace Tests.Shell;

public sealed class BuildVersionTests : IDisposable
{
    private readonly GameHost _host = new();

    private static BuildVersionService Service => BuildVersionService.Instance!;

    private static string Version => BuildVersionService.GetVersionDescription();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Until_content_is_loaded_every_build_is_taken()
    {
        Assert.Equal("App 1.0.0, No Content Version Loaded", Version);
        _host.Expect("Invalid build version received from server!");
        // A build without data is logged and dropped, and creates no service.
        BuildVersionService.BuildReceived(new BuildDataObject());
        Assert.Null(BuildVersionService.Instance);

        BuildVersionService.BuildReceived(Build("spring"));
        // Of the overrides, just the static data id takes effect: the id "no" is ignored and the
        // empty visual id falls back to the default.
        BuildVersionService.BuildReceived(Build("summer", overrides: new BuildContentInfo { id = "no", staticDataId = "mg01_b", visualDataId = "" }));
        ContentInfo usual = GameSettings.Instance.defaultContentInfo;
        Assert.Equal((usual.id, "mg01_b", usual.visualDataId), (Service.MainContentInto.id, Service.MainContentInto.staticDataId, Service.MainContentInto.visualDataId));

        Service.SetRemoteAssetVersion();
        Assert.Equal(("summer", "patches"), (AssetManager.Delivery.Properties["BundleVersion"], AssetManager.Delivery.Properties["BundleType"]));
    }

    [Fact]
    public void New_content_waits_for_the_next_launch_while_the_rest_changes_at_once()
    {
        BuildVersionService.BuildReceived(Build("spring-original"));
        Service.SetRemoteAssetVersion();
        // A version named "-original" is fetched as "builds", while "summer" above came as
        // "patches".
        Assert.Equal("builds", AssetManager.Delivery.Properties["BundleType"]);

        // The asset version is the same, so nothing has to be loaded and the new comment applies
        // at once.
        BuildVersionService.BuildReceived(Build("spring-original", comment: "new words"));
        Assert.Equal((false, "new words"), (Service.PendingUpdate, Service.Current.comment));
        BuildVersionService.BuildReceived(Build("summer"));
        // The other version is noted as pending while the current one stays in use.
        Assert.Equal((true, "spring-original"), (Service.PendingUpdate, Service.Current.assetVersion));
        // The fingerprints by which the support knows builds are those of MD5.
        Assert.Equal("(OLD) App 1.0.0, Bundle " + BuildContentInfo.GetMD5("spring-original") + ", Store 3, Main 095a1b43, Event 095a1b43", Version);
        Assert.Equal("d41d8cd9", BuildContentInfo.GetAdminHash(new BuildContentInfo()));
    }

    [Fact]
    public void Urgent_content_is_loaded_at_once_or_when_the_player_has_read_of_it()
    {
        BuildVersionService.BuildReceived(Build("spring"));
        Service.SetRemoteAssetVersion();
        // No town is running yet, so this goes straight to loading; the start then brings its own
        // build, which is the one found below.
        BuildVersionService.BuildReceived(Build("summer", ContentUpdatePolicy.LoadImmediately));
        _host.AwaitGame();
        Assert.Equal("bundle-1.0.0-original", Service.Current.assetVersion);

        BuildVersionService.BuildReceived(Build("autumn", ContentUpdatePolicy.LoadImmediately));
        _host.Run(1);
        // With the town running, even urgent content waits until the player closes the notice;
        // closing it switches at once.
        Assert.Equal("bundle-1.0.0-original", Service.Current.assetVersion);
        SceneObject.FindAny<UpdateAvailableModal>()!.Close();
        Assert.Equal("autumn", Service.Current.assetVersion);
    }

    /// <summary>
    /// Store version 3 is the "Store 3" in the description. Unless told otherwise, a build waits
    /// for the next transition.
    /// </summary>
    private static BuildDataObject Build(
        string version, ContentUpdatePolicy policy = ContentUpdatePolicy.LoadOnNextTransition, BuildContentInfo? overrides = null, string? comment = null) =>
        new() { assetVersion = version, contentUpdatePolicy = policy, mainContentOverrides = overrides, comment = comment, storeVersion = 3 };
}

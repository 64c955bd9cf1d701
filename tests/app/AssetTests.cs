/*
 * Tests asset handles and the loading stages built on them against a local delivery made in the
 * constructor. There, keys that begin with "book" exist, "book-torn" fails on loading, and the
 * loaded text carries a running number that tells a fresh load from a kept one. Tests change the
 * delivery's sizes, delay or offline state, and let the host run the tasks. AssetManager hands out
 * the handles, while stages add progress and the choice between failing silently and throwing.
 */
using Core.Loading;
using Core.Loading.AssetLoading;
using Platform.AssetDelivery;
using Services;
using Services.AssetBundles;

namespace Tests.Shell;

public sealed class AssetTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly AssetManager _assets;
    /// <summary>
    /// Goes up with each load that succeeds and ends up in the text, so "book 2" means a second
    /// real load. The test framework makes a new instance per test, so it starts at 0.
    /// </summary>
    private int _loads;

    public AssetTests()
    {
        Delivery = new LocalAssetDelivery(
            key => key.StartsWith("book"),
            (_, key) => key == "book-torn" ? throw new InvalidDataException("torn") : $"{key} {++_loads}",
            StandIns.Surroundings);
        // The delivery is static, so each test puts its own there before it asks for an asset.
        AssetManager.Delivery = Delivery;
        _assets = new SceneObject("AssetManager").Add<AssetManager>();
    }

    private LocalAssetDelivery Delivery { get; }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_handle_loads_once_and_again_after_its_release()
    {
        RemoteAsset<string> book = _assets.GetRemoteAsset<string>("book");
        Assert.Same(book, _assets.GetRemoteAsset<string>("book"));
        // Both calls give number 1: the second is answered from the first load.
        Assert.Equal(["book 1", "book 1"], new[] { _host.Await(book.LoadAssetAsync()), _host.Await(book.LoadAssetAsync()) });

        _assets.ReleaseAsset("book");
        Task<string> waiting = book.LoadAssetAsync();
        // Releasing while the load is under way cancels whoever waits for it.
        _assets.ReleaseAsset("book");
        Assert.Throws<TaskCanceledException>(() => _host.Await(waiting));
        // Compared with the first text and not with "book 2", because the cancelled load may have
        // used up a number.
        Assert.NotEqual("book 1", _host.Await(book.LoadAssetAsync()));

        Assert.Equal("Null or Empty key given", Assert.Throws<ArgumentException>(() => _assets.GetRemoteAsset<string>("")).Message);
        // The key is already held as a string asset, so asking for it as another type is refused.
        Assert.Throws<ArgumentException>(() => _assets.GetRemoteAsset<Version>("book"));
        _assets.Object.Destroy();
        // The step lets the destruction take place; afterwards the old handle answers with a
        // cancelled task and does not throw at the call.
        _host.Step();
        Assert.True(book.DownloadDependenciesAsync().IsCanceled);
    }

    [Fact]
    public void A_failed_operation_is_tried_again_when_it_is_next_asked_for()
    {
        RemoteAsset<string> book = _assets.GetRemoteAsset<string>("book");
        Delivery.Conduct.IsOffline = true;
        Assert.Throws<IOException>(() => _host.Await(book.GetDownloadSizeAsync()));
        // The same handle is asked again, so a remembered failure would show here. No size is set
        // for "book", which gives 0.
        Delivery.Conduct.IsOffline = false;
        Assert.Equal(0, _host.Await(book.GetDownloadSizeAsync()));
    }

    [Fact]
    public void Download_and_load_are_half_of_a_stage_each()
    {
        Delivery.Sizes["book"] = 3_000_000;
        // Spreads the download over time, so that the halfway point can be seen from outside.
        Delivery.Conduct.Delay = TimeSpan.FromSeconds(0.1);
        var stage = new AssetLoadingStage<string>("books", () => _assets.GetRemoteAsset<string>("book"), failSilently: false);
        float farthest = 0;
        stage.OnLoadProgress += (percent, _) => farthest = Math.Max(farthest, percent);

        Task loading = stage.LoadAsync(default);
        Assert.True(_host.RunUntil(() => stage.DownloadProgress == 0.5f));
        Assert.True(stage.IsDownloading);
        // The download fills the first 50 percent, so half of it is 0.5 × 50 = 25.
        Assert.Equal((3_000_000, 25), (stage.DownloadingSizeBytes, stage.Progress));
        _host.Await(loading);

        Assert.True(stage is { Success: true, IsDownloading: false });
        // The highest value the event reports is 50; that the stage is done shows in Success.
        Assert.Equal(50, farthest);
        // It is on the device now.
        _host.Await(stage.UnloadAsync());
        Assert.Equal(0, _host.Await(stage.RemoteAsset!.GetDownloadSizeAsync()));
    }

    [Theory]
    [InlineData("map")]
    [InlineData("book-torn")]
    public void A_missing_or_broken_asset_fails_its_stage_unless_that_may_be_silent(string key)
    {
        // "map" does not exist and "book-torn" breaks while loading, but both end alike: a silent
        // stage finishes with Success false, a loud one throws with the key in its message.
        var silent = new AssetLoadingStage<string>("silent", () => _assets.GetRemoteAsset<string>(key), failSilently: true);
        _host.Await(silent.LoadAsync(default));
        Assert.False(silent.Success);

        var loud = new AssetLoadingStage<string>("loud", () => _assets.GetRemoteAsset<string>(key), failSilently: false);
        Assert.Equal("Asset loading failed : " + key, Assert.Throws<Exception>(() => _host.Await(loud.LoadAsync(default))).Message);
    }

    [Fact]
    public void What_was_downloaded_before_loads_without_a_network()
    {
        Delivery.Conduct.IsOffline = true;
        var stage = new AssetLoadingStage<string>("books", () => _assets.GetRemoteAsset<string>("book"), failSilently: false);
        Task loading = stage.LoadAsync(default);
        // Nothing has been fetched yet, so being offline is fatal to the stage.
        Assert.Throws<Exception>(() => _host.Await(loading));

        Delivery.Conduct.IsOffline = false;
        // Reaching the delivery once while online is what makes the later offline load possible.
        _host.Await(_assets.GetRemoteAsset<string>("book").AssetExistsAsync());
        Delivery.Conduct.IsOffline = true;
        // The download still fails and is logged, but the stage goes on to load what it can. The
        // message has to be announced before it comes.
        _host.Expect("Download asset book failed");
        _host.Await(stage.LoadAsync(default));
        Assert.True(stage.Success);
    }

    [Fact]
    public void A_cancelled_download_ends_and_can_be_begun_anew()
    {
        Delivery.Sizes["book"] = 3_000_000;
        Delivery.Conduct.Delay = TimeSpan.FromSeconds(0.1);
        var runner = new LoadingStageRunner();
        runner.RegisterLoadingStage(new AssetLoadingStage<string>("books", () => _assets.GetRemoteAsset<string>("book"), failSilently: true));
        Task run = runner.LoadAsync();
        // Half a second is enough to be in the middle of the slowed download when the cancel
        // comes.
        _host.Run(0.5);

        _host.Await(runner.CancelAsync());
        // The stage may fail silently, yet the run must end as cancelled and not as completed.
        Assert.True(run.IsCanceled);

        // The first runner's stage no longer listens: its refusal would end this download too.
        var second = new LoadingStageRunner();
        // This stage is not silent, so anything left over from the cancelled download would come
        // out as an exception.
        second.RegisterLoadingStage(new AssetLoadingStage<string>("books", () => _assets.GetRemoteAsset<string>("book"), failSilently: false));
        _host.Await(second.LoadAsync());
    }

    [Fact]
    public void An_asset_can_be_released_as_a_step()
    {
        RemoteAsset<string> book = _assets.GetRemoteAsset<string>("book");
        _host.Await(book.LoadAssetAsync());

        _host.Await(new ReleaseAssetLoadingStage<string>("release", () => book, failSilently: false).LoadAsync(default));
        // Number 2 shows that the step really let the asset go.
        Assert.Equal("book 2", _host.Await(book.LoadAssetAsync()));

        RemoteAsset<string> map = _assets.GetRemoteAsset<string>("map");
        // "map" was never loaded, so releasing it fails: the silent step swallows that, the loud
        // one throws.
        _host.Await(new ReleaseAssetLoadingStage<string>("release", () => map, failSilently: true).LoadAsync(default));
        Assert.Throws<Exception>(() => _host.Await(new ReleaseAssetLoadingStage<string>("release", () => map, failSilently: false).LoadAsync(default)));
    }
}

/*
 * Starts the game from its first scene and follows it to the town or to the scene that says why it
 * cannot go on. Server faults, download sizes and a failing consent service are set on the host or
 * on static services before the start, then the host runs until a dialog appears or the loader
 * reports that it is loaded. Expected log messages are announced beforehand. Several tests then
 * answer the dialog, to show that the player can still get in.
 */
using Core;
using Core.Loading;
using Core.Loading.BootLoading.LoadingStages;
using Platform.AssetDelivery;
using Platform.Consent;
using Platform.GameServer;
using Services.AssetBundles;
using Services.Consent;
using UI.Screens;
using Veltrane;

namespace Tests.Shell;

public sealed class BootTests : IDisposable
{
    private readonly GameHost _host = new();

    /// <summary>
    /// Reads the current loader at each call, so it also holds after the game was loaded anew.
    /// </summary>
    private static bool IsPlayable => PexilLoader.Instance.IsLoaded;

    private static bool IsLoadingScreenUp => SceneObject.FindAny<LoadingScreen>().Exists();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_game_goes_from_its_first_scene_to_the_first_day()
    {
        List<float> progress = [];
        // Added before the start, or the first steps would be missing from the exact list below.
        PexilLoader.OnProgress += progress.Add;
        Start.Game(_host, new StartOptions());
        Assert.True(_host.RunUntil(() => SceneObject.FindAny<LoadingManager>() is not null && GameTime.TargetFrameRate == 30));
        _host.Step(10);
        _host.Picture("loading");

        Assert.True(_host.RunUntil(() => IsPlayable));
        Assert.Equal([10, 20, 30, 35, 50, 70, 75, 80, 85, 90, 100], progress);
        Assert.Equal("mg01_season001", PexilLoader.Instance.CurrentStageId);
        // The loading screen outlasts the end of loading for a moment and has to be gone half a
        // second later.
        Assert.True(IsLoadingScreenUp);

        _host.Run(0.5);
        _host.Picture("main");
        Assert.False(IsLoadingScreenUp);
        Assert.Equal(["scene_main"], Scenes.All.Select(scene => scene.Name));
        Assert.Equal("scene_main", Camera.Main!.Object.Scene.Name);
    }

    [Fact]
    public void A_lost_connection_is_tried_again_and_then_told_and_the_player_can_get_out_of_it()
    {
        // Far more losses than the game will retry, so its attempts run out before the fault does.
        _host.ServerFaults.Add(new ServerFault { Endpoint = "/session", LosesCall = true, Times = 1000 });
        _host.Expect("Boot error at Core.Loading.BootLoading.LoadingStages.FirebaseAuthLoadingStage");
        _host.Expect("Exception in loading sequence");
        Start.Game(_host, new StartOptions());
        Assert.True(_host.RunUntil(() => _host.Dialogs.Count > 0));
        Assert.Equal("Loading Error", Assert.Single(_host.Dialogs).Title);
        _host.Step(3);
        Assert.Equal("scene_error", Scenes.Active.Name);

        // Has to come before the answer, or the new attempt would lose its calls as well.
        _host.ServerFaults.Clear();
        _host.Answer("Try again");
        _host.AwaitGame();
    }

    [Theory]
    [InlineData(5001, "scene_update_required", "Update is Available!")]
    [InlineData(5003, "scene_server_maintenance", "Maintenance break")]
    public void A_scene_that_says_why_nobody_can_play_now_is_not_covered_by_an_error(int errorCode, string scene, string dialog)
    {
        _host.ServerFaults.Add(new ServerFault { Endpoint = "/session", ErrorCode = errorCode });
        Start.Game(_host, new StartOptions());
        // A fixed time and not a wait for the dialog, so that an error arriving later has the
        // chance to cover the scene and be caught.
        _host.Run(5);

        Assert.Equal(scene, Scenes.Active.Name);
        Assert.Equal(dialog, Assert.Single(_host.Dialogs).Title);
        // The update scene is where that case ends; after maintenance the player can try again.
        if (errorCode != 5003) return;
        _host.Answer("Try again");
        _host.AwaitGame();
    }

    [Fact]
    public void What_the_server_has_to_say_is_not_covered_by_what_fails_because_of_it()
    {
        // This code is told in the scene's own label, so any dialog on top would be a follow-on
        // error.
        _host.ServerFaults.Add(new ServerFault { Endpoint = "/session", ErrorCode = 4002 });
        _host.Expect("showing code 4002");
        Start.Game(_host, new StartOptions());
        _host.Run(3);
        Assert.StartsWith("Your town has been played on another device.", SceneObject.Find("Message")!.Get<Label>()!.Text);
        Assert.Empty(_host.Dialogs);
        _host.Tap("Again");
        _host.AwaitGame();
    }

    [Fact]
    public void The_server_can_have_the_game_start_anew_without_a_word()
    {
        _host.ServerFaults.Add(new ServerFault { Endpoint = "/session", ErrorCode = 5005 });
        _host.StartGame();
        Assert.Empty(_host.Dialogs);
    }

    [Fact]
    public void An_abandoned_start_leaves_the_next_one_alone()
    {
        Start.Game(_host, new StartOptions());
        var steps = new List<float>();
        PexilLoader.OnProgress += steps.Add;
        // At 50 the start is well under way but not done, which is when it is abandoned.
        Assert.True(_host.RunUntil(() => steps.Contains(50)));

        Scenes.Load("scene_loading");
        _host.Step();
        _host.AwaitGame();
        // Time for anything left of the first start to do harm, such as unloading the stage or
        // raising an error.
        _host.Run(2);

        Assert.True(IsPlayable);
        Assert.NotNull(PexilLoader.Instance.CurrentStage);
        // One 10 belongs to the abandoned start and one to the next; a third would mean yet
        // another start.
        Assert.Equal(2, steps.Count(step => step == 10));
        Assert.Empty(_host.Dialogs);
    }

    [Fact]
    public void A_root_that_cannot_be_composed_shows_one_error_and_nothing_more()
    {
        _host.Expect("Object reference not set");
        _host.Expect("Exception in main loading");
        // Main is added to a bare object without the usual start, so composing it fails. Both
        // messages are expected once, and the error scene must follow.
        new SceneObject("Main").Add<Main>();
        _host.Step(5);
        Assert.Equal("scene_error", Scenes.Active.Name);
    }

    /// <summary>
    /// The limit is 11 × 1024 × 1024 = 11,534,336 bytes: one byte less loads without a word. The
    /// message counts in millions, hence 11.53 MB.
    /// </summary>
    [Theory]
    [InlineData(11_534_335, false)]
    [InlineData(11_534_336, true)]
    public void A_large_download_is_announced(long bytes, bool isAnnounced)
    {
        var delivery = (LocalAssetDelivery)AssetManager.Delivery;
        delivery.Sizes["mg01"] = bytes;
        Start.Game(_host, new StartOptions());
        // Ends on either outcome, so both cases share it; the next line checks that it was the
        // right one.
        Assert.True(_host.RunUntil(() => _host.Dialogs.Count > 0 || IsPlayable));
        Assert.Equal(isAnnounced, !IsPlayable);
        if (!isAnnounced) return;
        Assert.Equal("A download of 11.53 MB is required to continue", _host.Dialogs[0].Message);
        _host.Answer("Download");
        _host.AwaitGame();
    }

    [Fact]
    public void The_game_starts_without_an_answer_about_consent()
    {
        ((LocalConsent)AdPrivacy.Service).Conduct.Failure = new IOException("away");
        _host.StartGame();
    }

    [Fact]
    public void Who_cannot_be_asked_for_consent_has_not_given_it_and_plays()
    {
        _host.Expect("No paper left");
        // The stage has to finish in spite of the exception; the await would throw otherwise.
        _host.Await(new NoConsentForm().LoadAsync(default));
    }

    /// <summary>
    /// Fails at the point where the form's handler is made, and leaves the rest of the stage as it
    /// is.
    /// </summary>
    private sealed class NoConsentForm() : ConsentFormLoadingStage("consent")
    {
        protected override void CreateHandler(Action<bool> onConsentGathered) => throw new IOException("No paper left");
    }
}

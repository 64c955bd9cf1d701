using Core;
using Core.Loading;
using Platform.GameServer;
using UI.Screens;
using Veltrane;

namespace Tests.Shell;

public sealed class BootTests : IDisposable
{
    private readonly GameHost _host = new();

    private static bool IsPlayable => PexilLoader.Instance.IsLoaded;

    private static bool IsLoadingScreenUp => SceneObject.FindAny<LoadingScreen>().Exists();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_game_goes_from_its_first_scene_to_the_first_day()
    {
        List<float> progress = [];
        PexilLoader.OnProgress += progress.Add;
        Start.Game(_host, new StartOptions());
        Assert.True(_host.RunUntil(() => SceneObject.FindAny<LoadingManager>() is not null && GameTime.TargetFrameRate == 30));
        _host.Step(10);
        _host.Picture("loading");

        Assert.True(_host.RunUntil(() => IsPlayable));
        Assert.Equal([10, 20, 30, 35, 50, 70, 75, 80, 85, 90, 100], progress);
        Assert.Equal("mg01_season001", PexilLoader.Instance.CurrentStageId);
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
        Start.Game(_host, new StartOptions());
        _host.ServerFaults.Add(new ServerFault { Endpoint = "/session", LosesCall = true, Times = 1000 });
        _host.Expect("Boot error at Core.Loading.BootLoading.LoadingStages.FirebaseAuthLoadingStage");
        _host.Expect("Exception in loading sequence");
        Assert.True(_host.RunUntil(() => _host.Dialogs.Count > 0, TimeSpan.FromMinutes(5)));
        Assert.Equal("Loading Error", Assert.Single(_host.Dialogs).Title);
        _host.Step(3);
        _host.Picture("boot_error");
        Assert.Equal("scene_error", Scenes.Active.Name);

        _host.ServerFaults.Clear();
        _host.Answer("Try again");
        Assert.True(_host.RunUntil(() => IsPlayable));
    }
}

using Core.Loading;
using UI.Screens;
using Veltrane;

namespace Tests.Ui;

public sealed class LoadingScreenTests : IDisposable
{
    private readonly GameHost _host = Screens.NewHost();
    private readonly LoadingScreen _screen;

    public LoadingScreenTests()
    {
        AuthoredData.ProvideAssets();
        new SceneObject("Camera").Add<Camera>();
        new SceneObject("Input").Add<PointerInput>();
        _screen = Lantern.Templates.Get("LoadingScreen").Create<LoadingScreen>();
        _host.Step();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Bars_move_up_in_steps_and_never_past_their_target()
    {
        var stage = new Stage("start_loading_game_stage");
        stage.SetProgress(50);
        _screen.SetProgress(37.5f, stage);
        _host.Step();
        Assert.Equal("10%", Text("Percent"));
        _host.Step(5);
        Assert.Equal(("38%", "Opening the shops"), (Text("Percent"), Text("Message")));
        _host.Picture("loading");
    }

    private static string Text(string name) => SceneObject.Find(name)!.Get<Label>()!.Text;

    private class Stage(string name) : LoadingStage(name)
    {
        public override Task LoadAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}

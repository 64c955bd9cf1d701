/*
 * Checks where the helper of automated businesses appears and when it stays away. Both tests
 * automate businesses in a TownScreen and let time run, while Helper looks the figure up anew
 * because it comes, goes and changes its row.
 */
using Core;
using UI;
using UI.Screens;
using Veltrane;

namespace Tests.Ui.Main;

public sealed class HelperTests : IDisposable
{
    private readonly TownScreen _town = new TownScreen().Open();

    public void Dispose() => _town.Dispose();

    private SceneObject? Helper => SceneObject.FindAny<AutomatedCharacterStateRelay>()?.Object;

    [Fact]
    public void A_helper_visits_automated_businesses_one_after_the_other()
    {
        // A copy taken before any visit. It is compared at the end, so choosing whom to visit must
        // not reorder the list of the stage.
        IGenerator[] order = [.. _town.Game.Stage.generators];
        Assert.Null(Helper);
        _town.Buy(0).Automate();
        _town.Host.Step();
        // The panels stand in reverse order, so the last one belongs to business 0.
        Assert.Equal(_town.Screen.generatorPanels[^1].Node, Helper!.Node.Parent);

        // A new one is visited at once.
        _town.Buy(1).Automate();
        _town.Buy(2).Automate();
        HashSet<string> visited = [];
        // Looks once a second for at most a minute, and skips moments without a helper.
        for (int i = 0; i < 60 && visited.Count < 3; i++)
        {
            _town.Host.Run(1);
            if (Helper is { } helper) visited.Add(helper.GetInParents<GeneratorRow>()!.GeneratorId);
        }
        Assert.Equal(3, visited.Count);
        Assert.Equal(order, _town.Game.Container.Resolve<EntityStats>().StageGenerators);
    }

    [Fact]
    public void The_helper_waits_while_another_screen_is_shown()
    {
        _town.Buy(0).Automate();
        _town.Host.Step();
        var news = _town.Game.Container.Resolve<ActionLayer>();
        // The change of screen is only announced, not carried out, because the helper listens to
        // this event.
        news.OnScreenChanged!(new ScreenChangedEvent(GameScreen.Type.StoreScreen, GameScreen.Type.MainScreen, null));
        _town.Host.Run(10);
        Assert.Null(Helper);
        news.OnScreenChanged(new ScreenChangedEvent(GameScreen.Type.MainScreen, GameScreen.Type.StoreScreen, null));
        _town.Host.Run(20);
        // Inactive ones count too, as the helper may be hidden at this very moment.
        Assert.NotNull(SceneObject.FindAny<AutomatedCharacterStateRelay>(inactive: true));
    }
}

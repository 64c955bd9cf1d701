using Core;
using UI;
using Veltrane;

namespace Tests.Ui.Main;

public sealed class MainScreenTests : IDisposable
{
    private readonly TownScreen _town = new();

    public void Dispose() => _town.Dispose();

    [Fact]
    public void Every_business_of_the_day_has_its_place_from_the_quay_up_the_hill()
    {
        _town.Open();
        string[] ids = [.. _town.Game.Stage.generators.Select(business => business.generatorData.id)];
        Assert.Equal(ids.Reverse(), _town.Screen.generatorPanels.Select(row => row.GeneratorId));
        Assert.Equal(ids.Length, SceneObject.FindAll<GeneratorPlaceholder>(inactive: true).Count);
        float[] heights = [.. ids.Select(id => _town.Screen.GetGeneratorRow(id).Node.Position.Y)];
        Assert.Equal(heights.Order(), heights);
        Assert.False(_town.Screen.Map.isFlipped);
        Assert.True(_town.Screen.IsActive);
        Assert.Contains("check contains first", Assert.Throws<KeyNotFoundException>(() => _town.Screen.GetGeneratorRow("fair")).Message);
    }

    [Fact]
    public void Only_a_new_screen_scrolls_to_the_first_business_by_itself()
    {
        _town.Open();
        _town.Host.Tap("GeneratorPanel_mg01_generator01/Overlay/PrepurchaseDisplay/Content/PrepurchaseBackgroundBottom/BuyButton");
        Assert.True(_town.Game.Stage.generators[0].generatorSavedData.isPurchased);

        Assert.InRange(_town.Scroll.VerticalPosition, 0.01, 0.5);
        _town.Open();
        Assert.Equal(0, _town.Scroll.VerticalPosition);
    }

    [Fact]
    public void A_day_with_more_businesses_than_the_town_has_places_does_not_open()
    {
        List<IGenerator> businesses = _town.Game.Container.Resolve<EntityStats>().StageGenerators;
        businesses.AddRange(Enumerable.Repeat(businesses[0], 6));
        var failure = Assert.Throws<InvalidOperationException>(() => _town.Open());
        Assert.Equal("Map TownMap(Clone) only has 10 slots, but we have 11 generators!", failure.Message);
        Assert.Empty(_town.Screen.generatorPanels);
        Assert.False(_town.Screen.IsActive);
    }

    [Fact]
    public void The_player_chooses_how_many_customers_a_tap_buys_and_the_game_remembers()
    {
        _town.Open();
        int changes = 0;
        _town.Game.Bus.SubscribeEventListener<GeneratorUnitIncrementModeChangedEvent>(_ => changes++);
        var caption = _town.Screen.UpgradeMode.GetInChildren<Label>()!;
        string one = caption.Text;
        Assert.StartsWith("+1<sprite", one);
        _town.Host.Tap("UpgradeMode");
        Assert.StartsWith("MAX<sprite", caption.Text);
        Assert.Equal(1, Preferences.GetNumber("CONFIG_UPGRADEMAX"));
        _town.Host.Tap("UpgradeMode");
        Assert.Equal(one, caption.Text);
        Assert.Equal(2, changes);
    }
}

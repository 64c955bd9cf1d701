/*
 * Loads the effects scene in a bare host, without a whole game, and records it as films and
 * pictures while checking that its effects finish. The constructor prepares the host and the scene
 * for each test, and Dispose ends the host. The tests then find objects by their path in the
 * scene.
 */
using System.Numerics;
using Extensions;
using UI;

namespace Tests.Ui.Widgets;

/// <summary>Plays the page of effects, and films it for whoever tunes them.</summary>
public sealed class EffectSceneTests : IDisposable
{
    private readonly GameHost _host = new(GameHost.NewOptions() with { Width = 1080, Height = 1920 });

    public EffectSceneTests()
    {
        // The seed is set before the scene loads, so that anything random in it comes out the same
        // in each run.
        Chance.Seed(7);
        Scenes.Load("effects");
        GameTime.TargetFrameRate = 30;
        _host.Step(2);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Coins_fly_to_the_purse()
    {
        var sprayer = SceneObject.FindAny<SpriteSprayer>()!;
        Vector2 from = SceneObject.Find("Effects/Collect")!.Node.Center(), to = SceneObject.Find("Purse/Coins/Icon")!.Node.Center();
        int arrived = 0;
        bool isOver = false;
        // The two callbacks report different things: one counts each coin that arrives, the other
        // tells that the whole spray is over. The film that follows also supplies the time in
        // which they fly.
        sprayer.Spray(Assets.Sprite("coin"), from, to, 10, 0.5f, false, () => arrived++, () => isOver = true);
        _host.Film("effects_coins", 1.6, 16, 8);
        Assert.Equal((10, true), (arrived, isOver));
    }

    [Fact]
    public void A_page_of_effects_comes_to_life()
    {
        _host.Film("effects", 1.8, 12);
        _host.Picture("effects");
        Assert.Equal("shop_bakery", SceneObject.Find("Remote")!.Get<Picture>()!.Sprite!.Name);

        _host.Tap("Effects/Explain");
        _host.Step(2);
        _host.Picture("effects_spotlight");
        bool collected = false;
        SceneObject.Find("Effects/Collect")!.Get<Button>()!.Clicked.Add(() => collected = true);
        // The tap goes through the open spotlight, so this proves that the explained button can
        // still be pressed.
        _host.Tap("Effects/Collect");
        Assert.True(collected);
    }
}

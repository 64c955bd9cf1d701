/*
 * Tests a sprayer that sends pooled sprite icons from one point to another and reports back. The
 * constructor authors one sprayer for each test, and the Spray helper counts arrivals and finished
 * sprays in shared fields, so expected totals add up over a test. The host's clock drives launches
 * and flights. Whatever cuts a spray short, its callbacks must still come in full.
 */
using System.Numerics;
using SkiaSharp;
using UI;

namespace Tests.Ui.Widgets;

public sealed class SpriteSprayerTests : AuthoredFixture
{
    private static readonly Vector2 Shop = new(0, -3), Purse = new(-2, 4);

    private readonly Sprite _coin = NewSprite("coin");
    private readonly SpriteSprayer _sprayer;
    /// <summary>
    /// The first rises once per icon, the second once per spray.
    /// </summary>
    private int _arrived, _ended;

    public SpriteSprayerTests()
    {
        _sprayer = Author<SpriteSprayer>("""
            <Object world="true">
              <SpriteSprayer particleTemplate="#Icon" particleDelay="0.05" spawnRadius="0.2" speedCurve="6" rotationSpeedCurve="20" scaleCurve="0.5" />
              <Template name="Icon"><WorldSprite /></Template>
            </Object>
            """);
        Host.Step();
    }

    /// <summary>
    /// Found by the sprite's name, and only present once a coin has been sprayed without the shared
    /// pool.
    /// </summary>
    private Node Pool => _sprayer.Node.Find("SpriteParticlePool-coin")!;

    [Fact]
    public void Icons_set_off_one_by_one_and_all_arrive()
    {
        Spray(10);
        Assert.True(_sprayer.SprayingActive);
        Host.Run(0.4);
        // One icon leaves every 0.05 seconds, so 0.4 seconds allow eight, or nine if the first
        // left at once.
        Assert.InRange(Pool.ChildCount, 8, 9);
        Host.Run(0.1);
        Assert.Equal((10, 0, 0), (Pool.ChildCount, _arrived, _ended));
        Assert.All(Pool.Children, icon => Assert.Equal(0.5f, icon.LocalScale.X));
        Host.Run(3);
        Assert.Equal((10, 1, false), (_arrived, _ended, _sprayer.SprayingActive));

        // They fly again before others are made.
        Spray(12);
        Host.Run(3);
        // Ten icons are reused and two are made, so the pool holds 12, not 22.
        Assert.Equal((22, 2, 12), (_arrived, _ended, Pool.ChildCount));
        // An empty spray ends immediately: no arrival, but the end is still reported.
        Spray(0);
        Assert.Equal((22, 3), (_arrived, _ended));
    }

    [Fact]
    public void The_shared_pool_takes_any_sprite()
    {
        Spray(2, useGenericPool: true);
        Host.Run(3);
        Sprite pearl = NewSprite("pearl");
        _sprayer.Spray(pearl, Shop, Purse, 1, 1, true);
        Node pool = _sprayer.Node.Find("SpriteParticlePool-Generic")!;
        // The pearl reuses a coin's icon, so the sprite must be set anew at each launch.
        // SprayingActive is already false because it covers the launching, not the flight.
        Assert.Equal((2, pearl, false), (pool.ChildCount, pool.GetChild(0).Object.Get<WorldSprite>()!.Sprite, _sprayer.SprayingActive));
    }

    [Fact]
    public void Whoever_waits_is_told_even_when_the_flight_is_cut_short()
    {
        Spray(10);
        Host.Run(0.2);
        _sprayer.Object.SetActive(false);
        // Only some icons had left by now, yet all ten are reported, including those never
        // launched.
        Assert.Equal((10, 1, false), (_arrived, _ended, _sprayer.SprayingActive));
        Spray(3);
        // An inactive sprayer flies nothing and reports everything within the call.
        Assert.Equal((13, 2), (_arrived, _ended));

        _sprayer.Object.SetActive(true);
        Spray(4);
        _sprayer.Object.Destroy();
        Host.Step();
        Assert.Equal((17, 3), (_arrived, _ended));
    }

    [Fact]
    public void An_icon_that_never_arrives_gives_up()
    {
        var warnings = new List<string>();
        Log.Written += line => warnings.Add(line.Text);
        _sprayer.Spray(_coin, Shop, new Vector2(0, 1000), 1, 1, false, () => _arrived++);
        Host.Run(4.9);
        Assert.Equal(0, _arrived);
        // The limit falls between 4.9 and 5.2 seconds. Giving up still counts as an arrival, so
        // whoever waits isn't left hanging, and logs one warning.
        Host.Run(0.3);
        Assert.Equal(1, _arrived);
        Assert.Contains("coin timed out!", Assert.Single(warnings));
    }

    private void Spray(int count, bool useGenericPool = false) =>
        _sprayer.Spray(_coin, Shop, Purse, count, 1, useGenericPool, () => _arrived++, () => _ended++);

    private static Sprite NewSprite(string name)
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(new SKRect(0, 0, 10, 10));
        // The picture is blank, as the tests compare only names and references.
        return new Sprite(name, recorder.EndRecording(), new Vector2(10));
    }
}

using System.Numerics;

namespace Tests.Engine.Drawing;

public class WorldTests : DrawingFixture
{
    private const string Red = "#ffff0000", Green = "#ff00ff00", Black = "#ff000000";

    [Fact]
    public void Sprites_of_the_world_sort_with_widgets_by_layer_order_and_distance()
    {
        WorldSprite sprite = Sprite("#FF0000", scale: 50);
        Filled("#00FF00", 50, 0, 100, 100);
        (sprite.Layer, sprite.Order) = (SortingLayer.Default, -1);
        Draw();
        Assert.Equal(Green, At(100, 50));

        sprite.Order = 1;
        Draw();
        Assert.Equal(Red, At(100, 50));

        sprite.Order = 0;
        sprite.Node.Position = new Vector3(0, 0, 200);
        Draw();
        Assert.Equal(Green, At(100, 50));

        sprite.Node.Position = new Vector3(0, 0, 2);
        Draw();
        Assert.Equal(Red, At(100, 50));
    }

    [Fact]
    public void The_camera_moves_the_world_and_takes_its_canvas_along()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Node.Position = new Vector3(0, 0, -10);
        Sprite("#FF0000", scale: 10).Layer = SortingLayer.Foreground;
        Filled("#00FF00", 0, 0, 20, 20);
        Draw();
        Assert.Equal((Red, Green), (At(100, 50), At(10, 10)));

        // A pixel is a tenth of a unit here.
        camera.Node.Position = new Vector3(-5, 0, -10);
        Settle();
        Assert.Equal((Black, Red, Green), (At(100, 50), At(150, 50), At(10, 10)));

        var world = new Vector3(1, 2, -10);
        Assert.Equal(world, camera.ScreenToWorld(camera.WorldToScreen(world)));
        Assert.Equal(new Vector2(0.5f), camera.WorldToView(camera.Node.Position));
        Assert.Equal(2, camera.Aspect);
    }

    [Fact]
    public void Things_of_the_world_are_tapped_in_their_area()
    {
        WorldSprite sprite = Sprite("#FF0000", scale: 10);
        var area = sprite.Object.Add<TapArea>();
        area.Size = new Vector2(0.15f);
        List<Surface> hits = [];
        HitTest.All(new Vector2(105, 55), hits);
        Assert.Equal(sprite.Object, hits.Single().Object);
        HitTest.All(new Vector2(109, 59), hits);
        Assert.Empty(hits);

        Filled("#00FF0080", 0, 0, 200, 100);
        HitTest.All(new Vector2(100, 50), hits);
        Assert.Equal(sprite.Object, hits[0].Object);
        sprite.Node.Position = new Vector3(0, 0, 500);
        HitTest.All(new Vector2(100, 50), hits);
        Assert.Equal((2, sprite.Object), (hits.Count, hits[1].Object));
    }

    [Fact]
    public void Particles_are_born_at_their_rate_and_die_out()
    {
        var particles = Box(100, 50, 0, 0).Object.Add<Particles>();
        (particles.Sprite, particles.EmissionRate, particles.Lifetime) = (Square("#FF0000"), 30, new Vector2(1, 1));
        Run(0.5);
        Assert.InRange(particles.Count, 14, 16);
        Assert.True(Draw());

        particles.Stop();
        Run(1.1);
        Assert.Equal(0, particles.Count);
        Draw();
        Assert.Equal(Black, At(100, 50));
    }

    private static WorldSprite Sprite(string color, float scale)
    {
        var sprite = new SceneObject("sprite").Add<WorldSprite>();
        sprite.Sprite = Square(color);
        sprite.Node.LocalScale = new Vector3(scale);
        return sprite;
    }
}

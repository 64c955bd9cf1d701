using System.Numerics;

namespace Tests.Engine;

public class LayoutRectTests
{
    private readonly LayoutRect _parent;
    private readonly LayoutRect _child;

    public LayoutRectTests()
    {
        ProcessState.Reset();
        _parent = new SceneObject("parent", layout: true).Rect;
        _parent.SetSize(new Vector2(200, 100));
        _child = new SceneObject("child", _parent, layout: true).Rect;
    }

    [Theory]
    [InlineData("0.5 0.5 0.5 0.5", "0.5 0.5", "10 5", "30 20", "10 5", "30 20")]
    [InlineData("0 0 0 0", "0 0", "10 5", "30 20", "-90 -45", "30 20")]
    [InlineData("1 1 1 1", "1 1", "-10 -5", "30 20", "90 45", "30 20")]
    [InlineData("0 0 1 1", "0.5 0.5", "0 0", "-20 -10", "0 0", "180 90")]
    [InlineData("0 0.5 0.5 0.5", "1 0.5", "0 0", "0 20", "0 0", "100 20")]
    public void Anchors_pivot_and_offsets_place_it(string anchors, string pivot, string at, string delta, string place, string size)
    {
        float[] anchor = [.. anchors.Split(' ').Select(float.Parse)];
        _child.AnchorMin = new Vector2(anchor[0], anchor[1]);
        _child.AnchorMax = new Vector2(anchor[2], anchor[3]);
        _child.Pivot = Vector(pivot);
        _child.AnchoredPosition = Vector(at);
        _child.SizeDelta = Vector(delta);

        Assert.Equal(Vector(place), new Vector2(_child.LocalPosition.X, _child.LocalPosition.Y));
        Assert.Equal(Vector(size), _child.Size);
    }

    [Fact]
    public void A_stretched_child_follows_its_parent_and_tells_its_own_children()
    {
        _child.Fill(new Padding(10, 20, 30, 40));
        LayoutRect grandchild = new SceneObject("grandchild", _child, layout: true).Rect;
        grandchild.Fill();

        _parent.SetSize(new Vector2(400, 300));

        Assert.Equal(new Vector2(360, 240), grandchild.Size);
        Assert.Equal(new Vector2(10, 40), _child.OffsetMin);
        Assert.Equal(new Vector2(-30, -20), _child.OffsetMax);
        Span<Vector3> corners = stackalloc Vector3[4];
        grandchild.WorldCorners(corners);
        Assert.Equal(new Vector3(-190, -110, 0), corners[0]);
        Assert.Equal(new Vector3(170, 130, 0), corners[2]);
    }

    [Fact]
    public void Setting_a_world_position_moves_the_anchored_one_and_survives_a_new_parent()
    {
        _child.AnchorMin = _child.AnchorMax = Vector2.One;
        _child.Position = new Vector3(20, 10, 3);
        Assert.Equal(new Vector2(-80, -40), _child.AnchoredPosition);

        _parent.LocalScale = new Vector3(2);
        Assert.Equal(new Vector3(40, 20, 6), _child.Position);

        _child.SetParent(null);
        Assert.Equal(new Vector3(40, 20, 6), _child.Position);
        Assert.Equal(new Vector3(2), _child.LocalScale);
    }

    private static Vector2 Vector(string text)
    {
        string[] parts = text.Split(' ');
        return new Vector2(float.Parse(parts[0]), float.Parse(parts[1]));
    }
}

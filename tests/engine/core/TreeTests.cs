using System.Numerics;

namespace Tests.Engine.Core;

public sealed class TreeTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly SceneObject _town = new("town");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Things_are_found_by_name_path_tag_and_type()
    {
        SceneObject shop = Child(_town, "shop"), door = Child(shop, "door"), cellar = Child(shop, "cellar"), barrel = Child(cellar, "door");
        barrel.Tag = "wine";
        cellar.SetActive(false);
        var first = door.Add<Probe>();
        var hidden = barrel.Add<Probe>();

        Assert.Equal(door, SceneObject.Find("door"));
        Assert.Equal(door, SceneObject.Find("shop/door"));
        Assert.Equal(door, SceneObject.Find("/town/shop/door"));
        Assert.Null(SceneObject.Find("/shop/door"));
        Assert.Null(SceneObject.Find("cellar/door"));
        Assert.Equal(barrel.Node, _town.Node.Find("shop/cellar/door"));
        Assert.Null(_town.Node.Find("shop/attic/door"));

        Assert.Null(SceneObject.FindTagged("wine"));
        Assert.Equal([first], _town.GetAllInChildren<Probe>());
        Assert.Equal([first, hidden], _town.GetAllInChildren<Probe>(inactive: true));
        Assert.Null(cellar.GetInChildren<Probe>());
        Assert.Equal(hidden, cellar.GetInChildren<Probe>(inactive: true));
        Assert.Equal([first, hidden], SceneObject.FindAll<Component>(inactive: true));
        Assert.Equal(first, Child(Child(door, "handle"), "screw").GetInParents<Probe>());
        cellar.SetActive(true);
        Assert.Equal(barrel, SceneObject.FindTagged("wine"));
    }

    [Fact]
    public void Siblings_can_be_put_in_any_order()
    {
        foreach (char name in "abcd")
            Child(_town, name.ToString());
        Node b = _town.Node.GetChild(1);
        b.SetAsLastSibling();
        Assert.Equal("acdb", Order());
        b.SetAsFirstSibling();
        Assert.Equal("bacd", Order());
        b.SiblingIndex = 2;
        Assert.Equal("acbd", Order());
        b.SetParent(null);
        Assert.Equal("acd", Order());

        string Order()
        {
            Assert.All(_town.Node.Children, (child, index) => Assert.Equal(index, child.SiblingIndex));
            return string.Concat(_town.Node.Children.Select(child => child.Object.Name));
        }
    }

    [Fact]
    public void A_move_to_another_parent_keeps_the_place_in_the_world_or_in_the_parent()
    {
        Node left = Child(_town, "left").Node, right = Child(_town, "right").Node, cart = Child(left.Object, "cart").Node;
        left.Position = new Vector3(-2, 1, 0);
        right.Position = new Vector3(3, 0, 0);
        right.LocalScale = new Vector3(2);
        right.Rotation = 90;
        cart.LocalPosition = new Vector3(1, 0, 0);
        cart.Rotation = 30;

        cart.SetParent(right);
        Near(new Vector3(-1, 1, 0), cart.Position);
        Near(Vector3.One, cart.WorldScale);
        Assert.Equal(30, cart.Rotation, 3);
        Assert.Equal(-60, cart.LocalRotation, 3);

        Vector3 local = cart.LocalPosition;
        cart.SetParent(left, keepWorldPlace: false);
        Near(local, cart.LocalPosition);
        Near(left.Position + local, cart.Position);
        Assert.Throws<InvalidOperationException>(() => _town.Node.SetParent(cart));
    }

    [Fact]
    public void Points_go_from_a_nodes_coordinates_to_the_worlds_and_back()
    {
        Node sign = Child(_town, "sign").Node;
        _town.Node.Position = new Vector3(10, 0, 0);
        _town.Node.Rotation = 90;
        sign.LocalPosition = new Vector3(1, 0, 0);
        sign.LocalScale = new Vector3(2, 3, 1);
        // Turned to the left by a right angle, what lay to the right lies above.
        Near(new Vector3(10, 3, 0), sign.TransformPoint(Vector3.UnitX));
        Near(Vector3.UnitX, sign.InverseTransformPoint(new Vector3(10, 3, 0)));
        Near(new Vector3(10, 3, 0), new Vector3(Vector2.Transform(Vector2.UnitX, sign.LocalToWorld), 0));

        // Turned half away it looks half as wide.
        _town.Node.LocalEulerAngles = new Vector3(0, 60, 0);
        Assert.Equal(11, sign.TransformPoint(Vector3.UnitX * 0.5f).X, 3);
        _town.Node.LocalScale = Vector3.Zero;
        Assert.Equal(Vector3.Zero, sign.InverseTransformPoint(Vector3.One));
    }

    [Fact]
    public void The_version_rises_with_every_change_below_and_only_then()
    {
        SceneObject shop = Child(_town, "shop"), other = Child(_town, "other");
        var changes = new Action[]
        {
            () => shop.Node.LocalPosition = Vector3.One,
            () => shop.Node.LocalScale = new Vector3(2),
            () => shop.Node.Rotation = 5,
            () => shop.Node.SetAsLastSibling(),
            () => shop.SetActive(false),
            () => shop.Add<Probe>(),
            () => Child(shop, "door"),
            () => shop.Node.SetParent(null),
        };
        foreach (Action change in changes)
        {
            (int before, int untouched) = (_town.Node.Version, other.Node.Version);
            change();
            Assert.True(_town.Node.Version > before);
            Assert.Equal(untouched, other.Node.Version);
        }
        int now = _town.Node.Version;
        other.Node.LocalPosition = other.Node.LocalPosition;
        other.Node.SetAsFirstSibling();
        other.SetActive(true);
        _ = other.Node.Position;
        Assert.Equal(now, _town.Node.Version);
    }

    private static SceneObject Child(SceneObject parent, string name) => new(name, parent.Node);

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4, $"{actual} instead of {expected}");
}

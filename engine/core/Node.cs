using System.Numerics;

namespace Lantern;

/// <summary>An object's place in the world and in the tree. Y points up; angles are degrees, anticlockwise.</summary>
public class Node
{
    private readonly List<Node> _children = [];
    private Vector3 _localPosition, _localEulerAngles, _localScale = Vector3.One;
    private Matrix4x4 _toWorld;
    private Matrix3x2 _flatToWorld;
    private bool _isStale = true;
    private int _index;

    internal Node() { }

    public SceneObject Object { get; internal set; } = null!;
    public Node? Parent { get; private set; }

    /// <summary>The topmost node above this one, or itself.</summary>
    public Node Root => Parent?.Root ?? this;

    public int ChildCount => _children.Count;
    public IReadOnlyList<Node> Children => _children;

    /// <summary>Rises with every change of place, size, order, activity or components here or below: what caches look at.</summary>
    public int Version { get; private set; }

    /// <summary>The place among the children of the same parent, or among the roots of the scene.</summary>
    public int SiblingIndex
    {
        get => _index;
        set
        {
            if (Object.IsGone)
                return;
            List<Node> siblings = Siblings;
            int index = Math.Clamp(value, 0, siblings.Count - 1);
            if (index == _index)
                return;
            int from = Math.Min(index, _index);
            siblings.RemoveAt(_index);
            siblings.Insert(index, this);
            Number(siblings, from);
            TellParent();
        }
    }

    /// <summary>The place in the parent's coordinates.</summary>
    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            // What is nearer is drawn over the rest.
            if (_localPosition.Z != value.Z)
                Object.World.TreeVersion++;
            _localPosition = value;
            PlaceChanged();
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            PlaceChanged();
        }
    }

    /// <summary>The scales from the root to here, multiplied.</summary>
    public Vector3 WorldScale => Parent == null ? _localScale : _localScale * Parent.WorldScale;

    /// <summary>The angles about all three axes. What is turned about x or y looks narrower: there is no perspective.</summary>
    public Vector3 LocalEulerAngles
    {
        get => _localEulerAngles;
        set
        {
            if (_localEulerAngles == value)
                return;
            _localEulerAngles = value;
            PlaceChanged();
        }
    }

    /// <summary>The angles from the root to here, added up: exact as long as all turn about the same axis.</summary>
    public Vector3 EulerAngles
    {
        get => Parent == null ? _localEulerAngles : _localEulerAngles + Parent.EulerAngles;
        set => LocalEulerAngles = Parent == null ? value : value - Parent.EulerAngles;
    }

    /// <summary>The angle in the picture's plane, about z.</summary>
    public float LocalRotation
    {
        get => _localEulerAngles.Z;
        set => LocalEulerAngles = _localEulerAngles with { Z = value };
    }

    public float Rotation
    {
        get => EulerAngles.Z;
        set => LocalRotation = value - (Parent?.Rotation ?? 0);
    }

    /// <summary>From this node's coordinates to the world's, as seen from the front.</summary>
    public Matrix3x2 LocalToWorld
    {
        get
        {
            Refresh();
            return _flatToWorld;
        }
    }

    /// <summary>Rises when the place in the world changes, if anyone asked for it since the last change.</summary>
    internal int PlaceVersion { get; private set; }

    /// <summary>Only a root has one; see <see cref="SceneObject.Scene"/>.</summary>
    internal Scene? Scene { get; private set; }

    private List<Node> Siblings => Parent?._children ?? Scene!.RootList;

    private Matrix4x4 ToWorld
    {
        get
        {
            Refresh();
            return _toWorld;
        }
    }

    public Node GetChild(int index) => _children[index];

    public ChildEnumerator GetEnumerator() => new(_children);

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Moves the node with all below it, as the last child; null makes it a root of its scene.</summary>
    /// <param name="parent">The new parent.</param>
    /// <param name="keepWorldPlace">Whether place, angle and size in the world stay, or those relative to the parent.</param>
    public void SetParent(Node? parent, bool keepWorldPlace = true)
    {
        if (parent == Parent || Object.IsGone)
            return;
        if (parent != null && parent.IsChildOf(this))
            throw new InvalidOperationException($"{Object} can't be moved into {parent.Object}, which is a part of it.");
        Scene scene = Object.Scene;
        (Vector3 position, Vector3 angles, Vector3 scale) = (Position, EulerAngles, WorldScale);
        Leave();
        Place(parent, scene);
        if (keepWorldPlace)
        {
            LocalScale = parent == null ? scale : Divide(scale, parent.WorldScale);
            EulerAngles = angles;
            Position = position;
        }
        Object.UpdateActive();
    }

    /// <summary>A node below this one by name or slash path, active or not.</summary>
    public Node? Find(string slashPath)
    {
        Node? at = this;
        foreach (Range part in slashPath.AsSpan().Split('/'))
            at = at?.Child(slashPath.AsSpan(part));
        return at;
    }

    /// <summary>Whether it is that node or lies anywhere below it.</summary>
    public bool IsChildOf(Node node)
    {
        for (Node? at = this; at != null; at = at.Parent)
        {
            if (at == node)
                return true;
        }
        return false;
    }

    /// <summary>From this node's coordinates to the world's.</summary>
    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    /// <summary>From the world's coordinates to this node's; its own middle if it has shrunk to nothing.</summary>
    public Vector3 InverseTransformPoint(Vector3 world) =>
        Matrix4x4.Invert(ToWorld, out Matrix4x4 back) ? Vector3.Transform(world, back) : Vector3.Zero;

    public override string ToString() => Object.Path;

    /// <summary>To be called after a change of place or size: what was worked out from it, here and below, is worked out anew.</summary>
    protected internal void PlaceChanged()
    {
        Touch();
        MarkStale();
    }

    protected internal virtual void OnParentChanged() { }

    /// <summary>A child was added, removed, moved among its siblings, activated or deactivated.</summary>
    protected internal virtual void OnChildrenChanged() { }

    internal void Touch()
    {
        int version = ++Object.World.Version;
        for (Node? at = this; at != null; at = at.Parent)
            at.Version = version;
    }

    internal void ActiveChanged() => TellParent();

    /// <summary>Puts a node that is nowhere under a parent, or among the roots of a scene.</summary>
    internal void Place(Node? parent, Scene scene)
    {
        Parent = parent;
        Scene = parent == null ? scene : null;
        _index = Siblings.Count;
        Siblings.Add(this);
        Object.World.TreeVersion++;
        PlaceChanged();
        OnParentChanged();
        parent?.OnChildrenChanged();
    }

    /// <summary>Takes the node out of the tree.</summary>
    internal void Leave()
    {
        Object.World.TreeVersion++;
        Touch();
        List<Node> siblings = Siblings;
        siblings.RemoveAt(_index);
        Number(siblings, _index);
        Node? parent = Parent;
        Scene = Object.Scene;
        Parent = null;
        parent?.OnChildrenChanged();
    }

    internal void MoveToScene(Scene scene)
    {
        SetParent(null);
        if (Scene == scene)
            return;
        Leave();
        Place(null, scene);
        Object.UpdateActive();
    }

    private static void Number(List<Node> siblings, int from)
    {
        for (int i = from; i < siblings.Count; i++)
            siblings[i]._index = i;
    }

    private static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? a.X : a.X / b.X, b.Y == 0 ? a.Y : a.Y / b.Y, b.Z == 0 ? a.Z : a.Z / b.Z);

    private void TellParent()
    {
        Object.World.TreeVersion++;
        Touch();
        Parent?.OnChildrenChanged();
    }

    private Node? Child(ReadOnlySpan<char> name)
    {
        foreach (Node child in _children)
        {
            if (name.SequenceEqual(child.Object.Name))
                return child;
        }
        return null;
    }

    private void MarkStale()
    {
        // Below a stale node everything is stale already.
        if (_isStale)
            return;
        _isStale = true;
        PlaceVersion++;
        foreach (Node child in _children)
            child.MarkStale();
    }

    private void Refresh()
    {
        if (!_isStale)
            return;
        _isStale = false;
        Matrix4x4 turn = _localEulerAngles == Vector3.Zero
            ? Matrix4x4.Identity
            : Matrix4x4.CreateFromYawPitchRoll(Radians(_localEulerAngles.Y), Radians(_localEulerAngles.X), Radians(_localEulerAngles.Z));
        Matrix4x4 local = Matrix4x4.CreateScale(_localScale) * turn;
        local.Translation = LocalPosition;
        _toWorld = Parent == null ? local : local * Parent.ToWorld;
        _flatToWorld = new Matrix3x2(_toWorld.M11, _toWorld.M12, _toWorld.M21, _toWorld.M22, _toWorld.M41, _toWorld.M42);
    }

    private static float Radians(float degrees) => degrees * (MathF.PI / 180);

    /// <summary>Goes through the children in order. They may change meanwhile: one that leaves can make the next one be skipped.</summary>
    public struct ChildEnumerator(List<Node> children)
    {
        private int _at = -1;

        public readonly Node Current => children[_at];

        public bool MoveNext() => ++_at < children.Count;
    }
}

using System.Numerics;

namespace Lantern;

/// <summary>A compiled object with all below it. Instances are made from it without looking at the file again.</summary>
internal sealed class PartBlueprint
{
    public required string Name;

    /// <summary>Its number in the file, depth first, and the first number behind everything below it; the same for the components.</summary>
    public int Index, End, FirstComponent, EndOfComponents;

    public string Tag = "";
    public bool IsActive = true;
    public bool IsPrototype;
    public Place Place;
    public ComponentBlueprint[] Components = [];
    public PartBlueprint[] Children = [];

    /// <summary>Makes the object and all below it, inactive, so that no hook has run yet when everything is set.</summary>
    public SceneObject Build(Node? parent, Instance? outer, string? name = null)
    {
        var instance = new Instance(this, outer);
        SceneObject root = Make(parent, instance, name ?? Name, isRoot: true);
        Set(instance);
        return root;
    }

    /// <summary>For a scene: makes the objects in it as roots, active as authored.</summary>
    public void BuildRoots()
    {
        var instance = new Instance(this, null);
        foreach (PartBlueprint child in Children)
        {
            if (!child.IsPrototype)
                child.Make(null, instance, child.Name, isRoot: false);
        }
        Set(instance);
    }

    /// <summary>The component of this type on the object itself.</summary>
    public ComponentBlueprint? Find(Type type) => Array.Find(Components, component => type.IsAssignableFrom(component.Type));

    private SceneObject Make(Node? parent, Instance instance, string name, bool isRoot)
    {
        var made = new SceneObject(name, parent, Place.IsLayout);
        if (isRoot || !IsActive)
            made.SetActive(false);
        if (Tag != "")
            made.Tag = Tag;
        Place.Apply(made.Node);
        instance.Add(Index, made);
        foreach (ComponentBlueprint component in Components)
            instance.Add(component.Index, made.Add(component.Type));
        foreach (PartBlueprint child in Children)
        {
            if (!child.IsPrototype)
                child.Make(made.Node, instance, child.Name, isRoot: false);
        }
        return made;
    }

    private void Set(Instance instance)
    {
        foreach (ComponentBlueprint component in Components)
            component.Apply(instance.Component(component.Index)!, instance);
        foreach (PartBlueprint child in Children)
        {
            if (!child.IsPrototype)
                child.Set(instance);
        }
    }
}

internal sealed class ComponentBlueprint(Type type, int index, Assignment[] assignments)
{
    public Type Type => type;
    public int Index => index;

    public void Apply(object component, Instance instance)
    {
        foreach (Assignment assignment in assignments)
            assignment.Apply(component, instance);
    }
}

/// <summary>Where an object stands in its parent.</summary>
internal readonly record struct Place(bool IsLayout, Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector3 At, Vector2 Size, Vector3 Scale, float Rotation)
{
    public void Apply(Node node)
    {
        if (node is LayoutRect rect)
        {
            rect.AnchorMin = AnchorMin;
            rect.AnchorMax = AnchorMax;
            rect.Pivot = Pivot;
            rect.SizeDelta = Size;
            rect.AnchoredPosition = new Vector2(At.X, At.Y);
        }
        else
        {
            node.LocalPosition = At;
        }
        if (Scale != Vector3.One)
            node.LocalScale = Scale;
        if (Rotation != 0)
            node.LocalRotation = Rotation;
    }
}

/// <summary>The objects and components of one instance by their numbers in the file.</summary>
internal sealed class Instance
{
    private readonly PartBlueprint _part;
    private readonly Instance? _outer;
    private readonly SceneObject?[] _objects;
    private readonly Component?[] _components;

    /// <param name="outer">For a part that is made by code: the instance that it belongs to.</param>
    public Instance(PartBlueprint part, Instance? outer)
    {
        _part = part;
        _outer = outer;
        _objects = new SceneObject?[part.End - part.Index];
        _components = new Component?[part.EndOfComponents - part.FirstComponent];
    }

    public void Add(int part, SceneObject made) => _objects[part - _part.Index] = made;

    public void Add(int component, Component made) => _components[component - _part.FirstComponent] = made;

    public SceneObject? Object(int part) =>
        part >= _part.Index && part < _part.End ? _objects[part - _part.Index] : _outer?.Object(part);

    public Component? Component(int component) =>
        component >= _part.FirstComponent && component < _part.EndOfComponents ? _components[component - _part.FirstComponent] : _outer?.Component(component);
}

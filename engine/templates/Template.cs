namespace Lantern;

/// <summary>Makes copies of an authored object, again and again: of a whole file or of a part of one.</summary>
public sealed class Template
{
    private readonly PartBlueprint _blueprint;
    private readonly Instance? _outer;

    internal Template(PartBlueprint blueprint, Instance? outer = null)
    {
        _blueprint = blueprint;
        _outer = outer;
    }

    public string Id => _blueprint.Name;

    /// <summary>Makes an object named after the template, with "(Clone)" behind it.</summary>
    /// <param name="parent">Null makes it a root of the active scene.</param>
    /// <param name="active">False leaves it inactive: its methods can be called, but no hook has run.</param>
    public SceneObject Create(Node? parent = null, bool active = true)
    {
        SceneObject made = _blueprint.Build(parent, _outer, Id + "(Clone)");
        made.SetActive(active);
        return made;
    }

    /// <summary>As <see cref="Create(Node, bool)"/>, and gives the component of this type.</summary>
    public T Create<T>(Node? parent = null, bool active = true) where T : class
    {
        // Asked first, so that a mistake leaves nothing behind.
        if (!Has<T>())
            throw new InvalidOperationException($"Template \"{Id}\" has no {typeof(T).Name}.");
        return Create(parent, active).Get<T>()!;
    }

    /// <summary>Whether its root has such a component.</summary>
    public bool Has<T>() where T : class => Has(typeof(T));

    public bool Has(Type component) => _blueprint.Find(component) != null;

    /// <summary>
    /// The root's component as authored, to read its settings before anything is made; null when there is none.
    /// It belongs to no object, and its references into the template are null.
    /// </summary>
    public T? Peek<T>() where T : class
    {
        if (_blueprint.Find(typeof(T)) is not { } component)
            return null;
        object sample = Activator.CreateInstance(component.Type, nonPublic: true)!;
        component.Apply(sample, new Instance(_blueprint, _outer));
        return (T)sample;
    }

    /// <summary>Two are equal when they make the same.</summary>
    public override bool Equals(object? other) => other is Template template && template._blueprint == _blueprint && template._outer == _outer;

    public override int GetHashCode() => HashCode.Combine(_blueprint, _outer);

    public override string ToString() => Id;
}

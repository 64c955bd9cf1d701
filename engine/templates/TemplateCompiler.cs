namespace Lantern;

/// <summary>Turns a tree of parts into a blueprint: works out places, finds what references mean, reads values.</summary>
internal sealed class TemplateCompiler
{
    private readonly TemplateLibrary _library;
    private readonly Faults _faults;
    private readonly bool _mustBeComplete;
    private readonly ValueReader _values;
    private readonly PlaceReader _places;
    private int _parts, _components;

    /// <param name="check">Told which member each text sets. With it, designer-set members that nobody set are faults too.</param>
    private TemplateCompiler(Part root, TemplateLibrary library, Faults faults, Action<Member, Setting>? check)
    {
        _library = library;
        _faults = faults;
        _mustBeComplete = check != null;
        _values = new ValueReader(library, new PartSearch(root, faults), faults, check);
        _places = new PlaceReader(faults);
    }

    public static PartBlueprint Compile(Part root, TemplateLibrary library, Faults faults, Action<Member, Setting>? check)
    {
        var compiler = new TemplateCompiler(root, library, faults, check);
        compiler.Outline(root, isLayout: true);
        compiler.Fill(root);
        return root.Blueprint;
    }

    /// <summary>First all objects, since a component's members may refer to any of them.</summary>
    private void Outline(Part part, bool isLayout)
    {
        // A canvas brings its own layout into the world.
        isLayout = _places.Flag(part, "world") is { } world ? !world : isLayout || part.Components.Exists(component => component.Type == typeof(Canvas));
        part.Blueprint = new PartBlueprint
        {
            Name = part.Name,
            Index = _parts++,
            FirstComponent = _components,
            Tag = part.Attributes.GetValueOrDefault("tag")?.Text ?? "",
            IsActive = _places.Flag(part, "active") ?? true,
            IsPrototype = part.IsPrototype,
            Place = _places.Read(part, isLayout),
        };
        foreach (PartComponent component in part.Components)
            component.Index = _components++;
        foreach (Part child in part.Children)
            Outline(child, isLayout);
        part.Blueprint.End = _parts;
        part.Blueprint.EndOfComponents = _components;
        part.Blueprint.Children = [.. part.Children.Select(child => child.Blueprint)];
    }

    private void Fill(Part part)
    {
        part.Blueprint.Components = [.. part.Components.Select(component => Compile(part, component))];
        foreach (Part child in part.Children)
            Fill(child);
    }

    private ComponentBlueprint Compile(Part part, PartComponent component)
    {
        List<Assignment> assignments = _values.ReadMembers(component.Type, component.Settings.Values, part);
        if (_mustBeComplete)
        {
            foreach (string missing in Member.Missing(component.Type, component.Settings.Keys))
                _faults.Add(component.Scope.File, component.Line, $"{component.Type.Name} of \"{part.Name}\" needs {missing}");
            if (component.Type == typeof(Animator) && component.Settings.GetValueOrDefault("motions") is { Text: ['@', .. var name] } motions
                && _library.Animations.Graph(name) is { } graph)
            {
                foreach (string fault in MotionCheck.Faults(part, graph))
                    _faults.Add(motions, fault);
            }
        }
        return new ComponentBlueprint(component.Type, component.Index, [.. assignments]);
    }
}

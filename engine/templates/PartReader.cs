using System.Xml.Linq;

namespace Lantern;

/// <summary>Reads an authored file into a tree of parts: templates that it uses are put in place, styles are filled in.</summary>
internal sealed class PartReader(TemplateLibrary library, Faults faults)
{
    private static readonly HashSet<string> ObjectAttributes =
        ["name", "style", "tag", "active", "world", "anchor", "at", "size", "width", "height", "margin", "pivot", "scale", "rotation"];

    // Files being read, to notice a template that contains itself.
    private readonly Stack<string> _open = [];

    /// <summary>Reads a file with one object as its root.</summary>
    public Part? Read(string id)
    {
        TemplateLibrary.Source source = library.Find(id)!;
        if (source.Root is not { } root)
        {
            Report(source);
            return null;
        }
        if (_open.Contains(id))
        {
            faults.Add(source.File, root.Line, $"template \"{id}\" contains itself");
            return null;
        }
        _open.Push(id);
        var scope = new Scope(source.File);
        Part? part = ReadObject(root, scope);
        _open.Pop();
        if (part == null)
            return null;
        scope.Root ??= part;
        if (!part.Attributes.ContainsKey("name"))
            part.Name = id;
        CheckExposed(part, scope);
        return part;
    }

    /// <summary>Reads a file whose root only holds the objects of a scene.</summary>
    public Part? ReadScene(string file)
    {
        if (library.Load(file) is not { Root: { } root })
        {
            Report(library.Load(file));
            return null;
        }
        var scope = new Scope(file);
        var scene = new Part(scope) { Name = Path.GetFileNameWithoutExtension(file) };
        scope.Root = scene;
        foreach (XElement element in root.Elements())
            AddChild(scene, element, scope);
        return scene;
    }

    private Part? ReadObject(XElement element, Scope scope)
    {
        switch (element.Name.LocalName)
        {
            case "Use":
                return ReadUse(element, scope);
            case "Object" or "Template":
                var part = new Part(scope) { IsPrototype = element.Name.LocalName == "Template" && element.Parent != null };
                scope.Root ??= part;
                Fill(part, element, scope, isUse: false);
                return part;
            default:
                faults.Add(scope.File, element.Line, $"<{element.Name.LocalName}> can't stand here: write <Object>, <Use> or <Template>");
                return null;
        }
    }

    private Part? ReadUse(XElement element, Scope scope)
    {
        string id = element.Attribute("template")?.Value.TrimStart('@') ?? "";
        if (library.Find(id) == null)
        {
            faults.Add(scope.File, element.Line, id == "" ? "<Use> needs a template" : $"there is no template \"{id}\"");
            return null;
        }
        if (Read(id) is not { } part)
            return null;
        part.NamedBy.Add(scope);
        scope.Root ??= part;
        Fill(part, element, scope, isUse: true);
        return part;
    }

    private void Fill(Part part, XElement element, Scope scope, bool isUse)
    {
        foreach (XAttribute attribute in element.Attributes())
        {
            if (isUse && attribute.Name.LocalName == "template" || element.Name.LocalName == "Part" && attribute.Name.LocalName == "at")
                continue;
            Set(part, Setting.Of(attribute, scope), isUse);
        }

        Part childrenGoTo = part;
        if (isUse && part.Exposed?.GetValueOrDefault("children") is { } place)
            childrenGoTo = Target(part, place, place.Text!) ?? part;
        var used = new HashSet<PartComponent>();
        foreach (XElement child in element.Elements())
        {
            switch (child.Name.LocalName)
            {
                case "Object" or "Use" or "Template":
                    AddChild(childrenGoTo, child, scope);
                    break;
                case "Expose":
                    part.Exposed ??= [];
                    foreach (XAttribute attribute in child.Attributes())
                        part.Exposed[attribute.Name.LocalName] = Setting.Of(attribute, scope);
                    break;
                case "Part":
                    string path = child.Attribute("at")?.Value ?? "";
                    if (path != "" && part.Child(path) is { } inner)
                        Fill(inner, child, scope, isUse: false);
                    else
                        faults.Add(scope.File, child.Line, $"\"{part.Name}\" has no part at \"{path}\"");
                    break;
                default:
                    if (ReadComponent(part, child, scope, used) is { } component)
                        used.Add(component);
                    break;
            }
        }
    }

    private void Report(TemplateLibrary.Source source) => faults.Add(source.File, source.FaultLine, source.Fault!);

    private void AddChild(Part parent, XElement element, Scope scope)
    {
        if (ReadObject(element, scope) is { } child)
            parent.Add(child);
    }

    /// <summary>Sets an attribute of an object, or one that the template behind it offers.</summary>
    private void Set(Part part, Setting setting, bool isUse)
    {
        if (setting.Name == "style" && library.Styles.Find("Object", setting.Text!) is { } style)
        {
            foreach (Setting value in style)
                part.Attributes[value.Name] = value;
        }
        else if (isUse && part.Exposed?.GetValueOrDefault(setting.Name) is { } targets)
        {
            foreach (string target in targets.Text!.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                SetExposed(part, targets, target, setting);
        }
        else if (setting.Name == "style")
        {
            faults.Add(setting, $"styles.xml has no <Object name=\"{setting.Text}\">");
        }
        else if (ObjectAttributes.Contains(setting.Name))
        {
            part.Attributes[setting.Name] = setting;
            if (setting.Name == "name")
                part.Name = setting.Text!;
        }
        else
        {
            IEnumerable<string> known = isUse && part.Exposed != null ? part.Exposed.Keys.Concat(ObjectAttributes) : ObjectAttributes;
            faults.Add(setting, $"an object has no attribute \"{setting.Name}\" (it has {string.Join(", ", known.Where(name => name != "children"))})");
        }
    }

    private void SetExposed(Part root, Setting exposed, string target, Setting value)
    {
        if (FindExposed(root, exposed, target) is not { } found)
            return;
        value = value with { Name = found.Member };
        if (found.Component != null)
            found.Component.Set(value);
        else
            Set(found.Part, value, isUse: true);
    }

    private void CheckExposed(Part root, Scope scope)
    {
        foreach (Setting exposed in root.Exposed?.Values.Where(setting => setting.Scope == scope) ?? [])
        {
            if (exposed.Name == "children")
            {
                Target(root, exposed, exposed.Text!);
                continue;
            }
            foreach (string target in exposed.Text!.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (FindExposed(root, exposed, target) is not { } found)
                    continue;
                bool isKnown = found.Component is { } component
                    ? Member.Of(component.Type).ContainsKey(Member.Key(found.Member)) || Member.Signal(component.Type, found.Member) != null
                    : ObjectAttributes.Contains(found.Member) || found.Part.Exposed?.ContainsKey(found.Member) == true;
                if (!isKnown)
                    faults.Add(exposed, $"\"{target}\": there is no \"{found.Member}\" to set");
            }
        }
    }

    /// <param name="target">Such as "Title/Label.text", "Title/Object.active" or, for what an inner template offers, "Buy/Use.text".</param>
    private (Part Part, PartComponent? Component, string Member)? FindExposed(Part root, Setting exposed, string target)
    {
        int dot = target.LastIndexOf('.');
        int slash = target.LastIndexOf('/');
        if (dot <= slash + 1)
        {
            faults.Add(exposed, $"\"{target}\" has to name a component and its member, such as \"Title/Label.text\"");
            return null;
        }
        if (Target(root, exposed, target[..Math.Max(slash, 0)]) is not { } part)
            return null;
        (string type, string member) = (target[(slash + 1)..dot], target[(dot + 1)..]);
        if (type is "Object" or "Use")
            return (part, null, member);
        if (part.Components.Find(component => component.Type.Name == type) is { } component)
            return (part, component, member);
        faults.Add(exposed, $"\"{target}\": there is no {type} on \"{part.Name}\"");
        return null;
    }

    private Part? Target(Part root, Setting exposed, string path)
    {
        Part? part = root.Child(path);
        if (part == null)
            faults.Add(exposed, $"\"{root.Name}\" has no part at \"{path}\"");
        return part;
    }

    /// <summary>Adds a component, or changes the one that a template has already put there.</summary>
    private PartComponent? ReadComponent(Part part, XElement element, Scope scope, HashSet<PartComponent> used)
    {
        string name = element.Name.LocalName;
        if (TypeNames.Component(name, out string? fault) is not { } type)
        {
            faults.Add(scope.File, element.Line, fault!);
            return null;
        }
        PartComponent? component = part.Components.Find(existing => existing.Type == type && !used.Contains(existing));
        if (component == null)
        {
            part.Components.Add(component = new PartComponent(type, scope, element.Line));
            Apply(library.Styles.Find(type.Name, ""));
        }
        if (element.Attribute("style") is { } style)
        {
            if (library.Styles.Find(type.Name, style.Value) is { } settings)
                Apply(settings);
            else
                faults.Add(scope.File, element.Line, $"styles.xml has no <{type.Name} name=\"{style.Value}\">");
        }
        foreach (XAttribute attribute in element.Attributes().Where(attribute => attribute.Name.LocalName != "style"))
            component.Set(Setting.Of(attribute, scope));
        foreach (XElement child in element.Elements())
            component.Set(Setting.Of(child, scope));
        return component;

        void Apply(IEnumerable<Setting>? settings)
        {
            foreach (Setting setting in settings ?? [])
                component.Set(setting);
        }
    }
}

using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;

namespace Lantern;

/// <summary>All templates and scenes of one content pack, each compiled on first use. What it holds never changes.</summary>
internal sealed class TemplateLibrary
{
    private static readonly Lazy<TemplateLibrary> Built = new(() => new TemplateLibrary(ContentPack.Default));

    private readonly ContentPack _content;
    private readonly Dictionary<string, string> _files = [];
    private readonly ConcurrentDictionary<string, Source> _sources = [];
    private readonly ConcurrentDictionary<string, PartBlueprint?> _blueprints = [];
    private readonly Faults _faults = new();

    public TemplateLibrary(ContentPack content)
    {
        _content = content;
        foreach (string file in content.List("templates/"))
        {
            if (!_files.TryAdd(Path.GetFileNameWithoutExtension(file), file))
                _faults.Add(file, 1, $"{_files[Path.GetFileNameWithoutExtension(file)]} has the same name: templates are found by file name alone");
        }
        Animations = new AnimationLibrary(this, content);
        Styles = new StyleSheet(content.Has("styles.xml") ? Load("styles.xml").Root : null, _faults);
    }

    /// <summary>The library of this run of the program: the one that the build packed, unless a test has put another in its place.</summary>
    public static TemplateLibrary Current
    {
        get => ProcessState.Of<Choice>().Library;
        set => ProcessState.Of<Choice>().Library = value;
    }

    public StyleSheet Styles { get; }

    public AnimationLibrary Animations { get; }

    public bool Has(string id) => _files.ContainsKey(id);

    public Source? Find(string id) => _files.TryGetValue(id, out string? file) ? Load(file) : null;

    public PartBlueprint? Template(string id) =>
        _files.TryGetValue(id, out string? file) ? _blueprints.GetOrAdd(file, _ => Compile(file, isScene: false, faults => faults.Log())) : null;

    public PartBlueprint? Scene(string name)
    {
        string file = $"scenes/{name}.xml";
        return _content.Has(file) ? _blueprints.GetOrAdd(file, _ => Compile(file, isScene: true, faults => faults.Log())) : null;
    }

    /// <summary>Compiles everything anew and tells what authors have to mend, designer-set members that nobody set among it.</summary>
    /// <param name="hear">Told which member each text sets.</param>
    public IReadOnlyList<string> Check(Action<Member, Setting>? hear = null)
    {
        hear ??= static (_, _) => { };
        // A fault in a template shows up again wherever that one is used.
        var lines = new HashSet<string>(_faults.Lines);
        foreach (string file in _files.Values)
            Compile(file, isScene: false, faults => lines.UnionWith(faults.Lines), hear);
        foreach (string file in _content.List("scenes/"))
            Compile(file, isScene: true, faults => lines.UnionWith(faults.Lines), hear);
        Animations.Check(faults => lines.UnionWith(faults.Lines));
        return [.. lines.Order(StringComparer.Ordinal)];
    }

    private PartBlueprint? Compile(string file, bool isScene, Action<Faults> report, Action<Member, Setting>? check = null)
    {
        var faults = new Faults();
        var reader = new PartReader(this, faults);
        Part? root = isScene ? reader.ReadScene(file) : reader.Read(Path.GetFileNameWithoutExtension(file));
        PartBlueprint? blueprint = root == null ? null : TemplateCompiler.Compile(root, this, faults, check);
        report(faults);
        return blueprint;
    }

    public Source Load(string file) => _sources.GetOrAdd(file, _ =>
    {
        try
        {
            return new Source(file, XDocument.Parse(_content.ReadText(file), LoadOptions.SetLineInfo).Root, null, 0);
        }
        catch (XmlException e)
        {
            return new Source(file, null, e.Message, e.LineNumber);
        }
    });

    /// <summary>A file as read, or what is wrong with it.</summary>
    public sealed record Source(string File, XElement? Root, string? Fault, int FaultLine);

    private sealed class Choice
    {
        public TemplateLibrary Library = Built.Value;
    }
}

using System.Collections.Concurrent;
using System.Globalization;
using System.Xml.Linq;

namespace Lantern;

/// <summary>The clips and graphs of a content pack, read on first use.</summary>
internal sealed class AnimationLibrary(TemplateLibrary library, ContentPack content)
{
    private readonly ConcurrentDictionary<string, AnimationClip?> _clips = [];
    private readonly ConcurrentDictionary<string, AnimationGraph?> _graphs = [];

    public AnimationClip? Clip(string name) =>
        Find(name) is { Root.Name.LocalName: "Clip" } source ? _clips.GetOrAdd(name, _ => Read(source, reader => reader.ReadClip(name, source.Root!))) : null;

    /// <summary>A graph, or one that just plays the clip of this name.</summary>
    public AnimationGraph? Graph(string name) => Find(name) is not { } source ? null : _graphs.GetOrAdd(name, _ => Clip(name) is { } clip
        ? new AnimationGraph(clip)
        : Read(source, reader => reader.ReadGraph(name, source.Root!)));

    public void Check(Action<Faults> report)
    {
        foreach (string file in content.List("animations/"))
        {
            var faults = new Faults();
            string name = Path.GetFileNameWithoutExtension(file);
            if (library.Load(file) is not { Root: { } root } source)
                faults.Add(file, library.Load(file).FaultLine, library.Load(file).Fault!);
            else if (root.Name.LocalName == "Clip")
                new Reader(source.File, this, faults).ReadClip(name, root);
            else
                new Reader(source.File, this, faults).ReadGraph(name, root);
            report(faults);
        }
    }

    private TemplateLibrary.Source? Find(string name) =>
        content.Has($"animations/{name}.xml") ? library.Load($"animations/{name}.xml") : null;

    private T? Read<T>(TemplateLibrary.Source source, Func<Reader, T?> read) where T : class
    {
        var faults = new Faults();
        T? animation = read(new Reader(source.File, this, faults));
        faults.Log();
        return animation;
    }

    private static readonly Dictionary<string, string[]> Attributes = new()
    {
        ["Clip"] = ["loop", "length"],
        ["Graph"] = [],
        ["Event"] = ["time", "call"],
        ["State"] = ["name", "clip", "speed", "speedFrom", "timeFrom", "offsetFrom"],
        ["To"] = ["state", "when", "after", "fade"],
    };

    private sealed class Reader(string file, AnimationLibrary animations, Faults faults)
    {
        public AnimationClip? ReadClip(string name, XElement clip)
        {
            CheckAttributes(clip);
            var tracks = new List<AnimationTrack>();
            var events = new List<ClipEvent>();
            foreach (XElement element in clip.Elements())
            {
                switch (element.Name.LocalName)
                {
                    case "Event":
                        CheckAttributes(element);
                        Try(element, () => events.Add(ReadEvent(element)));
                        break;
                    case "Track":
                        foreach (XAttribute member in element.Attributes().Where(attribute => attribute.Name.LocalName != "at"))
                            Try(member, () => tracks.Add(ReadTrack((string?)element.Attribute("at") ?? "", member)));
                        break;
                    default:
                        faults.Add(file, element.Line, $"a clip has <Track> and <Event>, no <{element.Name.LocalName}>");
                        break;
                }
            }
            return Try(clip, () => new AnimationClip(name, tracks, events, (bool?)clip.Attribute("loop") ?? false, (float?)clip.Attribute("length") ?? 0));
        }

        public AnimationGraph? ReadGraph(string name, XElement graph)
        {
            CheckAttributes(graph);
            foreach (XElement element in graph.Descendants().Where(element => element.Name.LocalName is "State" or "To"))
                CheckAttributes(element);
            var parameters = new List<AnimationParameter>();
            var states = new List<AnimationState>();
            var fromAny = new List<AnimationTransition>();
            foreach (XElement element in graph.Elements())
            {
                switch (element.Name.LocalName)
                {
                    case "Parameters":
                        foreach (XAttribute parameter in element.Attributes())
                            Try(parameter, () => parameters.Add(ReadParameter(parameter)));
                        break;
                    case "State":
                        Try(element, () => states.Add(ReadState(element)));
                        break;
                    case "To":
                        Try(element, () => fromAny.Add(ReadTransition(element)));
                        break;
                    default:
                        faults.Add(file, element.Line, $"a graph has <Parameters>, <State> and <To>, no <{element.Name.LocalName}>");
                        break;
                }
            }
            return Try(graph, () => new AnimationGraph(name, parameters, states, fromAny));
        }

        private static ClipEvent ReadEvent(XElement element)
        {
            string call = Required(element, "call");
            int bracket = call.IndexOf('(');
            return bracket < 0
                ? new ClipEvent(float.Parse(Required(element, "time"), CultureInfo.InvariantCulture), call)
                : new ClipEvent(float.Parse(Required(element, "time"), CultureInfo.InvariantCulture), call[..bracket], call[(bracket + 1)..].TrimEnd(')').Trim('\''));
        }

        private AnimationTrack ReadTrack(string path, XAttribute member)
        {
            string name = member.Name.LocalName;
            if (member.Value.Contains('@'))
            {
                // Sprites: "0 @open, 0.2 @closed"
                return new StepTrack(path, name, [.. member.Value.Split(',').Select(step =>
                {
                    string[] words = step.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                    return (float.Parse(words[0], CultureInfo.InvariantCulture), (object?)Assets.Sprite(words[1].TrimStart('@')));
                })]);
            }
            return new CurveTrack(path, name, [.. member.Value.Split('|').Select(Curve.Parse)]);
        }

        private static AnimationParameter ReadParameter(XAttribute parameter)
        {
            string name = parameter.Name.LocalName;
            return parameter.Value switch
            {
                "trigger" => new AnimationParameter(name, ParameterKind.Trigger),
                "true" or "false" => new AnimationParameter(name, ParameterKind.Bool, parameter.Value == "true" ? 1 : 0),
                "int" => new AnimationParameter(name, ParameterKind.Int),
                var number => new AnimationParameter(name, ParameterKind.Float, double.Parse(number, CultureInfo.InvariantCulture)),
            };
        }

        private AnimationState ReadState(XElement element)
        {
            string name = Required(element, "name");
            AnimationClip? clip = null;
            if (element.Element("Clip") is { } inside)
                clip = ReadClip(name, inside);
            else if ((string?)element.Attribute("clip") is { } reference)
                clip = animations.Clip(reference.TrimStart('@')) ?? throw new FormatException($"there is no clip \"{reference}\"");
            return new AnimationState(name, clip)
            {
                Speed = (float?)element.Attribute("speed") ?? 1,
                SpeedParameter = (string?)element.Attribute("speedFrom"),
                TimeParameter = (string?)element.Attribute("timeFrom"),
                OffsetParameter = (string?)element.Attribute("offsetFrom"),
                Transitions = [.. element.Elements("To").Select(ReadTransition)],
            };
        }

        private static AnimationTransition ReadTransition(XElement element) =>
            new(Required(element, "state"), (string?)element.Attribute("when") ?? "", (float?)element.Attribute("after"))
            {
                Duration = (float?)element.Attribute("fade") ?? 0,
            };

        private void CheckAttributes(XElement element)
        {
            string[] known = Attributes[element.Name.LocalName];
            foreach (XAttribute attribute in element.Attributes().Where(attribute => !known.Contains(attribute.Name.LocalName)))
                faults.Add(file, attribute.Line, $"<{element.Name.LocalName}> has no attribute \"{attribute.Name.LocalName}\" (it has {string.Join(", ", known)})");
        }

        private static string Required(XElement element, string attribute) =>
            (string?)element.Attribute(attribute) ?? throw new FormatException($"<{element.Name.LocalName}> needs {attribute}=\"…\"");

        private void Try(XObject where, Action read) => Try(where, () => { read(); return ""; });

        private T? Try<T>(XObject where, Func<T> read) where T : class
        {
            try
            {
                return read();
            }
            catch (Exception e) when (e is FormatException or ArgumentException or KeyNotFoundException or InvalidOperationException)
            {
                faults.Add(file, where.Line, e.Message);
                return null;
            }
        }
    }
}

namespace Lantern;

/// <summary>
/// How members of an object and of what is below it change over time, and which methods are called on the way.
/// A clip lasts at least as long as its last key and its last event.
/// </summary>
public sealed class AnimationClip
{
    public AnimationClip(string name, IEnumerable<AnimationTrack> tracks, IEnumerable<ClipEvent>? events = null, bool loop = false, float length = 0)
    {
        Name = name;
        Tracks = [.. tracks];
        Events = [.. (events ?? []).OrderBy(e => e.Time)];
        Length = Math.Max(length, Math.Max(
            Tracks.Select(track => track.Length).DefaultIfEmpty().Max(),
            Events.Select(e => e.Time).DefaultIfEmpty().Max()));
        Loop = loop && Length > 0;
        IsStill = Events.Count == 0 && Tracks.All(track => track.IsConstant);
    }

    public string Name { get; }
    public float Length { get; }
    public bool Loop { get; }
    public IReadOnlyList<AnimationTrack> Tracks { get; }

    /// <summary>In the order of their times; those of one time as they were given.</summary>
    public IReadOnlyList<ClipEvent> Events { get; }

    /// <summary>Whether playing it changes nothing after its first moment.</summary>
    internal bool IsStill { get; }

    public override string ToString() => Name;
}

/// <summary>
/// Calls a method, by its name, on each component of the animator's object that has it, with a text, a number or nothing.
/// </summary>
public sealed class ClipEvent(float time, string method, object? argument = null)
{
    // Converted once for each type that a method takes, so that a looping clip allocates nothing.
    private (NamedMethod? Method, object? Argument) _converted;

    public float Time { get; } = time;
    public string Method { get; } = method;
    public object? Argument { get; } = argument;

    internal NamedMethod? FindIn(Type component) => NamedMethod.Find(component, Method, isGiven: Argument != null);

    internal object? ArgumentFor(NamedMethod method)
    {
        if (_converted.Method != method)
            _converted = (method, method.Convert(Argument));
        return _converted.Argument;
    }
}

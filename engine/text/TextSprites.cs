namespace Lantern;

/// <summary>A set of pictures that texts can show: <c>&lt;sprite="Name" index=0&gt;</c>.</summary>
public sealed class InlineSprites
{
    private Sprite[] _sprites = [];

    public string Name { get; set; } = "";

    /// <summary>Another set changes all texts that show the old one.</summary>
    public Sprite[] Sprites
    {
        get => _sprites;
        set
        {
            _sprites = value;
            TextSprites.Changed();
        }
    }
}

/// <summary>Where texts find the pictures that they name. Each set is asked for once and kept.</summary>
public static class TextSprites
{
    /// <summary>Answers a set's name and its hash with the set, or null when there is none.</summary>
    public static Func<int, string, InlineSprites?>? Source
    {
        get => ProcessState.Of<State>().Source;
        set
        {
            State state = ProcessState.Of<State>();
            state.Source = value;
            state.Held.Clear();
            Changed();
        }
    }

    /// <summary>The set that was found for a name, by the name's hash.</summary>
    public static InlineSprites? Held(int hash) => ProcessState.Of<State>().Held.GetValueOrDefault(hash);

    /// <summary>Rises when texts with sprites may look different.</summary>
    internal static int Version => ProcessState.Of<State>().Version;

    internal static InlineSprites? Find(string name)
    {
        State state = ProcessState.Of<State>();
        int hash = HashOf(name);
        if (state.Held.TryGetValue(hash, out InlineSprites? held))
            return held;
        if (state.Source?.Invoke(hash, name) is { } found)
            return state.Held[hash] = found;
        return null;
    }

    internal static void Changed()
    {
        ProcessState.Of<State>().Version++;
        DrawOrder.Current.MarkChanged();
    }

    /// <summary>The same in each run, unlike a string's own hash code.</summary>
    private static int HashOf(string name)
    {
        uint hash = 2166136261;
        foreach (char c in name)
            hash = (hash ^ c) * 16777619;
        return (int)hash;
    }

    private sealed class State
    {
        public readonly Dictionary<int, InlineSprites> Held = [];
        public Func<int, string, InlineSprites?>? Source;
        public int Version;
    }
}

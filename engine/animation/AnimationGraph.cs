namespace Lantern;

public enum ParameterKind
{
    Bool,
    Int,
    Float,

    /// <summary>A flag that the transition which it starts switches off again.</summary>
    Trigger,
}

/// <summary>What the program tells an animator. Flags start as 0 (off) or 1.</summary>
public sealed record AnimationParameter(string Name, ParameterKind Kind, double Default = 0)
{
    public int Id { get; } = Animator.Id(Name);
}

/// <summary>
/// The states of an animator and the ways between them. The first state is the one that it starts in.
/// </summary>
public sealed class AnimationGraph
{
    private readonly Dictionary<int, AnimationState> _states = [];
    private readonly Dictionary<int, int> _parameters = [];
    private readonly AnimationTransition[] _fromAnyState;

    /// <exception cref="FormatException">A name is used twice, or one that is used doesn't exist.</exception>
    public AnimationGraph(string name, IEnumerable<AnimationParameter> parameters, IEnumerable<AnimationState> states,
        IEnumerable<AnimationTransition>? fromAnyState = null)
    {
        Name = name;
        Parameters = [.. parameters];
        States = [.. states];
        _fromAnyState = [.. fromAnyState ?? []];
        if (States.Count == 0)
            throw new FormatException($"{name} has no state.");
        for (int i = 0; i < Parameters.Count; i++)
        {
            if (!_parameters.TryAdd(Parameters[i].Id, i))
                throw new FormatException($"{name} has two parameters called {Parameters[i].Name}.");
        }
        foreach (AnimationState state in States)
        {
            if (!_states.TryAdd(state.Id, state))
                throw new FormatException($"{name} has two states called {state.Name}.");
        }
        foreach (AnimationState state in States)
            state.Resolve(this);
        foreach (AnimationTransition transition in _fromAnyState)
        {
            if (transition.ExitTime != null)
                throw new FormatException($"{name}: the way from any state to {transition.To} needs a condition, and waits for no clip.");
            transition.Resolve(this);
        }
    }

    /// <summary>A graph that just plays one clip.</summary>
    public AnimationGraph(AnimationClip clip) : this(clip.Name, [], [new AnimationState(clip.Name, clip)]) { }

    public string Name { get; }
    public IReadOnlyList<AnimationParameter> Parameters { get; }
    public IReadOnlyList<AnimationState> States { get; }

    public override string ToString() => Name;

    internal ReadOnlySpan<AnimationTransition> WaysFromAnyState => _fromAnyState;

    internal AnimationState? FindState(int id) => _states.GetValueOrDefault(id);

    internal int FindParameter(int id) => _parameters.GetValueOrDefault(id, -1);

    internal AnimationState GetState(string name) =>
        FindState(Animator.Id(name)) ?? throw new FormatException($"{Name} has no state called {name}.");

    internal int GetParameter(string name)
    {
        int index = FindParameter(Animator.Id(name));
        return index >= 0 ? index : throw new FormatException($"{Name} has no parameter called {name}.");
    }
}

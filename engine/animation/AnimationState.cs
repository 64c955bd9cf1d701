namespace Lantern;

/// <summary>
/// Plays a clip until a transition leads on. What the clip doesn't touch goes back to how it was before it was animated.
/// </summary>
public sealed class AnimationState(string name, AnimationClip? clip = null)
{
    // An array: going through it allocates nothing.
    private readonly AnimationTransition[] _transitions = [];

    public string Name { get; } = name;
    public int Id { get; } = Animator.Id(name);
    public AnimationClip? Clip { get; } = clip;
    public float Speed { get; init; } = 1;

    /// <summary>The parameter by which the speed is multiplied.</summary>
    public string? SpeedParameter { get; init; }

    /// <summary>The parameter that is the clip's time, from 0 (its start) to 1 (its end): the clip doesn't run by itself.</summary>
    public string? TimeParameter { get; init; }

    /// <summary>The parameter that says where the clip starts, from 0 to 1.</summary>
    public string? OffsetParameter { get; init; }

    /// <summary>The ways out, the first that is open is taken.</summary>
    public IReadOnlyList<AnimationTransition> Transitions
    {
        get => _transitions;
        init => _transitions = [.. value];
    }

    internal ReadOnlySpan<AnimationTransition> WaysOut => _transitions;
    internal float Length => Clip?.Length ?? 0;
    internal bool Loops => Clip is { Loop: true };
    internal int SpeedIndex { get; private set; } = -1;
    internal int TimeIndex { get; private set; } = -1;
    internal int OffsetIndex { get; private set; } = -1;

    public override string ToString() => Name;

    internal void Resolve(AnimationGraph graph)
    {
        SpeedIndex = SpeedParameter == null ? -1 : graph.GetParameter(SpeedParameter);
        TimeIndex = TimeParameter == null ? -1 : graph.GetParameter(TimeParameter);
        OffsetIndex = OffsetParameter == null ? -1 : graph.GetParameter(OffsetParameter);
        foreach (AnimationTransition transition in Transitions)
            transition.Resolve(graph);
    }
}

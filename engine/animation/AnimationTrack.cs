namespace Lantern;

/// <summary>
/// One animated member. The path leads from the animator's object to the one that has it; empty is the object itself.
/// The member is one of the object ("Active"), of its node ("LocalScale", "AnchoredPosition.X") or of a component ("Color.A",
/// or "Picture.Color" where several have it).
/// </summary>
public abstract class AnimationTrack(string path, string member)
{
    public string Path { get; } = path;
    public string Member { get; } = member;

    internal abstract float Length { get; }
    internal abstract bool IsConstant { get; }

    public override string ToString() => $"{Path}/{Member}";
}

/// <summary>
/// Moves a number, vector or colour: one curve for each of its numbers, or one for all of them. Flags are on above one half.
/// </summary>
public sealed class CurveTrack(string path, string member, params Curve[] curves) : AnimationTrack(path, member)
{
    public IReadOnlyList<Curve> Curves { get; } = curves.Length is >= 1 and <= 4 ? curves
        : throw new ArgumentException($"{member} takes one to four curves.", nameof(curves));

    internal override float Length => Curves.Max(curve => curve.Length);
    internal override bool IsConstant => Curves.All(curve => curve.IsConstant);

    internal float Evaluate(int number, float time) => Curves[Curves.Count == 1 ? 0 : number].Evaluate(time);
}

/// <summary>Puts one thing after the other in place: sprites, mostly. Each stays until the time of the next.</summary>
public sealed class StepTrack(string path, string member, params (float Time, object? Value)[] steps) : AnimationTrack(path, member)
{
    public IReadOnlyList<(float Time, object? Value)> Steps { get; } = steps.Length > 0 ? [.. steps.OrderBy(step => step.Time)]
        : throw new ArgumentException($"{member} takes at least one step.", nameof(steps));

    internal override float Length => Steps[^1].Time;
    internal override bool IsConstant => Steps.Count == 1;

    internal object? Evaluate(float time)
    {
        int step = Steps.Count - 1;
        while (step > 0 && Steps[step].Time > time)
            step--;
        return Steps[step].Value;
    }
}

using System.Numerics;
using System.Reflection;

namespace Lantern;

/// <summary>A member of a living object that clips change.</summary>
internal abstract class AnimatedMember
{
    /// <summary>Whether the clip that plays changes it; otherwise it is on its way back.</summary>
    public bool IsAnimated { get; set; }

    /// <summary>Notes what the member is before anything animates it.</summary>
    public abstract void Find();

    /// <summary>Notes from where it goes to the next clip's values.</summary>
    public abstract void StartBlend();

    public abstract void Apply(AnimationTrack track, float time, float share);

    public abstract void GiveBack(float share);

    /// <summary>Null when the object has no such child or member, or one that such a track can't animate.</summary>
    public static AnimatedMember? Find(SceneObject root, AnimationTrack track)
    {
        Node? node = track.Path.Length == 0 ? root.Node : root.Node.Find(track.Path);
        if (node == null)
            return null;
        string[] names = track.Member.Split('.');
        int part = names[^1].Length == 1 ? "XYZWRGBA".IndexOf(names[^1][0]) % 4 : -1;
        if (part >= 0)
            names = names[..^1];
        string? owner = names.Length > 1 ? names[0] : null;
        string name = names[^1];
        if (owner == null && name == nameof(SceneObject.Active))
            return new AnimatedNumbers(() => new Vector4(node.Object.Active ? 1 : 0), value => node.Object.SetActive(value.X > 0.5f), 0, 1);
        if (owner == null && Find(node, name, part) is { } ofNode)
            return ofNode;
        foreach (Component component in node.Object.Components)
        {
            if ((owner == null || component.GetType().Name == owner) && Find(component, name, part) is { } found)
                return found;
        }
        return null;
    }

    private static AnimatedMember? Find(object target, string name, int part)
    {
        if (target.GetType().GetProperty(name) is not { CanRead: true, SetMethod.IsPublic: true } property)
            return null;
        Type type = property.PropertyType;
        if (type == typeof(float))
            return Numbers<float>(target, property, part, 1, static value => new Vector4(value), static value => value.X);
        if (type == typeof(int))
            return Numbers<int>(target, property, part, 1, static value => new Vector4(value), static value => (int)MathF.Round(value.X));
        if (type == typeof(bool))
            return Numbers<bool>(target, property, part, 1, static value => new Vector4(value ? 1 : 0), static value => value.X > 0.5f);
        if (type == typeof(Vector2))
            return Numbers<Vector2>(target, property, part, 2, static value => new Vector4(value, 0, 0), static value => new Vector2(value.X, value.Y));
        if (type == typeof(Vector3))
            return Numbers<Vector3>(target, property, part, 3, static value => new Vector4(value, 0), static value => new Vector3(value.X, value.Y, value.Z));
        if (type == typeof(Color))
            return Numbers<Color>(target, property, part, 4, static value => value.ToVector(), Color.FromVector);
        return type.IsValueType ? null
            : (AnimatedMember)Activator.CreateInstance(typeof(AnimatedReference<>).MakeGenericType(type), target, property)!;
    }

    private static AnimatedNumbers? Numbers<T>(object target, PropertyInfo property, int part, int count, Func<T, Vector4> toNumbers, Func<Vector4, T> fromNumbers)
    {
        if (part >= count)
            return null;
        var get = property.GetMethod!.CreateDelegate<Func<T>>(target);
        var set = property.SetMethod!.CreateDelegate<Action<T>>(target);
        return new AnimatedNumbers(() => toNumbers(get()), value => set(fromNumbers(value)), Math.Max(part, 0), part < 0 ? count : 1);
    }
}

/// <summary>A number, or some of the numbers of a vector or colour.</summary>
internal sealed class AnimatedNumbers(Func<Vector4> get, Action<Vector4> set, int first, int count) : AnimatedMember
{
    private Vector4 _found, _from;

    public override void Find() => _found = get();

    public override void StartBlend() => _from = get();

    public override void Apply(AnimationTrack track, float time, float share)
    {
        var curves = (CurveTrack)track;
        Vector4 now = get(), value = now;
        for (int i = 0; i < count; i++)
            value[first + i] = float.Lerp(_from[first + i], curves.Evaluate(i, time), share);
        if (value != now)
            set(value);
    }

    public override void GiveBack(float share)
    {
        Vector4 value = get();
        for (int i = first; i < first + count; i++)
            value[i] = float.Lerp(_from[i], _found[i], share);
        set(value);
    }
}

/// <summary>A sprite, a text or another thing that can only be replaced.</summary>
internal sealed class AnimatedReference<T>(object target, PropertyInfo property) : AnimatedMember where T : class
{
    private readonly Func<T?> _get = property.GetMethod!.CreateDelegate<Func<T?>>(target);
    private readonly Action<T?> _set = property.SetMethod!.CreateDelegate<Action<T?>>(target);
    private T? _found;

    public override void Find() => _found = _get();

    public override void StartBlend() { }

    public override void Apply(AnimationTrack track, float time, float share)
    {
        var value = (T?)((StepTrack)track).Evaluate(time);
        if (_get() != value)
            _set(value);
    }

    public override void GiveBack(float share) => _set(_found);
}

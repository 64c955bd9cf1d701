using System.Collections.Concurrent;
using System.Reflection;

namespace Lantern;

/// <summary>The hooks of a component. From <see cref="Input"/> on they are called on all that are active, again and again.</summary>
internal enum Hook
{
    Created,
    Enabled,
    Started,
    Disabled,
    Destroyed,
    Input,
    FixedStep,
    Frame,
    Animation,
    LateFrame,
    FrameEnd,
    AppPaused,
    AppFocused,
    AppQuit,
}

/// <summary>Which hooks a component type overrides: only those are ever called.</summary>
internal readonly record struct HookSet(int Bits)
{
    private static readonly ConcurrentDictionary<Type, HookSet> Known = new();

    public static readonly Hook[] Repeating = [.. Enum.GetValues<Hook>().Where(hook => hook >= Hook.Input)];

    public bool HasRepeating => Bits >> (int)Hook.Input != 0;

    public bool Has(Hook hook) => (Bits & 1 << (int)hook) != 0;

    public static HookSet Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        int bits = 0;
        foreach (Hook hook in Enum.GetValues<Hook>())
        {
            MethodInfo method = typeof(Component).GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic)!;
            if (Overrides(type, method))
                bits |= 1 << (int)hook;
        }
        return new HookSet(bits);
    });

    private static bool Overrides(Type type, MethodInfo hook)
    {
        for (Type? t = type; t != null && t != typeof(Component); t = t.BaseType)
        {
            if (t.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly)
                .Any(method => method.IsVirtual && method.Name == hook.Name && method.GetBaseDefinition() == hook))
                return true;
        }
        return false;
    }
}

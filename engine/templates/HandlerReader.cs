using System.Reflection;
using System.Text.RegularExpressions;

namespace Lantern;

/// <summary>Reads handlers such as "OnBuy", "#Tabs.Show(2)" or "#Help.SetActive(true)".</summary>
internal sealed partial class HandlerReader(PartSearch parts, Faults faults)
{
    private const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public IEnumerable<Assignment> Read(Member signal, Setting setting, Part part)
    {
        foreach (Match match in Handler().Matches(setting.Text ?? ""))
        {
            string path = match.Groups["path"].Value, method = match.Groups["method"].Value;
            string? argument = match.Groups["argument"] is { Success: true } group ? group.Value.Trim('\'') : null;
            Assignment? binding = null;
            if (path != "")
            {
                if (parts.Find(path, part, setting) is not { } receiver)
                    continue;
                binding = Bind(signal, receiver, method, argument) ?? BindObject(signal, receiver, method, argument);
            }
            else
            {
                for (Part? above = part; above != null && binding == null; above = above == setting.Scope.Root ? null : above.Parent)
                    binding = Bind(signal, above, method, argument);
            }
            if (binding != null)
                yield return binding;
            else
                faults.Add(setting, $"{(path == "" ? "nothing here or above" : $"nothing on #{path}")} has a method {method} that fits {setting.Name}");
        }
        if (setting.Text == null || Handler().Replace(setting.Text, "").Trim() != "")
            faults.Add(setting, $"{setting.Name} takes handlers such as \"OnBuy\" or \"#Tabs.Show(2)\"");
    }

    /// <summary>Binds to the last component that has the method: what a variant adds goes before what it was made from.</summary>
    private static Binding? Bind(Member signal, Part part, string method, string? argument)
    {
        foreach (PartComponent component in Enumerable.Reverse(part.Components))
        {
            if (Listener(signal, component.Type, method, argument) is { } listener)
                return new Binding(signal, new ComponentReference(component.Index), listener);
        }
        return null;
    }

    private static Binding? BindObject(Member signal, Part part, string method, string? argument) =>
        Listener(signal, typeof(SceneObject), method, argument) is { } listener
            ? new Binding(signal, new ObjectReference(part.Blueprint.Index, asNode: false), listener)
            : null;

    private static Func<object, Delegate>? Listener(Member signal, Type receiver, string name, string? argument)
    {
        Type? told = signal.Type.IsGenericType ? signal.Type.GetGenericArguments()[0] : null;
        if (told != null && argument == null && Taking(receiver, name, told) is { } exact)
            return heir => exact.CreateDelegate(typeof(Action<>).MakeGenericType(told), heir);
        if (NamedMethod.Find(receiver, name, isGiven: argument != null) is not { } method)
            return null;
        object? value = argument == null ? null : method.Convert(argument);
        return told == null
            ? heir => (Action)(() => method.Invoke(heir, value))
            : heir => (Delegate)typeof(HandlerReader).GetMethod(nameof(Ignoring), BindingFlags.NonPublic | BindingFlags.Static)!
                .MakeGenericMethod(told).Invoke(null, [(Action)(() => method.Invoke(heir, value))])!;
    }

    private static Action<T> Ignoring<T>(Action call) => _ => call();

    private static MethodInfo? Taking(Type receiver, string name, Type told)
    {
        for (Type? type = receiver; type != null; type = type.BaseType)
        {
            if (type.GetMethod(name, AnyInstance, [told]) is { } method)
                return method;
        }
        return null;
    }

    [GeneratedRegex(@"(?:#(?<path>[^.()]*|\.)\.)?(?<method>[A-Za-z_]\w*)(?:\((?<argument>[^)]*)\))?")]
    private static partial Regex Handler();
}

using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Lantern;

/// <summary>
/// A method that designers name in a file: it takes nothing, or one text, number, flag or choice. Found once for each type.
/// </summary>
public sealed class NamedMethod
{
    private const BindingFlags AnyInstance =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<(Type Type, string Name, bool IsGiven), NamedMethod?> Known = new();

    private readonly MethodInvoker _invoker;

    private NamedMethod(MethodInfo method)
    {
        Name = method.Name;
        ParameterType = method.GetParameters() is [var parameter] ? parameter.ParameterType : null;
        _invoker = MethodInvoker.Create(method);
    }

    public string Name { get; }

    /// <summary>What the method takes; null when it takes nothing.</summary>
    public Type? ParameterType { get; }

    /// <summary>The method of this type or of one that it extends, public or not; null when there is none that fits.</summary>
    /// <param name="type">Whose method it is.</param>
    /// <param name="name">What it is called.</param>
    /// <param name="isGiven">Whether it is given a value: one that takes nothing isn't meant then, nor the other way round.</param>
    public static NamedMethod? Find(Type type, string name, bool isGiven) => Known.GetOrAdd((type, name, isGiven), static key =>
    {
        for (Type? type = key.Type; type != null; type = type.BaseType)
        {
            if (Array.Find(type.GetMethods(AnyInstance), method => method.Name == key.Name && !method.IsGenericMethod && Fits(method.GetParameters(), key.IsGiven)) is { } method)
                return new NamedMethod(method);
        }
        return null;
    });

    /// <summary>Calls the method. What it throws reaches the caller.</summary>
    /// <param name="argument">Must have the type that the method takes: <see cref="Convert"/> sees to that.</param>
    public void Invoke(object target, object? argument = null)
    {
        if (ParameterType == null)
            _invoker.Invoke(target);
        else
            _invoker.Invoke(target, argument);
    }

    /// <summary>The argument as the method takes it.</summary>
    /// <exception cref="FormatException">It can't be read as that.</exception>
    public object? Convert(object? argument)
    {
        Type? type = ParameterType;
        if (type == null || type.IsInstanceOfType(argument))
            return argument;
        string text = System.Convert.ToString(argument, CultureInfo.InvariantCulture)!;
        try
        {
            return type.IsEnum ? Enum.Parse(type, text, ignoreCase: true) : System.Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is ArgumentException or FormatException or InvalidCastException or OverflowException)
        {
            throw new FormatException($"{Name} can't take \"{text}\".", e);
        }
    }

    private static bool Fits(ParameterInfo[] parameters, bool isGiven) => isGiven
        ? parameters is [var one] && (one.ParameterType == typeof(string) || one.ParameterType.IsPrimitive || one.ParameterType.IsEnum)
        : parameters is [];
}

/*
 * Resolves the names in a formula by reflection on the target object. A variable is looked up as a
 * property, then as a field; a function is looked up as a method and, failing that, in a fixed
 * table of Math functions. A method of the target therefore replaces a Math function of the same
 * name. Names are case-sensitive, and one that is found nowhere throws InvalidDataException.
 */
using System.Reflection;

namespace Veltrane;

/// <summary>
/// A formula's names are the public members of an object; the usual mathematical functions are there in any case.
/// </summary>
public class ExpressionReflectionContext(object targetObject) : IExpressionContext
{
    public double ResolveVariable(string name)
    {
        Type type = targetObject.GetType();
        // The cast unboxes, so the member has to be a double exactly: an int property throws
        // InvalidCastException. The same goes for fields and for what a method returns.
        if (type.GetProperty(name) is { } property)
            return (double)property.GetValue(targetObject)!;
        return type.GetField(name) is { } field
            ? (double)field.GetValue(targetObject)!
            : throw new InvalidDataException($"Unknown variable: '{name}'");
    }

    public double CallFunction(string functionName, double[] args)
    {
        // Searches by name alone, so a method that formulas call must not be overloaded, or this
        // throws AmbiguousMatchException.
        MethodInfo? method = targetObject.GetType().GetMethod(functionName);
        // Methods declared by object itself, such as GetType, don't count; their names go on to
        // the table and throw there. Invoke needs as many parameters as the formula gives
        // arguments, and wraps an exception from the method in TargetInvocationException.
        return method is not null && method.DeclaringType != typeof(object)
            ? (double)method.Invoke(targetObject, Array.ConvertAll(args, argument => (object)argument))!
            : CallMath(functionName, args);
    }

    /// <summary>
    /// Name and number of arguments must both match: "Log(8, 2)" takes a base and gives 3, while
    /// "Log(8)" is the natural logarithm. A known name with the wrong number, such as "Max(1)", is
    /// reported as unknown.
    /// </summary>
    private static double CallMath(string name, double[] args) => (name, args) switch
    {
        ("Abs", [var x]) => Math.Abs(x),
        ("Acos", [var x]) => Math.Acos(x),
        ("Acosh", [var x]) => Math.Acosh(x),
        ("Asin", [var x]) => Math.Asin(x),
        ("Asinh", [var x]) => Math.Asinh(x),
        ("Atan", [var x]) => Math.Atan(x),
        ("Atanh", [var x]) => Math.Atanh(x),
        ("Cbrt", [var x]) => Math.Cbrt(x),
        ("Ceiling", [var x]) => Math.Ceiling(x),
        ("Cos", [var x]) => Math.Cos(x),
        ("Cosh", [var x]) => Math.Cosh(x),
        ("Exp", [var x]) => Math.Exp(x),
        ("Floor", [var x]) => Math.Floor(x),
        ("Log", [var x]) => Math.Log(x),
        ("Log10", [var x]) => Math.Log10(x),
        ("Round", [var x]) => Math.Round(x),
        ("Sin", [var x]) => Math.Sin(x),
        ("Sinh", [var x]) => Math.Sinh(x),
        ("Sqrt", [var x]) => Math.Sqrt(x),
        ("Tan", [var x]) => Math.Tan(x),
        ("Tanh", [var x]) => Math.Tanh(x),
        ("Truncate", [var x]) => Math.Truncate(x),
        ("Atan2", [var y, var x]) => Math.Atan2(y, x),
        ("IEEERemainder", [var x, var y]) => Math.IEEERemainder(x, y),
        ("Log", [var x, var newBase]) => Math.Log(x, newBase),
        ("Max", [var x, var y]) => Math.Max(x, y),
        ("Min", [var x, var y]) => Math.Min(x, y),
        ("Pow", [var x, var y]) => Math.Pow(x, y),
        ("Clamp", [var x, var min, var max]) => Math.Clamp(x, min, max),
        _ => throw new InvalidDataException($"Unknown function: '{name}'"),
    };
}

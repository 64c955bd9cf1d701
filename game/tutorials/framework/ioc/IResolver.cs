namespace Quarn.IoC;

/// <summary>A binding with an id doesn't answer for its type without one, nor the other way round.</summary>
public interface IResolver
{
    bool CanResolve(Type type, object? id = null);

    bool CanResolve<T>(object? id = null);

    /// <summary>The object, or null after the missing binding was reported.</summary>
    object? Resolve(Type type, object? id = null);

    T Resolve<T>(object? id = null);

    /// <summary>The objects of this type, whatever their ids.</summary>
    object?[] ResolveAll(Type type);

    /// <summary>One entry for each id.</summary>
    object?[] ResolveAll(Type type, object[] ids);

    T[] ResolveAll<T>();

    T[] ResolveAll<T>(object[] ids);

    /// <summary>Those that are accepted are resolved a second time.</summary>
    T[] ResolveAll<T>(Predicate<T> predicate);
}

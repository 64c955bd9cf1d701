using System.Diagnostics.CodeAnalysis;

namespace Veltrane;

/// <summary>The service locator: one object for each contract type that it was bound under.</summary>
public class DependencyContainer
{
    private readonly OrderedDictionary<Type, object?> _dependencies = [];
    private readonly HashSet<IService> _named = [];

    /// <summary>The services that no loader has asked for by <see cref="Service{T}"/>, in the order in which they were bound.</summary>
    public IEnumerable<IService> OtherServices => _dependencies.Values.OfType<IService>().Except(_named);

    /// <summary>Binds the object under <typeparamref name="T"/>, in place of an earlier one.</summary>
    public void Bind<T>(T implementation) => _dependencies[typeof(T)] = implementation;

    /// <summary>The object bound under <typeparamref name="T"/>. A missing one is logged and thrown.</summary>
    public T Resolve<T>()
    {
        try
        {
            return (T)_dependencies[typeof(T)]!;
        }
        catch
        {
            Debug.LogError($"DependencyContainer cannot find entry of type ({typeof(T).Name})");
            throw;
        }
    }

    /// <summary>The service bound under <typeparamref name="T"/>, for a loader that gives it a turn of its own.</summary>
    public IService Service<T>()
    {
        var service = (IService)Resolve<T>()!;
        _named.Add(service);
        return service;
    }

    public bool TryResolve<T>([MaybeNullWhen(false)] out T value)
    {
        if (_dependencies.TryGetValue(typeof(T), out object? bound) && bound is T found)
        {
            value = found;
            return true;
        }
        value = default;
        return false;
    }

    /// <summary>For services that may be missing: the bound object, or null.</summary>
    public T? TryResolveNullable<T>() => TryResolve(out T? value) ? value : default;

    public void UnBind<T>() => _dependencies.Remove(typeof(T));
}

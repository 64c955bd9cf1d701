using Quarn.Framework;
using Quarn.IoC;

namespace Quarn.Implementation;

/// <summary>A service that puts objects into the container under their ids, to be found by any of their types.</summary>
public abstract class BindingService : IService
{
    private readonly Dictionary<Type, Type[]> _typeLookup = [];
    private IBinder _binder = null!;

    public virtual void Inject(IResolver resolver) => _binder = resolver.Resolve<IBinder>();

    public abstract void Initialize(Action<IService>? callback = null);

    public virtual void Cleanup() => _typeLookup.Clear();

    /// <summary>All its types share one cache, so it is injected once.</summary>
    public void BindObject(object item, string id)
    {
        IBinding own = _binder.Bind(item.GetType()).ToInstance(item).ToId(id).AsCached().Conclude();
        foreach (Type type in GetDerivedFrom(item))
        {
            if (type != typeof(IInjectable)) _binder.Bind(type).FromProvider(own.provider).ToId(id).Conclude();
        }
    }

    public void UnbindObject(object item, string id)
    {
        _binder.Unbind(item.GetType(), id);
        foreach (Type type in GetDerivedFrom(item)) _binder.Unbind(type, id);
    }

    protected Type[] GetDerivedFrom(object item)
    {
        Type type = item.GetType();
        if (!_typeLookup.TryGetValue(type, out Type[]? types)) _typeLookup[type] = types = type.GetDerivedFrom();
        return types;
    }
}

public static class CoreExtensions
{
    /// <summary>Its interfaces, then its base classes from the nearest on, without <see cref="object"/>.</summary>
    public static Type[] GetDerivedFrom(this Type entityType)
    {
        List<Type> types = [.. entityType.GetInterfaces()];
        for (Type? type = entityType.BaseType; type is not null && type != typeof(object); type = type.BaseType) types.Add(type);
        return [.. types];
    }
}

/*
 * Narrows the container to one family of types by the constraint on U, while lookup, ids and the
 * handling of missing bindings stay the container's. Inject has to run before any question is
 * asked. The empty subclasses give each family a contract of its own to be bound and resolved by.
 */
using Quarn.Framework;
using Quarn.IoC;

namespace Quarn.Implementation;

/// <summary>Passes every question on to the container.</summary>
public abstract class TypedResolver<T> : ITypedResolver<T>
{
    private IResolver _resolver = null!;

    public void Inject(IResolver resolver) => _resolver = resolver;

    /// <summary>
    /// The type is passed on as it is, without a check that it belongs to T.
    /// </summary>
    public bool CanResolve(Type type, object? id = null) => _resolver.CanResolve(type, id);

    public bool CanResolve<U>(object? id = null) where U : T => _resolver.CanResolve(typeof(U), id);

    public U Resolve<U>(object? id = null) where U : T => _resolver.Resolve<U>(id);

    public U[] ResolveAll<U>() where U : T => _resolver.ResolveAll<U>();

    public U[] ResolveAll<U>(object[] ids) where U : T => _resolver.ResolveAll<U>(ids);

    public U[] ResolveAll<U>(Predicate<U> predicate) where U : T => _resolver.ResolveAll(predicate);
}

public class ActionResolver : TypedResolver<IAction>, IActionResolver;

public class EntityResolver : TypedResolver<IEntity>, IEntityResolver;

public class DataResolver : TypedResolver<IStaticData>, IDataResolver;

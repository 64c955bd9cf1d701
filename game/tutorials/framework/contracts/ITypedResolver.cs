/*
 * Lets a class ask for objects of one family without seeing the whole container. The constraint on
 * U is checked by the compiler, so a type outside the family can't be asked for generically.
 */
using Quarn.IoC;

namespace Quarn.Framework;

/// <summary>A resolver for one family of types.</summary>
public interface ITypedResolver<T> : IInjectable
{
    /// <summary>
    /// Here the type is a runtime value, which the constraint doesn't cover.
    /// </summary>
    bool CanResolve(Type type, object? id = null);

    bool CanResolve<U>(object? id = null) where U : T;

    U Resolve<U>(object? id = null) where U : T;

    U[] ResolveAll<U>() where U : T;

    U[] ResolveAll<U>(object[] ids) where U : T;

    U[] ResolveAll<U>(Predicate<U> predicate) where U : T;
}

public interface IActionResolver : ITypedResolver<IAction>;

public interface IEntityResolver : ITypedResolver<IEntity>;

public interface IDataResolver : ITypedResolver<IStaticData>;

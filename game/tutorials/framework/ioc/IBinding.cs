namespace Quarn.IoC;

/// <summary>Says how a contract gets its object. Name the provider first and the lifestyle last, then conclude.</summary>
public interface IBinding
{
    Type contractType { get; }

    object? id { get; }

    Lifestyle lifestyle { get; }

    IProvider? provider { get; }

    IBinding To<T>();

    IBinding FromMethod<T>(Func<T> method);

    IBinding ToInstance(object? instance);

    IBinding FromProvider(IProvider? newProvider);

    IBinding ToId(object? id);

    IBinding AsTransient();

    /// <summary>Keeps the first object of the provider that is named so far.</summary>
    IBinding AsCached();

    /// <summary>As cached, and in place of every other binding of the contract.</summary>
    IBinding AsSingleton();

    /// <summary>Enters the binding in its container.</summary>
    IBinding Conclude();
}

public enum Lifestyle
{
    Transient = 0,
    Cached = 1,
    Singleton = 2,
}

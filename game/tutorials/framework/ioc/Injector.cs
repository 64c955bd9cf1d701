namespace Quarn.IoC;

public interface IInjector
{
    /// <summary>Whether the object was given its dependencies now.</summary>
    bool TryInject(object? instance, IBinding binding, IResolver resolver);
}

/// <summary>Injects whatever doesn't come out of a cache.</summary>
public class Injector : IInjector
{
    public bool TryInject(object? instance, IBinding binding, IResolver resolver)
    {
        if (instance is not IInjectable injectable || binding.provider is { wasCached: true }) return false;
        injectable.Inject(resolver);
        return true;
    }
}

/*
 * Wraps another provider and asks it only until it gives an object. Bindings that share one
 * instance of this class share that object, and wasCached tells the injector whether it has been
 * handed out before.
 */
namespace Quarn.IoC;

/// <summary>Keeps the first object that another provider gives.</summary>
public class CachedProvider(IProvider? provider) : IProvider
{
    private readonly IProvider _provider = provider
        ?? throw new BindingException($"Attempting to create <b>{typeof(CachedProvider).FullName}</b> with a null <b>{typeof(IProvider).FullName}</b>.");

    private object? _object;

    public Type contractType => _provider.contractType;

    public bool wasCached { get; private set; }

    public object? GetInstance()
    {
        // Set before the field is filled: false on the first call, true on the second. A null
        // result isn't kept, so the source is asked again.
        wasCached = _object is not null;
        return _object ??= _provider.GetInstance();
    }

    public override string ToString() =>
        $"<b>{GetType().Name}</b> with contractType <b>{contractType}</b>, _object <b>{_object}</b> and _provider <b>{_provider}</b>";
}

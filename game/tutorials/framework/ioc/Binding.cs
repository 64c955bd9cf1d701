/*
 * Collects, call by call, how one contract gets its object, and hands itself to the container's
 * delegate in Conclude. Each source method checks the offer, logs a misfit and then replaces the
 * provider. The cached lifestyles wrap the provider named so far, so a source named after them
 * discards the cache.
 */
namespace Quarn.IoC;

public delegate void BindResolver(IBinding binding);

/// <summary>Reports what doesn't fit its contract, and takes it all the same.</summary>
public class Binding(Type contractType, BindResolver bindResolver) : IBinding
{
    public Type contractType { get; } = contractType;

    public object? id { get; private set; }

    public Lifestyle lifestyle { get; private set; }

    /// <summary>
    /// A concrete contract makes itself unless told otherwise. Interfaces count as abstract too and
    /// start with no provider.
    /// </summary>
    public IProvider? provider { get; private set; } = contractType.IsAbstract ? null : new TransientProvider(contractType, contractType);

    public IBinding To<T>()
    {
        // An abstract T can't be created, so it is passed as null, which no contract accepts, and
        // is reported.
        CheckAssignable(typeof(T).IsAbstract ? null : typeof(T), typeof(Type), typeof(T).Name);
        return From(new TransientProvider(contractType, typeof(T)));
    }

    public IBinding FromMethod<T>(Func<T> method)
    {
        CheckAssignable(typeof(T), typeof(Func<T>), method);
        // The lambda turns the result into an object, which also boxes value types.
        return From(new MethodProvider(contractType, () => method()));
    }

    public IBinding ToInstance(object? instance)
    {
        // A null instance is reported as well, and the binding then gives null.
        CheckAssignable(instance?.GetType(), typeof(object), instance);
        return From(new InstanceProvider(contractType, instance));
    }

    public IBinding FromProvider(IProvider? newProvider)
    {
        CheckAssignable(newProvider?.contractType, typeof(IProvider), newProvider);
        return From(newProvider);
    }

    public IBinding ToId(object? id)
    {
        if (this.id is not null) Report($"Calling ToId to override the current non-null _id: <b>{this.id}]</b> with a new id: <b>{id}</b>");
        if (id is null) Report("Calling ToId with a null id");
        this.id = id;
        return this;
    }

    public IBinding AsTransient()
    {
        // Sets only the lifestyle: the provider stays as it is, even if it already caches.
        lifestyle = Lifestyle.Transient;
        return this;
    }

    public IBinding AsCached()
    {
        lifestyle = Lifestyle.Cached;
        // With no provider yet, as for an interface without a source, the CachedProvider
        // constructor throws instead of logging.
        return From(new CachedProvider(provider));
    }

    public IBinding AsSingleton()
    {
        if (id is not null) Log.Info("WARNING: <b>id</b> was assigned, which is not applicable for AsSingleton binding. <b>id</b> has been set to null.");
        // A singleton is found by its type alone, so ToId has to stay out of its chain.
        id = null;
        lifestyle = Lifestyle.Singleton;
        return From(new CachedProvider(provider));
    }

    public IBinding Conclude()
    {
        // The container makes its key from the type and id at this moment; a later ToId doesn't
        // move the entry.
        bindResolver(this);
        return this;
    }

    public override string ToString() => $"<b>{GetType().Name}</b> with contract type <b>{contractType.Name}</b>, provider {provider}, and id <b>{id}</b>";

    protected void CheckAssignable(Type? given, Type kindOfOffer, object? offer)
    {
        if (!contractType.IsAssignableFrom(given))
            Report($"Contract type <b>{contractType.Name}</b> cannot be assigned from {kindOfOffer.FullName} <b>{offer}</b>");
    }

    private Binding From(IProvider? newProvider)
    {
        provider = newProvider;
        return this;
    }

    private void Report(string message) => Log.Exception(new BindingException(contractType, id, message));
}

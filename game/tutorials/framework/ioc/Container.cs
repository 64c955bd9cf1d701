/*
 * Maps a type and id to a binding, and turns bindings into injected objects. Bind only starts a
 * binding; Conclude calls back into BindResolver, which enters it. Resolve looks up the key, asks
 * the provider and lets the injector pass this container to the object, which may resolve more in
 * turn. An object that comes from a cache is injected only the first time, so two cached objects
 * that need each other don't recurse without end.
 */
namespace Quarn.IoC;

/// <summary>The tutorials' own container. It makes nothing that isn't bound, and logs mistakes instead of throwing them.</summary>
public class Container : IContainer
{
    private readonly IInjector _injector = new Injector();
    private readonly Dictionary<BindIndex, IBinding> _bindings = [];

    public Container()
    {
        // Binds itself, so that injected objects can ask for either half of the container.
        Bind<IResolver>().ToInstance(this).AsSingleton().Conclude();
        Bind<IBinder>().ToInstance(this).AsSingleton().Conclude();
    }

    public IBinding Bind(Type type) => new Binding(type, BindResolver);

    public IBinding Bind<T>() => Bind(typeof(T));

    public bool Unbind(Type type, object? id = null) => _bindings.Remove(new BindIndex(type, id));

    public bool Unbind<T>(object? id = null) => Unbind(typeof(T), id);

    public bool CanResolve(Type type, object? id = null) => _bindings.ContainsKey(new BindIndex(type, id));

    public bool CanResolve<T>(object? id = null) => CanResolve(typeof(T), id);

    public object? Resolve(Type type, object? id = null)
    {
        if (!_bindings.TryGetValue(new BindIndex(type, id), out IBinding? binding))
        {
            Log.Exception(new BindingException(
                type, id, $"Binding of type <b>{type.Name}</b> with id <b>{id}</b> does not exist in the Container. Default value is returned."));
            return null;
        }
        // A binding may have been entered without a provider; it then gives null.
        object? instance = binding.provider?.GetInstance();
        // Runs at each resolve unless the provider says the object was cached, so a plain
        // ToInstance object is injected again every time.
        _injector.TryInject(instance, binding, this);
        return instance;
    }

    /// <summary>
    /// Null becomes the default of T. An object that doesn't fit T fails at the cast, since
    /// bindings with a reported misfit are still entered.
    /// </summary>
    public T Resolve<T>(object? id = null) => Resolve(typeof(T), id) is { } instance ? (T)instance : default!;

    public object?[] ResolveAll(Type type) => Array.ConvertAll(IndexesOf(type), index => Resolve(type, index.id));

    public object?[] ResolveAll(Type type, object[] ids) => Array.ConvertAll(ids, id => Resolve(type, id));

    public T[] ResolveAll<T>() => Array.ConvertAll(IndexesOf(typeof(T)), index => Resolve<T>(index.id));

    public T[] ResolveAll<T>(object[] ids) => Array.ConvertAll(ids, Resolve<T>);

    /// <summary>
    /// With a transient provider the object returned is not the one that was tested, and objects
    /// are made for rejected entries too.
    /// </summary>
    public T[] ResolveAll<T>(Predicate<T> predicate) =>
        [.. IndexesOf(typeof(T)).Where(index => predicate(Resolve<T>(index.id))).Select(index => Resolve<T>(index.id))];

    protected void BindResolver(IBinding binding)
    {
        (Type type, object? id) = (binding.contractType, binding.id);
        // Logged only: the binding is still entered below.
        if (binding.provider is null)
        {
            Log.Exception(new BindingException(
                type, $"Attempt to bind {binding} without a <b>IProvider</b>. Bind the <b>IBinding</b> to a concrete class first."));
        }
        // A new singleton first clears its type, so it replaces an older one. Any other newcomer
        // leaves the singleton in place: with id "a" it is reported and entered beside it, without
        // an id it is reported twice and not entered.
        if (binding.lifestyle == Lifestyle.Singleton) MakeRoomFor(binding);
        ReportSingleton(new BindIndex(type, null), binding);
        if (_bindings.TryAdd(new BindIndex(binding), binding)) return;
        Log.Exception(new BindingException(type, id,
            $"<b>IBinding</b> of type <b>{type.FullName}</b> with id <b>{id}</b> already exists in the <b>Container</b>. "
            + $"Please call Unbind with the <b>{type.FullName}</b> and <b>{id}</b> if you wish to replace the binding."));
    }

    /// <summary>
    /// Scans all keys and copies the matches, so callers can change the bindings while they go
    /// through the result.
    /// </summary>
    private BindIndex[] IndexesOf(Type type) => [.. _bindings.Keys.Where(index => index.type == type)];

    private void MakeRoomFor(IBinding singleton)
    {
        foreach (BindIndex index in IndexesOf(singleton.contractType))
        {
            ReportSingleton(index, singleton);
            Log.Info($"{singleton} is <b>Singleton</b> - the <b>IBindings</b> of type <b>{index.type}</b> with id <b>{index.id}</b> will be removed.");
            _bindings.Remove(index);
        }
    }

    /// <summary>
    /// Logs if the binding at this index is a singleton, and never stops the newcomer.
    /// </summary>
    private void ReportSingleton(BindIndex index, IBinding newcomer)
    {
        if (_bindings.GetValueOrDefault(index) is not { lifestyle: Lifestyle.Singleton }) return;
        Log.Exception(new BindingException(
            index.type, newcomer.id, $"A singleton <b>IBinding of type <b>{index.type.FullName}</b> already exists in the <b>Container</b>"));
    }
}

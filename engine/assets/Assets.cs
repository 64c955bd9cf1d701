using System.Collections.Concurrent;

namespace Lantern;

/// <summary>
/// Everything authored that a file or the program asks for by id. The engine knows sprites, sounds, templates and animations;
/// the game adds its own kinds, such as data records, with <see cref="Provide{T}"/>.
/// </summary>
public static class Assets
{
    private static ConcurrentDictionary<Type, Provider> Providers => ProcessState.Of<State>().Providers;

    public static Sprite Sprite(string name) => SpriteStore.Find(name) ?? throw Unknown(typeof(Sprite), name);

    public static T Load<T>(string id) where T : class => (T)Load(typeof(T), id);

    public static object Load(Type type, string id) => Find(type, id) ?? throw Unknown(type, id);

    public static bool Has(Type type, string id) => Find(type, id) != null;

    /// <summary>Tells where assets of a kind of the game's own come from. The function gives null for an unknown id.</summary>
    public static void Provide<T>(Func<string, T?> find) where T : class => Providers[typeof(T)] = new Provider(find);

    private static object? Find(Type type, string id)
    {
        if (Providers.TryGetValue(type, out Provider? provider))
            return provider.Find(id);
        // A field of a base class takes whatever fits, and one provider may serve many classes.
        foreach ((Type provided, Provider other) in Providers)
        {
            if ((provided.IsAssignableTo(type) || type.IsAssignableTo(provided)) && other.Find(id) is { } found && type.IsInstanceOfType(found))
                return found;
        }
        return null;
    }

    private static KeyNotFoundException Unknown(Type type, string id) => new($"There is no {type.Name} \"{id}\".");

    private sealed record Provider(Func<string, object?> Find);

    private sealed class State
    {
        public readonly ConcurrentDictionary<Type, Provider> Providers = new()
        {
            [typeof(Sprite)] = new(SpriteStore.Find),
            [typeof(SoundClip)] = new(SoundStore.Find),
            [typeof(Template)] = new(id => Templates.Has(id) ? Templates.Get(id) : null),
            [typeof(AnimationClip)] = new(id => TemplateLibrary.Current.Animations.Clip(id)),
            [typeof(AnimationGraph)] = new(id => TemplateLibrary.Current.Animations.Graph(id)),
        };
    }
}

using System.Text.Json.Serialization;

namespace Veltrane;

/// <summary>
/// A piece of art, a template or another asset that a record names. It is loaded when it is first asked for,
/// so a record costs nothing until it is shown. Code can put a ready asset in its place.
/// </summary>
[JsonConverter(typeof(NamedConverter))]
public readonly record struct Named<T> where T : class
{
    private readonly T? _asset;

    public Named(string? name) => Name = name;

    public Named(T? asset) => _asset = asset;

    public string? Name { get; }

    public bool Exists => _asset != null || !string.IsNullOrEmpty(Name);

    public T? Asset => _asset ?? (string.IsNullOrEmpty(Name) ? null : Assets.Load<T>(Name));

    /// <summary>Reads "@id", as templates have it.</summary>
    public static Named<T> Parse(string id)
    {
        string name = id.TrimStart('@');
        bool isKnown = typeof(T) == typeof(Template) ? Templates.Has(name) : Assets.Has(typeof(T), name);
        return isKnown ? new Named<T>(name) : throw new FormatException($"there is no {typeof(T).Name} \"{name}\"");
    }

    public static implicit operator T?(Named<T> named) => named.Asset;

    public static implicit operator Named<T>(T? asset) => new(asset);
}

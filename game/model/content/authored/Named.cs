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

    public static implicit operator T?(Named<T> named) => named.Asset;

    public static implicit operator Named<T>(T? asset) => new(asset);
}

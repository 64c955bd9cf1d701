using System.Text.Json;
using System.Text.Json.Serialization;

namespace Veltrane;

/// <summary>Reads an asset that stands inside another one and says by its `kind` which class it is.</summary>
internal sealed class KindConverter<T> : JsonConverter<T> where T : class, IDataAsset
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        Type kind = AuthoredData.KindAt(reader);
        return JsonSerializer.Deserialize(ref reader, kind, options) as T ?? throw new JsonException($"{kind.Name} is no {typeof(T).Name}");
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        throw new NotSupportedException("Authored data is only read.");
}

using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Core.Json;

namespace Features.GamePass;

/// <summary>
/// The wire form as the season pass needs it: the members of its records are properties, some of them declared with
/// interfaces. What isn't the pass's own, such as an answer's error, keeps the usual form.
/// </summary>
public static class GamePassJson
{
    public static readonly JsonSerializerOptions Writer = With(new AsItsClassConverter());

    public static readonly JsonSerializerOptions Reader = With(new JsonConvertCastToConverter());

    public static string Write(object record) => JsonSerializer.Serialize(record, Writer);

    /// <summary>Null for an empty text; any other that isn't such a record is an error.</summary>
    public static T? Read<T>(string text) where T : class => text.Length == 0 ? null : JsonSerializer.Deserialize<T>(text, Reader);

    private static bool IsOwn(Type type) => type.Namespace == typeof(GamePassJson).Namespace;

    private static JsonSerializerOptions With(JsonConverter converter) => new(JsonForms.Wire)
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepUsualForm } },
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        Converters = { converter },
    };

    private static void KeepUsualForm(JsonTypeInfo info)
    {
        if (!IsOwn(info.Type)) FieldContract.Apply(info, field => field.Name);
    }

    /// <summary>Left to itself, the writer would only write what the interface declares.</summary>
    private sealed class AsItsClassConverter : JsonConverter<object>
    {
        public override bool CanConvert(Type typeToConvert) => typeToConvert.IsInterface && IsOwn(typeToConvert);

        public override object Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            throw new NotSupportedException("These settings only write.");

        public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value, value.GetType(), options);
    }
}

/*
 * Lets System.Text.Json store a Named<T> as a plain string: CanConvert picks out the closed
 * generic types, and CreateConverter builds the matching Of<T> by reflection.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Veltrane;

/// <summary>An asset is its name in JSON, with or without the @ that templates put before it.</summary>
internal sealed class NamedConverter : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Named<>);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Of<>).MakeGenericType(type.GetGenericArguments()))!;

    private sealed class Of<T> : JsonConverter<Named<T>> where T : class
    {
        /// <summary>
        /// A JSON null gives a null name. Unlike Named&lt;T&gt;.Parse, this doesn't check that the
        /// name exists.
        /// </summary>
        public override Named<T> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new(reader.GetString()?.TrimStart('@'));

        /// <summary>
        /// Writes the name without touching Asset, so saving loads nothing.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, Named<T> value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.Name);
    }
}

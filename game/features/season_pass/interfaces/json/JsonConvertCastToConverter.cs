/*
 * Builds marked records by reflection, since the serializer can't create a property declared with
 * an interface. Read takes in the whole JSON value, then hands an object to ReadRecord and an
 * array to ReadList. Nested members are deserialized with the same options, so marked records
 * inside them come back through this converter. JsonConvertCastToAttribute names the class to read
 * where the declared type won't do.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Features.GamePass;

/// <summary>
/// Reads the marked records, and lists of them, property by property and by their exact names. Fields are left alone,
/// a missing member is null or zero, and an empty list is no list.
/// </summary>
public sealed class JsonConvertCastToConverter : JsonConverter<object>
{
    public override bool CanConvert(Type typeToConvert) =>
        IsMarked(typeToConvert) || (typeToConvert.IsAssignableTo(typeof(IEnumerable)) && IsMarked(ElementOf(typeToConvert)));

    /// <summary>
    /// A JSON null doesn't arrive here: the serializer itself turns it into null, as HandleNull
    /// isn't overridden.
    /// </summary>
    public override object? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => reader.TokenType switch
    {
        JsonTokenType.StartObject => ReadRecord(JsonElement.ParseValue(ref reader), typeToConvert, options),
        JsonTokenType.StartArray => ReadList(JsonElement.ParseValue(ref reader), typeToConvert, options),
        var other => throw new JsonException($"Unexpected token when deserializing: {other}"),
    };

    /// <summary>
    /// GamePassJson.Writer doesn't contain this converter; passing on the given options could lead
    /// straight back here without end.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value, GamePassJson.Writer);

    private static bool IsMarked(Type? type) => type?.IsAssignableTo(typeof(IJsonConvertableWithInterface)) == true;

    /// <summary>
    /// An array gives its element type, a generic type its first argument: List&lt;ITrackState&gt;
    /// gives ITrackState. Null when it is neither.
    /// </summary>
    private static Type? ElementOf(Type type) => type.GetElementType() ?? type.GenericTypeArguments.FirstOrDefault();

    private static object ReadRecord(JsonElement json, Type type, JsonSerializerOptions options)
    {
        object record = Activator.CreateInstance(type)!;
        // Every public property is set, found or not, so a default from the record's initializer
        // is overwritten when the member is missing. A property without a setter would make
        // SetValue throw.
        foreach (PropertyInfo property in type.GetProperties())
        {
            Type? concrete = property.GetCustomAttribute<JsonConvertCastToAttribute>()?.ConcreteType;
            object? value = json.TryGetProperty(property.Name, out JsonElement member) ? member.Deserialize(concrete ?? property.PropertyType, options) : null;
            if (concrete is not null && property.PropertyType.IsAssignableTo(typeof(IEnumerable)))
            {
                // A missing member, a null and an empty array all end here, because ReadList
                // returns null for an empty one.
                if (value is not IList { Count: > 0 } items) throw new JsonException($"{type.Name}.{property.Name} holds nothing.");
                // A List<TrackState> can't be assigned to a property of type List<ITrackState>, so
                // the items move into a new list of the declared element type.
                value = ListOf(ElementOf(property.PropertyType)!, items);
            }
            property.SetValue(record, value);
        }
        return record;
    }

    private static IList? ReadList(JsonElement json, Type type, JsonSerializerOptions options)
    {
        if (json.GetArrayLength() == 0) return null;
        Type element = ElementOf(type) ?? throw new JsonException($"Cannot determine element type for array of type {type.Name}.");
        return ListOf(element, json.EnumerateArray().Select(item => item.Deserialize(element, options)));
    }

    private static IList ListOf(Type element, IEnumerable items)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element))!;
        foreach (object? item in items) list.Add(item);
        return list;
    }
}

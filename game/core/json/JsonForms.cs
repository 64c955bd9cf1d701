using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Veltrane;

namespace Core.Json;

/// <summary>
/// How the game's records become JSON and come back. In both forms an object's members are its fields,
/// private ones too, and never its properties. Data of the server that is no record of the game's is read as nodes.
/// </summary>
public static class JsonForms
{
    /// <summary>
    /// The save, and everything else that goes to the game server or comes from it. Members have the fields' own names;
    /// unknown ones are dropped, missing ones keep their defaults, and numbers may come in quotes.
    /// </summary>
    public static readonly JsonSerializerOptions Wire = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { info => FieldContract.Apply(info, field => field.Name) } },
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new JsonStringEnumConverter(), new UtcDateTimeConverter() },
        MaxDepth = 20,
    };

    /// <summary>
    /// What designers write. A member's name is the field's without its leading underscore, beginning small;
    /// an unknown member is an error.
    /// </summary>
    public static readonly JsonSerializerOptions Authored = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver
        {
            Modifiers = { info => FieldContract.Apply(info, AuthoredName), AllowKind },
        },
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false), AuthoredText.Color, AuthoredText.Vector2, AuthoredText.Vector3 },
    };

    private static string AuthoredName(FieldInfo field) => JsonNamingPolicy.CamelCase.ConvertName(field.Name.TrimStart('_'));

    // The kind has been read before, to find the class.
    private static void AllowKind(JsonTypeInfo info)
    {
        if (info.Kind == JsonTypeInfoKind.Object && info.Type.IsAssignableTo(typeof(IDataAsset)))
            info.Properties.Add(info.CreateJsonPropertyInfo(typeof(string), "kind"));
    }
}

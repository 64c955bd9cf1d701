using System.Text.Json;

namespace Core.Json;

/// <summary>Reads and writes arrays that are stored as an object with the one member "Items".</summary>
public static class JsonHelper
{
    private static readonly JsonSerializerOptions _indented = new(JsonForms.Wire) { WriteIndented = true };

    public static T[] FromJson<T>(string json) => JsonSerializer.Deserialize<Wrapper<T>>(json, JsonForms.Wire)!.Items;

    public static string ToJson<T>(T[] array, bool prettyPrint = false) =>
        JsonSerializer.Serialize(new Wrapper<T> { Items = array }, prettyPrint ? _indented : JsonForms.Wire);

    private sealed class Wrapper<T>
    {
        public T[] Items = [];
    }
}

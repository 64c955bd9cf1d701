using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Core.Json;

namespace Server;

/// <summary>Finds the damage that reading a record forgives: a null in the place of a branch or list, and a misspelt key.</summary>
internal static class RecordShape
{
    private static readonly ConcurrentDictionary<Type, Member[]> Members = [];

    /// <exception cref="JsonException">The data would be read as a record that the game can't use.</exception>
    public static void Check(JsonObject data, Type record)
    {
        Member[] members = Members.GetOrAdd(record, MembersOf);
        foreach ((string key, JsonNode? value) in data)
        {
            if (Array.Find(members, member => member.Name == key) is { } known)
            {
                if (value is null && known.IsAlwaysSet) throw new JsonException($"{data.GetPath()}.{key} is null.");
                CheckInside(value, known.Declared);
            }
            // Other versions add and drop members, but don't change one letter of a name.
            else if (Array.Find(members, member => DifferInOneLetter(member.Name, key) && !data.ContainsKey(member.Name)) is { } meant)
            {
                throw new JsonException($"{data.GetPath()}.{key} stands in the place of {meant.Name}.");
            }
        }
    }

    private static void CheckInside(JsonNode? value, NullabilityInfo declared)
    {
        if (!declared.Type.IsAssignableTo(typeof(IEnumerable)))
        {
            if (value is JsonObject record) Check(record, declared.Type);
            return;
        }
        if ((declared.ElementType ?? declared.GenericTypeArguments.LastOrDefault()) is not { } element) return;
        foreach (JsonNode? item in value is JsonObject map ? map.Select(entry => entry.Value) : value as JsonArray ?? [])
        {
            if (item is null && NeedsValue(element)) throw new JsonException($"{value!.GetPath()} holds a null.");
            CheckInside(item, element);
        }
    }

    private static Member[] MembersOf(Type record)
    {
        var nullability = new NullabilityInfoContext();
        object? fresh = JsonForms.Wire.GetTypeInfo(record).CreateObject?.Invoke();
        return
        [
            .. from field in FieldContract.FieldsOf(record)
               let declared = nullability.Create(field)
               select new Member(field.Name, declared, NeedsValue(declared) && fresh is not null && field.GetValue(fresh) is not null),
        ];
    }

    /// <summary>A missing text does less harm than giving up the save for it.</summary>
    private static bool NeedsValue(NullabilityInfo declared) => declared.ReadState == NullabilityState.NotNull && declared.Type != typeof(string);

    private static bool DifferInOneLetter(string one, string other) =>
        one.Length == other.Length && one.Zip(other).Count(letters => letters.First != letters.Second) == 1;

    private sealed record Member(string Name, NullabilityInfo Declared, bool IsAlwaysSet);
}

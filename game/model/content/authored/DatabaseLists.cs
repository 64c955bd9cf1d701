/*
 * Distributes authored records over the array fields of a database by reflection. Fill gathers the
 * records in one list per field and writes the arrays only at the end, so a record that is refused
 * leaves the database untouched.
 */
using System.Reflection;
using Core.Json;

namespace Veltrane;

/// <summary>Sorts records into the arrays of a database: each goes to the one array that takes its type.</summary>
internal static class DatabaseLists
{
    public static void Fill(IDataAsset database, List<AuthoredRecord> records)
    {
        var lists = FieldContract.FieldsOf(database.GetType())
            .Where(field => field.FieldType.IsArray && field.FieldType.GetElementType()!.IsAssignableTo(typeof(IDataAsset)))
            .ToDictionary(field => field, _ => new List<IDataAsset?>());
        var listOfType = new Dictionary<Type, List<IDataAsset?>>();

        foreach (var record in records)
        {
            var type = record.Asset.GetType();
            // The list is looked up once per concrete type and then remembered. No matching field
            // gives a null list and the error below; two matching fields make SingleOrDefault
            // throw.
            if (!listOfType.TryGetValue(type, out var list))
                listOfType[type] = list = lists.SingleOrDefault(entry => type.IsAssignableTo(entry.Key.FieldType.GetElementType())).Value
                    ?? throw new DataException($"{record.Place}: a {database.GetType().Name} has no place for a {type.Name}");
            if (record.Asset is IHasSlot { slot: var slot })
                PutAt(slot, list, record);
            else
                list.Add(record.Asset);
        }

        // A field that got no records receives an empty array in place of its former value.
        foreach (var (field, list) in lists) field.SetValue(database, ToArray(list, field));
    }

    /// <summary>
    /// Pads with nulls up to the slot: slot 3 in a list of one entry grows it to four, and slots
    /// that stay unfilled remain null in the array.
    /// </summary>
    private static void PutAt(int slot, List<IDataAsset?> list, AuthoredRecord record)
    {
        while (list.Count <= slot) list.Add(null);
        if (list[slot] != null) throw new DataException($"{record.Place}: slot {slot} is taken already");
        list[slot] = record.Asset;
    }

    private static Array ToArray(List<IDataAsset?> list, FieldInfo field)
    {
        // The array needs the field's own element type, or SetValue in Fill would reject it.
        var array = Array.CreateInstance(field.FieldType.GetElementType()!, list.Count);
        for (var i = 0; i < list.Count; i++) array.SetValue(list[i], i);
        return array;
    }
}

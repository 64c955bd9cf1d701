using Veltrane;

namespace Extensions;

public static class CollectionExtensions
{
    /// <summary>The stored value; a missing one, or a null, is made and stored first.</summary>
    public static TValue DefaultGet<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key, Func<TValue>? newInstance = null)
    {
        if (dictionary.TryGetValue(key, out TValue? value) && value is not null) return value;
        return dictionary[key] = newInstance is null ? Activator.CreateInstance<TValue>() : newInstance();
    }

    /// <summary>The element at the index, made when it is null. A list that is too short is first filled up with nulls.</summary>
    public static T DefaultGet<T>(this List<T> list, int index, Func<T>? newInstance = null)
    {
        if (index < 0) throw new IndexOutOfRangeException("Key was " + index);
        while (list.Count <= index) list.Add(default!);
        return list[index] ??= newInstance is null ? Activator.CreateInstance<T>() : newInstance();
    }

    /// <summary>The stored value. The error for a missing key tells which dictionary it was.</summary>
    public static TValue VerboseGet<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> dictionary, TKey key, string description) =>
        dictionary.TryGetValue(key, out TValue? value)
            ? value
            : throw new KeyNotFoundException($"Dictionary '{description}' of {typeof(TKey).Name}>{typeof(TValue).Name} didn't have key {key}");

    /// <summary>The texts of the elements for a log line, or "EMPTY".</summary>
    public static string PrettyString<T>(this IEnumerable<T>? elements, Func<T, string?> getter)
    {
        string?[] texts = [.. elements?.Select(getter) ?? []];
        return texts.Length == 0 ? "EMPTY" : string.Join(", ", texts);
    }

    /// <summary>Shuffles the list in place.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (int i = 0; i < list.Count - 1; i++)
        {
            int j = Chance.Range(i, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>One amount for each currency, in the order of their first appearance.</summary>
    public static List<CurrencyAmount> CombineAmounts(this IEnumerable<CurrencyAmount> amounts) =>
        [.. amounts.GroupBy(amount => amount.currencyId, (id, same) => new CurrencyAmount(id, same.Sum(amount => amount.currencyAmount), false))];

    public static List<T> RemoveDuplicates<T>(this IEnumerable<T> elements) => [.. elements.Distinct()];

    /// <summary>Any one of the elements.</summary>
    public static T Random<T>(this IEnumerable<T>? elements)
    {
        if (elements is null) throw new ArgumentException("Enumerable was null!");
        List<T> list = [.. elements];
        if (list.Count == 0) throw new IndexOutOfRangeException("Collection of length 0 provided!");
        return list[Chance.Range(0, list.Count)];
    }
}

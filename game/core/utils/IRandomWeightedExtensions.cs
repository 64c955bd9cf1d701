namespace Veltrane;

public static class IRandomWeightedExtensions
{
    /// <summary>Draws an item by weight; the same items and seed always give the same one. Null when there is none.</summary>
    public static T? GetRandomWeightedElement<T>(this T?[] items, int randomSeed) where T : class, IRandomWeighted
    {
        int total = 0;
        foreach (T? item in items) total += item?.randomWeight ?? 0;
        int roll = new Random(randomSeed).Next(0, total + 1);
        foreach (T? item in items)
        {
            if (item is null) continue;
            roll -= item.randomWeight;
            if (roll <= 0) return item;
        }
        return null;
    }

    public static T? GetRandomWeightedElement<T>(this T?[] items) where T : class, IRandomWeighted =>
        items.GetRandomWeightedElement(Chance.Range(0, int.MaxValue));

    /// <summary>A copy without the first elements that equal the item, at most so many of them.</summary>
    public static T[] RemoveItem<T>(this T[] items, T itemToRemove, int maxNumberToRemove) where T : IRandomWeighted
    {
        List<T> rest = [];
        foreach (T item in items)
        {
            if (maxNumberToRemove > 0 && item.Equals(itemToRemove)) maxNumberToRemove--;
            else rest.Add(item);
        }
        return [.. rest];
    }
}

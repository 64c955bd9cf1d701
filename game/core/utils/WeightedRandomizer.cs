/*
 * Rolls a number against the sum of the weights, then walks the items in ascending order of
 * weight, subtracting each weight until the roll falls below one.
 */
namespace Core.Utils;

/// <summary>Draws items in proportion to their weights.</summary>
public class WeightedRandomizer<T>(Dictionary<T, int> weights) where T : notnull
{
    public T Take() => Take(weights);

    public T Take(Dictionary<T, int> weights)
    {
        KeyValuePair<T, int>[] ascending = [.. weights.OrderBy(pair => pair.Value)];
        if (ascending.Length == 0) throw new IndexOutOfRangeException("There is nothing to draw from.");
        int roll = Chance.Range(0, ascending.Sum(pair => pair.Value));
        foreach ((T item, int weight) in ascending)
        {
            // With weights 1 and 3, a roll of 0 takes the first item and 1 to 3 the second.
            if (roll < weight) return item;
            roll -= weight;
        }
        return ascending[^1].Key;
    }
}

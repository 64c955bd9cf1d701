namespace Core.Analytics;

/// <summary>A reward that the player has placed in a collection.</summary>
public class CollectionItemInfo
{
    public string? CurrencyID;
}

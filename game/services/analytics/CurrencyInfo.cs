namespace Core.Analytics;

/// <summary>A card that the player owns.</summary>
public class CurrencyInfo
{
    public string id = "";
    public int lvl;
    public int qty;

    /// <summary>With those that its levels have used up.</summary>
    public int total_earned;
}

namespace Veltrane;

public class CollectionItemData
{
    /// <summary>The place at which it was added, from 1.</summary>
    public int Order;
    public string? CurrencyID;

    /// <summary>Its placement has been shown to the player.</summary>
    public bool AnimationShown;
}

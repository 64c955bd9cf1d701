namespace Veltrane;

/// <summary>How the store shows a currency pack of up to this size.</summary>
public struct PurchaseTier
{
    public int amount;

    [Phrase]
    public string? displayName;

    /// <summary>The store shows a banner when it is not blank.</summary>
    [Phrase]
    public string? bannerMessage;
    public Named<Sprite> thumbnail;
}

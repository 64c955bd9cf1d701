namespace Veltrane;

/// <summary>How the store shows a currency pack of up to this size.</summary>
public struct PurchaseTier
{
    public int amount;

    /// <summary>Localization key.</summary>
    public string? displayName;

    /// <summary>Localization key; the store shows a banner when it is not blank.</summary>
    public string? bannerMessage;
    public Named<Sprite> thumbnail;
}

namespace Veltrane;

/// <summary>How the store shows a currency pack from one size on.</summary>
public struct PurchaseTier
{
    public int amount;

    /// <summary>Localization key.</summary>
    public string? displayName;

    /// <summary>Localization key; the store shows a banner when it is not blank.</summary>
    public string? bannerMessage;
}

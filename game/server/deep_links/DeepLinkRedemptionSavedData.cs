namespace Server;

/// <summary>A link that the player has redeemed.</summary>
public class DeepLinkRedemptionSavedData
{
    public string? uid;
    public string? deepLinkUrlId;
    public string? deepLinkId;
    public object? ts;
}

using Veltrane;

namespace Server;

/// <summary>What the server knows of the player.</summary>
public class PlayerDataObject
{
    /// <summary>The player's id on the server.</summary>
    public string uid = "";
    public string name = "";
    public string? email;
    public string? emailStatus;

    /// <summary>The player's progress; null for a new account.</summary>
    public PlayerSaveRoot? gameState;
    public CustomNameSettings? customNameSettings;

    /// <summary>The links that the player has redeemed, by id.</summary>
    public Dictionary<string, DeepLinkRedemptionSavedData> deepLinksHistory = [];
    public HelpShiftData? helpShiftData;
    public int daysSinceAccountCreated;
    public UserStreakData? userStreakData;
    public EmailCollectionModalSessionData? EmailCollectionModalSessionData;

    public bool HasEmailBeenCollected() => !string.IsNullOrEmpty(emailStatus) && !string.IsNullOrEmpty(email);
}

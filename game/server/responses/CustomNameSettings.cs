namespace Server;

/// <summary>What the player's chosen name came from, and whether it may change. Switches are "True" or "False".</summary>
public class CustomNameSettings : ServerResponseDataObject
{
    public string? customNameOrigin;
    public string? preventNameChanges;
    public string? hasUsedFreeNameChange;
}

namespace Veltrane;

/// <summary>Which content the player is in. Only setting a content writes it.</summary>
public class UserSavedData
{
    public bool inEvent;
    public string contentId = "";
}

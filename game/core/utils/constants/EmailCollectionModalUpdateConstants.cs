namespace Core.Utils.Constants;

public static class EmailCollectionModalUpdateConstants
{
    /// <summary>Preference: 1 once the player has dismissed the prompt, 0 again with the next update for the server.</summary>
    public const string EMAIL_COLLECTION_MODAL_DISMISSED_KEY = "emailCollectionModalDismissedState";
}

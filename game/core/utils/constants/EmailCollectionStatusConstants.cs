namespace Core.Utils.Constants;

/// <summary>How far the player's sign-up for the letters is.</summary>
public static class EmailCollectionStatusConstants
{
    public const string EMAIL_STATUS_PENDING = "pending";
    public const string EMAIL_STATUS_CONFIRMED = "confirmed";
    public const string EMAIL_STATUS_REWARDED = "rewarded";
    public const string EMAIL_STATUS_UNCONFIRMED = "unconfirmed";
}

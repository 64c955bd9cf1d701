namespace Server;

public enum AccountType
{
    /// <summary>No save has been uploaded yet.</summary>
    UNKNOWN = 0,

    /// <summary>Somebody who works on the game.</summary>
    INTERNAL_VUXO_ACCOUNT = 1,
    PLAYER = 2,
    FIREBASE_TEST_LAB = 3,
}

namespace Server;

/// <summary>Whether the pop-up that asks for an e-mail address may come again.</summary>
public class EmailCollectionModalSessionData
{
    public bool ServerReportsTimeoutCleared;

    /// <summary>In milliseconds since 1970.</summary>
    public string? ServerUTCTimeStampNow;
    public int DismissedCount;
}

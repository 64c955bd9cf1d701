namespace Server;

/// <summary>Something that happened to the player elsewhere, as the server tells it until it is acknowledged.</summary>
public class UserMessageObject
{
    public string _id = "";
    public string type = "";

    /// <summary>The record of the message's type, as JSON text.</summary>
    public string dataJson = "";
}

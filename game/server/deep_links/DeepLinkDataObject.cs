namespace Server;

/// <summary>A reward link, all of it as text.</summary>
public class DeepLinkDataObject
{
    public string deepLinkId = "";
    public string mediaSource = "";
    public string currencyId = "";
    public string currencyAmount = "";
    public string expiryDateString = "";
    public string originalDeepLinkString = "";
}

/// <summary>What a link's message is written from.</summary>
public class DeepLinkDataObjectWrapper
{
    public DeepLinkDataObject? deepLinkDataObject;
}

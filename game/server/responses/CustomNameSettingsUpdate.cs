namespace Server;

/// <summary>Answers the wish for another name.</summary>
public class CustomNameSettingsUpdate : ServerResponseDataObject
{
    public string? verified;
    public CustomNameSettingsUpdateResultData? resultData;
}

public class CustomNameSettingsUpdateResultData
{
    public string? code;
    public string? message;

    /// <summary>The phrase that tells the player.</summary>
    public string? lockey;
    public List<ProfanityTermData>? profanityfound;
}

public class ProfanityTermData
{
    public string? language;
    public string? word;
}

namespace Core;

/// <summary>The news that the player can read.</summary>
public class NewsFeatureService
{
    /// <summary>Asks the map's button to hide at its next step.</summary>
    public bool HideNewsButtonOnMap;

    /// <summary>Whether the map shows the button.</summary>
    public bool IsNewsButtonOnMap;
}

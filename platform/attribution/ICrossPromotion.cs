namespace Platform.Attribution;

/// <summary>The attribution service's way to other games.</summary>
public interface ICrossPromotion
{
    void RecordImpression(string appId, string campaign, IReadOnlyDictionary<string, string> parameters);

    /// <summary>Counts the click, and gives the address of the game's page in the store.</summary>
    Task<string> AttributeClickAsync(string appId, string campaign, IReadOnlyDictionary<string, string> parameters);
}

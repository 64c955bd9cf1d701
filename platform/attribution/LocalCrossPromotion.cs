namespace Platform.Attribution;

/// <summary>Counts nothing. The store page of a.b.name is the page games/name of our own site.</summary>
public sealed class LocalCrossPromotion(string site) : ICrossPromotion
{
    public void RecordImpression(string appId, string campaign, IReadOnlyDictionary<string, string> parameters)
    {
    }

    public Task<string> AttributeClickAsync(string appId, string campaign, IReadOnlyDictionary<string, string> parameters) =>
        Task.FromResult($"{site}/games/{appId.Split('.')[^1]}");
}

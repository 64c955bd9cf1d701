namespace Veltrane;

/// <summary>Name, colours and icon with which cards of a rarity are shown.</summary>
public class RarityVisualData : IVisualData
{
    private readonly string _id = "";

    public string id => _id;
}

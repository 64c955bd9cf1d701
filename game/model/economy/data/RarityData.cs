/*
 * Holds a rarity's id, its default exchange value and its game-specific additions. It is a tag as
 * well, so it can be used wherever currencies are grouped by tag.
 */
namespace Veltrane;

public class RarityData : VisualEntityData<RarityVisualData>, IRarityData, ITagData
{
    /// <summary>
    /// Replaced by the constructors that take an id; only a record made without one keeps the
    /// generated id.
    /// </summary>
    private string _id = Chance.NewId().ToString();
    private double _defaultExchangeValue = 1;
    private RarityExtendedData _rarityExtendedData = new();

    public RarityData()
    {
    }

    public RarityData(string id, double defaultExchangeValue)
        : this(id, defaultExchangeValue, new RarityExtendedData())
    {
    }

    public RarityData(string id, double defaultExchangeValue, RarityExtendedData rarityExtendedData)
    {
        _id = id;
        _defaultExchangeValue = defaultExchangeValue;
        _rarityExtendedData = rarityExtendedData;
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public double defaultExchangeValue => _defaultExchangeValue;

    public RarityExtendedData rarityExtendedData => _rarityExtendedData;
}

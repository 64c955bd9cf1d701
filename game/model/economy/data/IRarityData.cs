namespace Veltrane;

public interface IRarityData : IStaticData, IVisualEntityData<RarityVisualData>
{
    /// <summary>The exchange value of a currency of this rarity that sets none of its own.</summary>
    double defaultExchangeValue { get; }

    RarityExtendedData rarityExtendedData { get; }
}

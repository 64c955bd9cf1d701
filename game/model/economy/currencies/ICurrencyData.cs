namespace Veltrane;

public interface ICurrencyData : IStaticData, IUnlockableData, IVisualEntityData<ICurrencyVisualData>
{
    string rarityId { get; }

    string[] tagIds { get; }

    /// <summary>The currency's own exchange value; 0 or less leaves it to the rarity.</summary>
    double customExchangeValue { get; }

    CurrencyType CurrencyType { get; }
}

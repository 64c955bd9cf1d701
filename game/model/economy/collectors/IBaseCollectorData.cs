namespace Veltrane;

public interface IBaseCollectorData : IStaticData, IModifiableData
{
    /// <summary>The collector's cards; the first one is its own.</summary>
    string[] associatedUpgradeableCurrencyIds { get; }
}

namespace Veltrane;

public interface IGeneratorData : IStaticData, IModifiableData, IVisualEntityData<IGeneratorVisualData>
{
    string[] associatedCharacterIds { get; }

    /// <summary>The cards of the business, which its purchase marks as obtained.</summary>
    string[] associatedUpgradeableCurrencyIds { get; }
    GeneratorRequirementIncrementData requirementIncrements { get; }
}

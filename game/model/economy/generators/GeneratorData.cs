/*
 * Describes a business apart from its numbers: its id, its characters and cards by id, and its
 * requirement increments. The constructors fill the fields and the properties only read them;
 * visuals come separately through the base class, set by the asset while it loads. After the
 * parameterless constructor the id is null until something fills it.
 */
namespace Veltrane;

[Serializable]
public class GeneratorData : VisualEntityData<IGeneratorVisualData>, IGeneratorData
{
    private string _id = null!;
    [GuidReference(typeof(ICharacterData))]
    private string[] _associatedCharacterIds = [];
    [GuidReference(typeof(IUpgradeableCurrencyData))]
    private string[] _associatedCurrencyIds = [];
    private bool _isContentSpecific = true;
    private GeneratorRequirementIncrementData _requirementIncrements = new();

    public GeneratorData()
    {
    }

    public GeneratorData(
        string id, string[] associatedCharacterIds, string[] associatedCurrencyIds, bool isContentSpecific,
        GeneratorRequirementIncrementData requirementIncrements)
    {
        // The copy constructor also ends here, with a new id but the other object's arrays and
        // increments, so editing those in place changes both.
        _id = id;
        _associatedCharacterIds = associatedCharacterIds;
        _associatedCurrencyIds = associatedCurrencyIds;
        _isContentSpecific = isContentSpecific;
        _requirementIncrements = requirementIncrements;
    }

    public GeneratorData(
        string id, string[] associatedCharacterIds, string[] associatedCurrencyIds, bool isContentSpecific,
        GeneratorRequirementIncrementData requirementIncrements, GeneratorExtendedData extendedData)
        : this(id, associatedCharacterIds, associatedCurrencyIds, isContentSpecific, requirementIncrements)
    {
    }

    /// <summary>A copy with an id of its own.</summary>
    public GeneratorData(GeneratorData other)
        : this(
            Chance.NewId().ToString(), other._associatedCharacterIds, other._associatedCurrencyIds,
            other._isContentSpecific, other._requirementIncrements)
    {
    }

    public string id => _id;
    /// <summary>
    /// The same value as id, so a new id also changes what the business is known by as a
    /// modifiable.
    /// </summary>
    public string modifiableId => _id;
    public string[] associatedCharacterIds => _associatedCharacterIds;
    public string[] associatedUpgradeableCurrencyIds => _associatedCurrencyIds;
    public bool isContentSpecific => _isContentSpecific;
    public GeneratorRequirementIncrementData requirementIncrements => _requirementIncrements;
}

public class GeneratorExtendedData;

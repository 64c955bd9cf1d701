/*
 * Lists the unit targets of a business by id, in the order in which GeneratorUnitTargetSequence
 * resolves them. The parameterless and the copy constructor keep the generated id; the others
 * replace it with the given one.
 */
namespace Veltrane;

[Serializable]
public class GeneratorUnitTargetSequenceData : IGeneratorUnitTargetSequenceData, IStaticData
{
    private string _id = Chance.NewId().ToString();
    [GuidReference(typeof(IGeneratorUnitTargetData))]
    private string[] _generatorUnitTargetIds = [];
    private GeneratorUnitTargetSequenceExtendedData _generatorUnitTargetSequenceExtendedData = new();

    public GeneratorUnitTargetSequenceData()
    {
    }

    public GeneratorUnitTargetSequenceData(string id, string[] generatorUnitTargetIds)
    {
        _id = id;
        // The array is stored as given, not copied, and the copy constructor shares it too, so
        // replacing an element in place changes each sequence that holds it.
        _generatorUnitTargetIds = generatorUnitTargetIds;
    }

    public GeneratorUnitTargetSequenceData(
        string id, string[] generatorUnitTargetIds, GeneratorUnitTargetSequenceExtendedData extendedData)
        : this(id, generatorUnitTargetIds) => _generatorUnitTargetSequenceExtendedData = extendedData;

    /// <summary>A copy with an id of its own.</summary>
    public GeneratorUnitTargetSequenceData(GeneratorUnitTargetSequenceData other) =>
        _generatorUnitTargetIds = other._generatorUnitTargetIds;

    public string id => _id;
    public bool isContentSpecific => false;
    public GeneratorUnitTargetSequenceExtendedData generatorUnitTargetSequenceExtendedData => _generatorUnitTargetSequenceExtendedData;
    public string[] generatorUnitTargetIds => _generatorUnitTargetIds;
}

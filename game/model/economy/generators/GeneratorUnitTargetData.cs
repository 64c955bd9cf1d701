/*
 * Pairs a number of units with the id of the reward for reaching it. The constructors set the
 * values and the properties only read them. The parameterless one leaves both ids null and the
 * amount 0 until they are filled.
 */
namespace Veltrane;

[Serializable]
public class GeneratorUnitTargetData : IGeneratorUnitTargetData, IStaticData
{
    private string _id = null!;
    private int _generatorUnitAmount;
    [GuidReference(typeof(IRewardData))]
    private string _rewardId = null!;
    private GeneratorUnitTargetExtendedData _generatorUnitTargetExtendedData = new();

    public GeneratorUnitTargetData()
    {
    }

    public GeneratorUnitTargetData(string id, int generatorUnitAmount, string rewardId)
    {
        _id = id;
        _generatorUnitAmount = generatorUnitAmount;
        _rewardId = rewardId;
    }

    /// <summary>
    /// The chained constructor runs first, then the given extended data replaces the object from
    /// the field initializer.
    /// </summary>
    public GeneratorUnitTargetData(string id, int generatorUnitAmount, string rewardId, GeneratorUnitTargetExtendedData extendedData)
        : this(id, generatorUnitAmount, rewardId) => _generatorUnitTargetExtendedData = extendedData;

    /// <summary>A copy with an id of its own.</summary>
    public GeneratorUnitTargetData(GeneratorUnitTargetData other)
        : this(Chance.NewId().ToString(), other._generatorUnitAmount, other._rewardId)
    {
    }

    public string id => _id;
    public bool isContentSpecific => false;
    public GeneratorUnitTargetExtendedData generatorUnitTargetExtendedData => _generatorUnitTargetExtendedData;
    public int generatorUnitAmount => _generatorUnitAmount;
    public string rewardId => _rewardId;
}

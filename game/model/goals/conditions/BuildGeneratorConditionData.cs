/*
 * Names the generator whose purchase a BuildGeneratorCondition waits for, and creates that
 * condition with its saved state.
 */
namespace Veltrane;

public class BuildGeneratorConditionData : ConditionData
{
    [GuidReference(typeof(IGeneratorData))]
    public string GeneratorId = null!;

    public override ICondition CreateCondition() => new BuildGeneratorCondition(this, ConditionSaveData);
}

public class BuildGeneratorConditionDataAsset : ConditionDataAsset<BuildGeneratorConditionData>;

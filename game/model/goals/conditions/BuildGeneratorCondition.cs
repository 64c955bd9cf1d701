/*
 * Becomes met once the generator named in its data is purchased on the condition's stage. A
 * purchase only triggers a new check; the answer is read from the generator's saved data through
 * IsReached, which the base calls on the matching stage.
 */
using Core;

namespace Veltrane;

/// <summary>A business of the condition's stage has been bought.</summary>
public class BuildGeneratorCondition(BuildGeneratorConditionData conditionData, ConditionSavedData savedData)
    : StageBoundCondition(conditionData, savedData)
{
    private readonly BuildGeneratorConditionData _buildGeneratorConditionData = conditionData;

    public override void Load(DependencyContainer dependencyContainer)
    {
        base.Load(dependencyContainer);
        if (!SavedData.met) Listen<BuyGeneratorAction>(_ => CheckConditions());
    }

    public override void CheckConditions()
    {
        // Cleanup sets the stage to null and the base check does nothing without one, so it is
        // fetched again here for later calls.
        CurrentStage ??= PexilLoader.Instance.CurrentStage;
        base.CheckConditions();
    }

    public override string ReadableCondition() =>
        (CurrentStage ?? PexilLoader.Instance.CurrentStage) is { } stage && FindGenerator(stage) is { } generator
            ? "Buy " + generator.generatorData.GetVisuals<ICurrencyVisualData>()?.CurrencyName
            : "";

    /// <summary>
    /// A generator that the stage doesn't have gives null, which fails the pattern and counts as
    /// not purchased.
    /// </summary>
    protected override bool IsReached(IStage stage) => FindGenerator(stage) is { generatorSavedData.isPurchased: true };

    private IGenerator? FindGenerator(IStage stage) =>
        stage.GetGenerator(_buildGeneratorConditionData.GeneratorId, suppressNotFound: true);
}

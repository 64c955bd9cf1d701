/*
 * Adds up the unit targets that businesses hit, and lowers its own target when the stage has too
 * few left. SetGenerators works out that limit from the saved progress and the targets not hit
 * yet, so it must run before Activate stores the target. Each GeneratorUnitTargetHitEvent then
 * raises the progress.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts unit targets reached by any business. A stage that has too few of them left lowers the goal.</summary>
public class HitGeneratorUnitTargetsGoal(
    HitGeneratorUnitTargetsGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : StageGeneratorsGoal<HitGeneratorUnitTargetsGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new HitGeneratorUnitTargetsGoalExtendedData())
{
    /// <summary>How many targets the goal can still come to, with those it has counted already.</summary>
    public int remainingGeneratorUnitTargets { get; private set; }

    public bool notEnoughGeneratorUnitTargets { get; private set; }

    public override double targetProgression =>
        notEnoughGeneratorUnitTargets ? remainingGeneratorUnitTargets : Scale(_goalData.amount);

    public override bool canClaim => _goalSequenceSavedData.CanClaim;

    public override void SetGenerators(IGenerator[] generators)
    {
        base.SetGenerators(generators);
        // The saved progress is added because the targets behind it no longer count as left: 2
        // counted and 3 left give 5. A scaled amount of 8 is then lowered to 5, while one of 4
        // stays 4.
        remainingGeneratorUnitTargets = (int)_goalSequenceSavedData.Progression + generators.Sum(TargetsLeft);
        notEnoughGeneratorUnitTargets = Scale(_goalData.amount) > remainingGeneratorUnitTargets;
    }

    public override void Activate()
    {
        StoreTarget();
        base.Activate();
    }

    protected override void SubscribeEventListener() => Listen<GeneratorUnitTargetHitEvent>(OnPostIncrementGeneratorUnit);

    /// <summary>
    /// One event can cover several targets: going from index 1 to 3 adds 2.
    /// </summary>
    protected void OnPostIncrementGeneratorUnit(GeneratorUnitTargetHitEvent generatorUnitTargetHitEvent) =>
        IncreaseProgress(generatorUnitTargetHitEvent.newIndex - generatorUnitTargetHitEvent.previousIndex);

    private static int TargetsLeft(IGenerator generator) =>
        generator.generatorUnitTargetSequence.generatorUnitTargets.Length - generator.generatorSavedData.generatorUnitTargetHit;
}

public class HitGeneratorUnitTargetsGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_get_breakpoints_title");

    public override string GoalWording => Translator.Phrase("goal_get_breakpoints_wording");
}

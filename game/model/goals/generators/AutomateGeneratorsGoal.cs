/*
 * Counts how many generators are automated and compares that with the amount in the goal data.
 * This class supplies the action to listen for and the test for one generator, while the counting
 * is left to GeneratorCountGoal.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts automated businesses.</summary>
public class AutomateGeneratorsGoal : GeneratorCountGoal<AutomateGeneratorsGoalData, AutomateGeneratorAction>
{
    public AutomateGeneratorsGoal(
        AutomateGeneratorsGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
        IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager, new AutomateGeneratorsGoalExtendedData()) =>
        CheckAmount();

    protected override EventHandler<AutomateGeneratorAction> Listener => OnPostAutomateGenerator;

    public override void SetGenerators(IGenerator[] generators)
    {
        base.SetGenerators(generators);
        // Four generators with an amount of 5 are reported, since the goal couldn't be reached;
        // five are enough. The cast drops any fraction of the amount.
        if (generators.Length < (int)_goalData.amount)
            Report("the amount from the goal data must be less or equal to the number of generators. ");
    }

    protected override bool HasReached(IGenerator generator) => generator.generatorSavedData.isAutomated;

    protected void OnPostAutomateGenerator(AutomateGeneratorAction automateGeneratorAction) =>
        Check(automateGeneratorAction.generator);
}

public class AutomateGeneratorsGoalExtendedData : GoalExtendedData
{
    /// <summary>
    /// Number is part of the translation key, so each value it takes needs its own title and
    /// wording phrase.
    /// </summary>
    public override string GoalTitle => Translator.Phrase("goal_automate_generators_title_" + Number);

    public override string GoalWording => Translator.PhraseVar("goal_automate_generators_wording_" + Number, Goal.goalData.amount);
}

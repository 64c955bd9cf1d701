/*
 * Completes when one particular generator is automated, and can be nudged while it is active.
 * Activate and Deactivate pair the goal's own start and end with its registration at the
 * NudgeManager, so a change to one needs its counterpart in the other.
 */
using Features.NudgeFeature;
using Vuxo.ManagerHandlerContract;

namespace Veltrane;

/// <summary>Asks to automate one business.</summary>
public class AutomateSpecificGeneratorGoal(
    AutomateSpecificGeneratorGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : SpecificGeneratorGoal<AutomateSpecificGeneratorGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new AutomateSpecificGeneratorGoalExtendedData()), INudgeable
{
    /// <summary>
    /// Null until ApplySettings is called.
    /// </summary>
    public NudgeSettingsBase? nudgeSettings { get; private set; }

    protected override string MissingReport => $"No Generator with id {_goalData.generatorId} in provided Generator array";

    public override void Activate()
    {
        // A generator that is already automated counts as done; a missing one gives false here.
        ActivateUnless(isDone: _generator is { generatorSavedData.isAutomated: true });
        ManagerContract<NudgeManager, INudgeable>.RegisterHandler(this);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        ManagerContract<NudgeManager, INudgeable>.UnregisterHandler(this);
    }

    public string? GetNudgeableID() => _goalData.id;

    public void ApplySettings(NudgeSettingsBase settings) => nudgeSettings = settings;

    /// <summary>
    /// The handler adds 1 without looking at the action's generator, so _generator must be passed
    /// here to name the one that counts.
    /// </summary>
    protected override void SubscribeEventListener() => Listen<AutomateGeneratorAction>(HandleAutomateGenerator, _generator);

    protected void HandleAutomateGenerator(AutomateGeneratorAction automateGeneratorAction) => IncreaseProgress(1);
}

public class AutomateSpecificGeneratorGoalExtendedData() : SpecificGeneratorGoalExtendedData("goal_automate_specific_generator");

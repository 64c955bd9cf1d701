using Veltrane;

namespace Features.NudgeFeature;

/// <summary>For a player who could hire the help that a goal asks for, and doesn't.</summary>
public class AutomateSpecificGeneratorNudgeHandler : NudgeGoalHandler
{
    protected override bool IsStuck => Goal is AutomateSpecificGeneratorGoal goal && goal.GetGenerator()?.CanAutomate() == true;

    protected override void OnTriggered()
    {
        if (IsInTown && IsStuck) PlayHint();
    }
}

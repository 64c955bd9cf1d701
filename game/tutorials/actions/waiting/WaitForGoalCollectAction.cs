/*
 * Waits for the main screen and hooks the button of the goal at index 0, whose tap completes the
 * action.
 */
using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Waits until the first goal of the strip is collected.</summary>
public class WaitForGoalCollectAction : WaitForTapAction<WaitForGoalCollectActionData>
{
    public override string name => "Wait For Goal Collect  Action";

    protected override IEnumerator Steps()
    {
        GameController?.DisableInteraction();
        yield return WhileProcessingUntil(() => MainScreen is not null);
        if (!IsProcessing) yield break;
        // Steps ends here while the action goes on processing until the tap. Without a goal the
        // controller skips ahead instead.
        if (MainScreen!.StagePanel.GetGoalDisplay(0) is { } goal) CompleteOn(goal.GoalButton);
        else _controller.SkipAllActionsAndAdvance();
    }
}

public class WaitForGoalCollectActionData : GameActionData<WaitForGoalCollectAction>;

public class WaitForGoalCollectActionDataAsset : PlotPointActionDataAsset<WaitForGoalCollectActionData>;

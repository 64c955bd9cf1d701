/*
 * Waits for the main screen, takes the goal display at index 0 and completes once that goal can be
 * collected.
 */
using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Lets the player play until the first goal of the strip is done.</summary>
public class WaitForCanCollectGoalAction : BasePlotPointAction
{
    public override string name => "Wait For Can Collect Goal Action";

    protected override IEnumerator Steps()
    {
        GameController?.DisableInteraction();
        yield return WhileProcessingUntil(() => MainScreen is not null);
        if (!IsProcessing) yield break;
        if (MainScreen!.StagePanel.GetGoalDisplay(0) is not { } goal)
        {
            // Without a goal there is nothing to wait for, so the controller drops the whole row
            // of actions.
            _controller.SkipAllActionsAndAdvance();
            yield break;
        }
        // Existence is tested first, so CanCollect is not asked of a display that is gone.
        yield return WhileProcessingUntil(() => !goal.Exists() || goal.CanCollect);
        Complete(dispatch: true);
    }
}

public class WaitForCanCollectGoalActionData : GameActionData<WaitForCanCollectGoalAction>;

public class WaitForCanCollectGoalActionDataAsset : PlotPointActionDataAsset<WaitForCanCollectGoalActionData>;

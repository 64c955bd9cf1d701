/*
 * Waits for the open dialog's positive button to be active, then completes on its tap through
 * CompleteOn.
 */
using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Waits until a dialog's main button is tapped; if it is optional, only when a dialog is open.</summary>
public class WaitForModalConfirmAction : WaitForTapAction<WaitForModalConfirmActionData>
{
    public override string name => "Wait For Modal Confirm Action";

    protected override IEnumerator Steps()
    {
        GameController?.DisableInteraction();
        // Completing ends the processing, so the wait below gives up and the check after it leaves
        // the steps.
        if (data.optional && _screenManager.ActiveModal is null) Complete(dispatch: true);
        yield return WhileProcessingUntil(() => _screenManager.ActiveModal?.PositiveButton is { Object.Active: true });
        if (!IsProcessing) yield break;
        Button button = _screenManager.ActiveModal!.PositiveButton!;
        // A button that is Active but not ActiveInTree fails the action at once, rather than
        // leaving it to wait for a tap.
        if (button.Object.ActiveInTree) CompleteOn(button);
        else Fail("WaitForModalConfirmAction Modal's Positive Button not enabled");
    }
}

public class WaitForModalConfirmActionData : GameActionData<WaitForModalConfirmAction>
{
    private bool _optional;

    public bool optional => _optional;
}

public class WaitForModalConfirmActionDataAsset : PlotPointActionDataAsset<WaitForModalConfirmActionData>;

/*
 * Shows an EducationModalNewStage itself and completes when its positive button is tapped. Steps
 * blocks interaction, opens the dialog and hands over to the inherited wait; Point gives
 * interaction back before it attaches to the button.
 */
using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Opens the dialog about a new day above the tutorial, and waits until it is confirmed.</summary>
public class ModalOpenAndConfirmActionIndicatorAction : ActionIndicatorAction<ModalOpenAndConfirmActionIndicatorActionData>
{
    private EducationModalNewStage? _modal;

    public override string name => "Modal Open And Confirm Indicator Action";

    /// <summary>
    /// Only an inactive button keeps it waiting. A missing dialog or button counts as ready, so
    /// that Point can fail the action instead of waiting on.
    /// </summary>
    protected override bool IsReady => _modal?.PositiveButton is not { Object.Active: false };

    protected override IEnumerator Steps()
    {
        GameController?.DisableInteraction();
        yield return WhileProcessingUntil(() => _screenManager.Initialized);
        // The action may have ended during the wait, and the dialog would then open for nothing.
        if (!IsProcessing) yield break;
        _modal = _screenManager.ShowModal<EducationModalNewStage>(forceToTopOfQueue: false);
        yield return base.Steps();
    }

    protected override IEnumerator Point()
    {
        GameController?.EnableInteraction();
        // The inherited Point repeats this check and fails the action; closing first keeps an
        // unusable dialog from staying behind.
        if (Check(FindButton()) is not null) _modal?.Close();
        return base.Point();
    }

    protected override Button? FindButton() => _modal?.PositiveButton;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "ModalOpenAndConfirmActionIndicatorAction Modal's Positive Button not enabled");

    protected override SceneObject HighlightFor(Button button) => _modal!.Object;

    protected override Node? PointerPlaceFor(Button button) => null;

    protected override void OnAction()
    {
        _modal!.Close();
        base.OnAction();
    }
}

public class ModalOpenAndConfirmActionIndicatorActionData : IndicatorData<ModalOpenAndConfirmActionIndicatorAction>;

public class ModalOpenAndConfirmActionIndicatorActionDataAsset : PlotPointActionDataAsset<ModalOpenAndConfirmActionIndicatorActionData>;

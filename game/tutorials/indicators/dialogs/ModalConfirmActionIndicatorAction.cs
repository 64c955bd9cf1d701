/*
 * Asks for a tap on the positive button of whichever dialog is active, with the waiting and
 * cleanup inherited.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at a dialog's main button.</summary>
public class ModalConfirmActionIndicatorAction : ModalIndicatorAction<ModalConfirmActionIndicatorActionData>
{
    public override string name => "Modal Confirm Indicator Action";

    protected override bool IsOptional => data.optional;

    /// <summary>
    /// The inherited Point completes or stops before this when no dialog is open, hence the
    /// unchecked ActiveModal.
    /// </summary>
    protected override Button? FindButton() => _screenManager.ActiveModal!.PositiveButton;

    /// <summary>
    /// IsReady looks only at the button's own Active flag; one under an inactive parent fails here.
    /// </summary>
    protected override string? Check(Button? button) =>
        UnlessShown(button, "ModalConfirmActionIndicatorAction Modal's Positive Button not enabled");
}

public class ModalConfirmActionIndicatorActionData : IndicatorData<ModalConfirmActionIndicatorAction>
{
    private bool _optional;

    public bool optional => _optional;
}

public class ModalConfirmActionIndicatorActionDataAsset : PlotPointActionDataAsset<ModalConfirmActionIndicatorActionData>;

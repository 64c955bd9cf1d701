/*
 * Guides the player to the upgrade button of an open AutomateMissingItemsModal, while the base
 * classes do the waiting, lifting and cleanup.
 */
using Quarn.Implementation;
using UI.Modals;

namespace Veltrane;

/// <summary>In the dialog for hiring help, points at the way to the card that is missing a level.</summary>
public class AutomateUpgradeActionIndicatorAction : ModalIndicatorAction<AutomateUpgradeActionIndicatorActionData>
{
    public override string name => "Automate Upgrade Indicator Action";

    /// <summary>
    /// True completes the action when no dialog is open; false keeps it waiting for one.
    /// </summary>
    protected override bool IsOptional => data.optional;

    /// <summary>
    /// Another kind of dialog gives null here, so Check fails the action with its message.
    /// </summary>
    protected override Button? FindButton() => (_screenManager.ActiveModal as AutomateMissingItemsModal)?.UpgradeButton;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "AutomateUpgradeActionIndicatorAction Upgrade Button not enabled");
}

public class AutomateUpgradeActionIndicatorActionData : IndicatorData<AutomateUpgradeActionIndicatorAction>
{
    private bool _optional;

    public bool optional => _optional;
}

public class AutomateUpgradeActionIndicatorActionDataAsset : PlotPointActionDataAsset<AutomateUpgradeActionIndicatorActionData>;

/*
 * Offers the footer's CoolerCollectButton as the control to point at, and lets UnlessShown judge
 * whether it can be pointed at.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at the free crate above the footer.</summary>
public class GoToStoreTimedCrateActionIndicatorAction : ActionIndicatorAction<GoToStoreTimedCrateActionIndicatorActionData>
{
    public override string name => "Go To Store Timed Crate Indicator Action";

    /// <summary>
    /// The footer check is added to the base condition because FindButton dereferences FooterScreen
    /// without one of its own.
    /// </summary>
    protected override bool IsReady => base.IsReady && _screenManager.FooterScreen is not null;

    protected override Button? FindButton() => _screenManager.FooterScreen!.CoolerCollectButton;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "GoToStoreTimedCrateActionIndicatorAction Timed Crate Pop-up Button not enabled");
}

public class GoToStoreTimedCrateActionIndicatorActionData : IndicatorData<GoToStoreTimedCrateActionIndicatorAction>;

public class GoToStoreTimedCrateActionIndicatorActionDataAsset : PlotPointActionDataAsset<GoToStoreTimedCrateActionIndicatorActionData>;

/*
 * Offers the footer's RenovateButton as the control to point at, once the base class is ready and
 * the footer screen exists.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at the tab of the shops.</summary>
public class GoToBusinessUpgradeScreenActionIndicatorAction : ActionIndicatorAction<GoToBusinessUpgradeScreenActionIndicatorActionData>
{
    public override string name => "Go To Business Upgrade Screen Indicator Action";

    /// <summary>
    /// FindButton dereferences the footer without a check, so this has to hold before it runs.
    /// </summary>
    protected override bool IsReady => base.IsReady && _screenManager.FooterScreen is not null;

    protected override Button? FindButton() => _screenManager.FooterScreen!.RenovateButton.Button;
}

public class GoToBusinessUpgradeScreenActionIndicatorActionData : IndicatorData<GoToBusinessUpgradeScreenActionIndicatorAction>;

public class GoToBusinessUpgradeScreenActionIndicatorActionDataAsset : PlotPointActionDataAsset<GoToBusinessUpgradeScreenActionIndicatorActionData>;

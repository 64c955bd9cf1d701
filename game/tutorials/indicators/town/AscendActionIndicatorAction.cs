/*
 * Asks for a tap on the giver button of the main screen's stage progress display.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at the way to the next day.</summary>
public class AscendActionIndicatorAction : ActionIndicatorAction<AscendActionIndicatorActionData>
{
    public override string name => "Ascend Action Indicator";

    /// <summary>
    /// The inherited IsReady has waited for MainScreen; a missing progress display gives null,
    /// which Check reports.
    /// </summary>
    protected override Button? FindButton() => MainScreen!.StageProgressDisplay?.GiverButton;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "AscendActionIndicatorAction ascension button is not enabled");
}

public class AscendActionIndicatorActionData : IndicatorData<AscendActionIndicatorAction>;

public class AscendActionIndicatorActionDataAsset : PlotPointActionDataAsset<AscendActionIndicatorActionData>;

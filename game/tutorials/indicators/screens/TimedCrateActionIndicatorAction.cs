/*
 * Waits for the store screen and one frame more, then asks for a tap on timed crate 0.
 */
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Points at the market's free crate.</summary>
public class TimedCrateActionIndicatorAction : ActionIndicatorAction<TimedCrateActionIndicatorActionData>
{
    private StoreScreen? Screen => Shown<StoreScreen>(GameScreen.Type.StoreScreen);

    public override string name => "Timed Crate Indicator Action";

    protected override bool IsReady => Screen is not null;

    protected override bool WaitsOneMoreFrame => true;

    /// <summary>
    /// If the screen closes during the extra frame this gives null, and Check fails the action with
    /// its message.
    /// </summary>
    protected override Button? FindButton() => Screen?.GetTimedCooler(0).Button;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "TimedCrateActionIndicatorAction Timed Crate Button not enabled");
}

public class TimedCrateActionIndicatorActionData : IndicatorData<TimedCrateActionIndicatorAction>;

public class TimedCrateActionIndicatorActionDataAsset : PlotPointActionDataAsset<TimedCrateActionIndicatorActionData>;

/*
 * Waits for the store screen, then asks for a tap on the crate that the data chooses by index.
 */
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Points at one of the market's crates.</summary>
public class PremiumCrateActionIndicatorAction : ActionIndicatorAction<PremiumCrateActionIndicatorActionData>
{
    private StoreScreen? Screen => Shown<StoreScreen>(GameScreen.Type.StoreScreen);

    public override string name => "Premium Crate Indicator Action";

    protected override bool IsReady => Screen is not null;

    /// <summary>
    /// Called only after IsReady has found the screen.
    /// </summary>
    protected override Button? FindButton() => Screen!.GetPremiumCooler(data.crateIndex).Button;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "PremiumCrateActionIndicatorAction no button active to buy crate");
}

public class PremiumCrateActionIndicatorActionData : IndicatorData<PremiumCrateActionIndicatorAction>
{
    /// <summary>
    /// Goes to GetPremiumCooler unchanged, so it must be an index which that method accepts.
    /// </summary>
    private int _crateIndex;

    public int crateIndex => _crateIndex;
}

public class PremiumCrateActionIndicatorActionDataAsset : PlotPointActionDataAsset<PremiumCrateActionIndicatorActionData>;

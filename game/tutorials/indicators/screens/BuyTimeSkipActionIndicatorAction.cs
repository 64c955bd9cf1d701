/*
 * Waits for the store screen, then asks for a tap on the time skip item at index 1.
 */
using Quarn.Implementation;
using UI;
using UI.Screens;

namespace Veltrane;

/// <summary>Points at the market's second nap.</summary>
public class BuyTimeSkipActionIndicatorAction : ActionIndicatorAction<BuyTimeSkipActionIndicatorActionData>
{
    private StoreScreen? Screen => Shown<StoreScreen>(GameScreen.Type.StoreScreen);

    /// <summary>
    /// Relies on IsReady having found the screen first.
    /// </summary>
    private TimeSkipStoreItem Tile => Screen!.GetTimeSkipStoreItem(1);

    public override string name => "Buy Time Skip Indicator Action";

    protected override bool IsReady => Screen is not null;

    protected override Button? FindButton() => Tile.Button;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "BuyTimeSkipActionIndicatorAction no button active to buy time skip");

    /// <summary>
    /// The pointer sits on the tile, but only the button is lifted, since HighlightFor keeps its
    /// default.
    /// </summary>
    protected override Node PointerPlaceFor(Button button) => Tile.Node;
}

public class BuyTimeSkipActionIndicatorActionData : IndicatorData<BuyTimeSkipActionIndicatorAction>;

public class BuyTimeSkipActionIndicatorActionDataAsset : PlotPointActionDataAsset<BuyTimeSkipActionIndicatorActionData>;

/*
 * Waits for the store screen, then lifts the whole tile of upgrade currency option 0 and points at
 * it, while the tap is heard on the tile's button.
 */
using Quarn.Implementation;
using UI;
using UI.Screens;

namespace Veltrane;

/// <summary>Points at the market's smallest offer of lanterns.</summary>
public class BuySoftCurrencyActionIndicatorAction : ActionIndicatorAction<BuySoftCurrencyActionIndicatorActionData>
{
    private StoreScreen? Screen => Shown<StoreScreen>(GameScreen.Type.StoreScreen);

    /// <summary>
    /// Needs an open store screen: IsReady has seen one before FindButton, HighlightFor and
    /// PointerPlaceFor read this.
    /// </summary>
    private BuyUpgradeCurrencyOption Tile => Screen!.GetBuyUpgradeCurrencyOption(0);

    public override string name => "Buy Soft Currency Indicator Action";

    protected override bool IsReady => Screen is not null;

    protected override Button? FindButton() => Tile.Button;

    protected override SceneObject HighlightFor(Button button) => Tile.Object;

    protected override Node PointerPlaceFor(Button button) => Tile.Node;
}

public class BuySoftCurrencyActionIndicatorActionData : IndicatorData<BuySoftCurrencyActionIndicatorAction>;

public class BuySoftCurrencyActionIndicatorActionDataAsset : PlotPointActionDataAsset<BuySoftCurrencyActionIndicatorActionData>;

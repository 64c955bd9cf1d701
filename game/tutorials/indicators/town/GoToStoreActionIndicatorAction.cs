/*
 * Offers the footer's StoreButton as the control to point at, once the footer screen exists,
 * unless the store is already the current screen.
 */
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Points at the tab of the market.</summary>
public class GoToStoreActionIndicatorAction : ActionIndicatorAction<GoToStoreActionIndicatorActionData>
{
    public override string name => "Go To Store Indicator Action";

    protected override bool IsReady => base.IsReady && _screenManager.FooterScreen is not null;

    protected override Button? FindButton() => _screenManager.FooterScreen!.StoreButton.Button;

    /// <summary>
    /// Judges the current screen alone and ignores the button: in the store it returns the message,
    /// anywhere else null.
    /// </summary>
    protected override string? Check(Button? button) =>
        _screenManager.CurrentScreen == GameScreen.Type.StoreScreen ? "GoToStoreActionIndicatorAction is moot: already in store" : null;
}

public class GoToStoreActionIndicatorActionData : IndicatorData<GoToStoreActionIndicatorAction>;

public class GoToStoreActionIndicatorActionDataAsset : PlotPointActionDataAsset<GoToStoreActionIndicatorActionData>;

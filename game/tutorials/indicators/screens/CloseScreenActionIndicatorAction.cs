/*
 * Asks for a tap on the active screen's close button, once both the screen manager and that screen
 * are initialized.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at the way back from the open screen, if it has one.</summary>
public class CloseScreenActionIndicatorAction : ActionIndicatorAction<CloseScreenActionIndicatorActionData>
{
    public override string name => "Close Screen Indicator Action";

    protected override bool IsReady => _screenManager is { Initialized: true, GetActiveScreen.Initialized: true };

    /// <summary>
    /// A screen without a close button completes the action at once, where Point would fail it.
    /// </summary>
    protected override bool IsDone => FindButton() is null;

    protected override Button? FindButton() => _screenManager.GetActiveScreen!.CloseButton;
}

public class CloseScreenActionIndicatorActionData : IndicatorData<CloseScreenActionIndicatorAction>;

public class CloseScreenActionIndicatorActionDataAsset : PlotPointActionDataAsset<CloseScreenActionIndicatorActionData>;

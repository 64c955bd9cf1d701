/*
 * Waits for the social screen and one frame more, then asks for a tap on its connect button.
 */
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Points at the button that finds friends.</summary>
public class FacebookConnectActionIndicatorAction : ActionIndicatorAction<FacebookConnectActionIndicatorActionData>
{
    private SocialScreen? Screen => Shown<SocialScreen>(GameScreen.Type.SocialScreen);

    public override string name => "Facebook Connect Indicator Action";

    protected override bool IsReady => Screen is not null;

    protected override bool WaitsOneMoreFrame => true;

    /// <summary>
    /// The screen may be gone after the extra frame; null then fails in Check.
    /// </summary>
    protected override Button? FindButton() => Screen?.FacebookConnect;

    /// <summary>
    /// A button that can't be clicked yet fails the action at once, instead of being watched until
    /// it can.
    /// </summary>
    protected override string? Check(Button? button) =>
        UnlessClickable(button, "FacebookConnectActionIndicatorAction Social screen or Facebook Connect Button not enabled");
}

public class FacebookConnectActionIndicatorActionData : IndicatorData<FacebookConnectActionIndicatorAction>;

public class FacebookConnectActionIndicatorActionDataAsset : PlotPointActionDataAsset<FacebookConnectActionIndicatorActionData>;

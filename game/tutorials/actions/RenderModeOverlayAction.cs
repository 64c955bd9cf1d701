using Quarn.Implementation;

namespace Veltrane;

/// <summary>Lays the tutorial over everything.</summary>
public class RenderModeOverlayAction : RenderModeAction
{
    public override string name => "Render Mode Overlay Action";

    protected override RenderMode Mode => RenderMode.ScreenSpaceOverlay;
}

public class RenderModeOverlayActionData : GameActionData<RenderModeOverlayAction>;

public class RenderModeOverlayActionDataAsset : PlotPointActionDataAsset<RenderModeOverlayActionData>;

using Quarn.Implementation;

namespace Veltrane;

/// <summary>Sorts the tutorial among the game, so that controls can be lifted above it.</summary>
public class RenderModeCameraAction : RenderModeAction
{
    public override string name => "Render Mode Camera Action";

    protected override RenderMode Mode => RenderMode.ScreenSpaceCamera;
}

public class RenderModeCameraActionData : GameActionData<RenderModeCameraAction>;

public class RenderModeCameraActionDataAsset : PlotPointActionDataAsset<RenderModeCameraActionData>;

namespace Quarn.Implementation;

/// <summary>The root of what stands behind a frame's actors.</summary>
public class PlotPointScenery : Component
{
    /// <summary>Whether there is nothing of it to fade in.</summary>
    [Authored(Optional = true)]
    public bool FullyTransparent;
}

/*
 * Tells which frame began to play; index -1 with no frame means unset.
 */
using Quarn.Framework;

namespace Quarn.Implementation;

public class PlotPointFramePlayedAction : BusAction
{
    public int index { get; set; } = -1;

    public IPlotPointFrameData? plotPointFrameData { get; set; }

    public override void ResetAction() => (index, plotPointFrameData) = (-1, null);
}

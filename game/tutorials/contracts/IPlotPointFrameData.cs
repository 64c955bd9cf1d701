namespace Quarn.Framework;

/// <summary>One picture of a sequence: who is seen, and what happens meanwhile.</summary>
public interface IPlotPointFrameData : IPlotPointData
{
    string[] actionIds { get; set; }

    IPlotPointActorData[] actors { get; }
}

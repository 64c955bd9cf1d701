namespace Quarn.Framework;

/// <summary>Frames that are played one after the other.</summary>
public interface IPlotPointSequenceData : IPlotPointData
{
    /// <summary>Whether it plays no more in this stage once it has ended, in whichever way.</summary>
    bool save { get; }

    string[] frameIds { get; }
}

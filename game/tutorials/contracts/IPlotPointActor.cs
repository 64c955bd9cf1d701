using System.Numerics;

namespace Quarn.Framework;

/// <summary>A picture, a text or a speech bubble of a frame.</summary>
public interface IPlotPointActor
{
    IPlotPointActorData data { get; }

    /// <summary>Shows it as the record says.</summary>
    void Set(IPlotPointActorData actorData);

    /// <summary>Hides it until it is set again.</summary>
    void Clear();
}

public interface IPlotPointActorData
{
    Vector3 position { get; }

    Vector3 scale { get; }

    Vector3 rotation { get; }

    PlotPointLayer layer { get; }

    IPlotPointActor CreateActor(Node parent);

    IPlotPointActorData Clone();
}

public enum PlotPointLayer
{
    Background = 0,
    Midground = 1,
    Foreground = 2,
    Overlay = 3,
}

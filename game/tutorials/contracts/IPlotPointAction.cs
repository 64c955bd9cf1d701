namespace Quarn.Framework;

/// <summary>One step of a frame. The next one starts inside the call in which this one completes.</summary>
public interface IPlotPointAction
{
    PlotPointActionState state { get; }

    IPlotPointActionData data { get; }

    /// <summary>For tools and logs.</summary>
    string name { get; }

    float progress { get; }

    void Initialize(IPlotPointController controller, IEngineEventListener eventListener, IPlotPointActionData actionData);

    void Execute(Action<IPlotPointAction> onComplete);

    /// <summary>Makes it ready to be executed again.</summary>
    void Reset();

    /// <summary>Ends it without telling the controller, which is moving on already.</summary>
    void Skip();
}

public interface IPlotPointActionData : IPlotPointData
{
    IPlotPointAction CreateAction(IPlotPointController controller, IEngineEventListener eventListener);
}

public enum PlotPointActionState
{
    Pending = 0,
    Processing = 1,
    Complete = 2,
}

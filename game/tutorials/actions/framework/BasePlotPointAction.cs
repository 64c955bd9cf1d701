using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>An action that is told of each frame while it runs, and tells once that it is done.</summary>
public abstract class BasePlotPointAction : IPlotPointAction
{
    protected BasePlotPointController _controller = null!;
    protected float _progress;
    private IEngineEventListener _engineEventListener = null!;
    private Action<IPlotPointAction>? _onComplete;

    public PlotPointActionState state { get; private set; }

    public IPlotPointActionData data { get; private set; } = null!;

    public abstract string name { get; }

    public float progress => state switch
    {
        PlotPointActionState.Pending => 0,
        PlotPointActionState.Complete => 1,
        _ => _progress,
    };

    protected bool IsProcessing => state == PlotPointActionState.Processing;

    public void Initialize(IPlotPointController controller, IEngineEventListener eventListener, IPlotPointActionData actionData) =>
        (_controller, _engineEventListener, data, state) = ((BasePlotPointController)controller, eventListener, actionData, PlotPointActionState.Pending);

    public virtual void Execute(Action<IPlotPointAction> onComplete)
    {
        (_onComplete, state, _progress) = (onComplete, PlotPointActionState.Processing, 0);
        RemoveFromUpdateManager();
        AddToUpdateManager();
    }

    public virtual void Reset()
    {
        (_onComplete, state) = (null, PlotPointActionState.Pending);
        RemoveFromUpdateManager();
    }

    public virtual void Skip() => Complete(dispatch: false);

    protected virtual void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
    }

    /// <param name="dispatch">Whether the controller goes on to the next action, which it does before this returns.</param>
    protected virtual void Complete(bool dispatch)
    {
        Action<IPlotPointAction>? onComplete = _onComplete;
        (_onComplete, state) = (null, PlotPointActionState.Complete);
        RemoveFromUpdateManager();
        if (dispatch) onComplete?.Invoke(this);
    }

    /// <summary>How far something of that length is, with so much of it left. What takes no time is over.</summary>
    protected static float ShareDone(float secondsRemaining, float seconds) => seconds > 0 ? Math.Clamp(1 - secondsRemaining / seconds, 0, 1) : 1;

    private void AddToUpdateManager() => _engineEventListener.OnUpdate += DoUpdate;

    private void RemoveFromUpdateManager() => _engineEventListener.OnUpdate -= DoUpdate;
}

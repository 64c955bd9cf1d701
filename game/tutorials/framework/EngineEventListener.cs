/*
 * Turns the engine's callbacks into events and bus actions. Each hook raises its plain event
 * first, then takes the matching action from the action service, fills it and dispatches it
 * globally. Before Inject there is no service, so only the events are raised. A handler that
 * throws keeps the action from being sent.
 */
using Quarn.Framework;
using Quarn.IoC;

namespace Quarn.Implementation;

/// <summary>Passes the engine's hooks on: to its own handlers, and once it is injected, to the tutorials' bus.</summary>
public class EngineEventListener : Component, IEngineEventListener, IInjectable
{
    private IActionService? _actionService;

    public event OnUpdateHandler? OnUpdate;

    public event OnLateUpdateHandler? OnLateUpdate;

    public event OnFixedUpdateHandler? OnFixedUpdate;

    public event OnApplicationPauseHandler? OnApplicationPaused;

    public event OnApplicationTerminateHandler? OnApplicationTerminated;

    public void Inject(IResolver resolver) => _actionService = resolver.Resolve<IActionService>();

    protected override void OnFrame()
    {
        OnUpdate?.Invoke(GameTime.Delta, GameTime.UnscaledDelta);
        DispatchFrame<EngineUpdatedAction>();
    }

    protected override void OnLateFrame()
    {
        OnLateUpdate?.Invoke(GameTime.Delta, GameTime.UnscaledDelta);
        DispatchFrame<EngineLateUpdatedAction>();
    }

    protected override void OnFixedStep()
    {
        OnFixedUpdate?.Invoke(GameTime.FixedDelta);
        // Only a missing service leads to the return, as Get throws rather than give null. The
        // value is set after Get, which resets the action.
        if (_actionService?.Get<EngineFixedUpdatedAction>() is not { } action) return;
        action.fixedDeltaTime = GameTime.FixedDelta;
        _actionService.Dispatch(action);
    }

    protected override void OnAppPaused(bool paused)
    {
        OnApplicationPaused?.Invoke(paused);
        if (_actionService?.Get<EnginePausedAction>() is not { } action) return;
        action.pauseStatus = paused;
        _actionService.Dispatch(action);
    }

    protected override void OnAppQuit()
    {
        OnApplicationTerminated?.Invoke();
        // Carries no values, so the service can get and send it in one call.
        _actionService?.Dispatch<EngineTerminatedAction>();
    }

    /// <summary>
    /// T has to be the concrete action: it is both what the resolver looks up and what the
    /// listeners' delegates are cast to.
    /// </summary>
    private void DispatchFrame<T>() where T : EngineFrameAction
    {
        if (_actionService?.Get<T>() is not { } action) return;
        (action.deltaTime, action.unscaledDeltaTime) = (GameTime.Delta, GameTime.UnscaledDelta);
        _actionService.Dispatch(action);
    }
}

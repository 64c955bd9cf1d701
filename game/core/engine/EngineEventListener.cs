namespace Veltrane;

/// <summary>Sits on the application's root object and passes the engine's hooks on to the model.</summary>
public class EngineEventListener : Component, IEngineEventListener, IService
{
    public event OnApplicationPausedHandler? OnApplicationPaused;

    public event OnUpdateHandler? OnUpdate;

    public event OnLateUpdateHandler? OnLateUpdate;

    public event OnFixedUpdateHandler? OnFixedUpdate;

    public void Load(Action<IService>? callback = null) => callback?.Invoke(this);

    /// <summary>Drops every handler of all four events.</summary>
    public void Cleanup()
    {
        OnApplicationPaused = null;
        OnUpdate = null;
        OnLateUpdate = null;
        OnFixedUpdate = null;
    }

    protected override void OnFrame() => OnUpdate?.Invoke(GameTime.Delta, GameTime.UnscaledDelta);

    protected override void OnLateFrame() => OnLateUpdate?.Invoke(GameTime.Delta, GameTime.UnscaledDelta);

    protected override void OnFixedStep() => OnFixedUpdate?.Invoke(GameTime.FixedDelta);

    protected override void OnAppPaused(bool paused) => OnApplicationPaused?.Invoke(paused);
}

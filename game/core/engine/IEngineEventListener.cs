namespace Veltrane;

public delegate void OnUpdateHandler(float deltaTime, float unscaledDeltaTime);

public delegate void OnLateUpdateHandler(float deltaTime, float unscaledDeltaTime);

public delegate void OnFixedUpdateHandler(float fixedDeltaTime);

public delegate void OnApplicationPausedHandler(bool pauseStatus);

/// <summary>Through this the model, which is no part of the scene, hears the engine's frames and pauses.</summary>
public interface IEngineEventListener
{
    event OnApplicationPausedHandler? OnApplicationPaused;

    event OnUpdateHandler? OnUpdate;

    event OnLateUpdateHandler? OnLateUpdate;

    event OnFixedUpdateHandler? OnFixedUpdate;
}

/*
 * Declares the engine's hooks as plain events with typed handlers, for code that doesn't go
 * through the bus. EngineEventListener raises them, each before the matching bus action. Frame
 * handlers get the scaled time first and the unscaled second.
 */
namespace Quarn.Framework;

public delegate void OnUpdateHandler(float deltaTime, float unscaledDeltaTime);

public delegate void OnLateUpdateHandler(float deltaTime, float unscaledDeltaTime);

public delegate void OnFixedUpdateHandler(float fixedDeltaTime);

public delegate void OnApplicationPauseHandler(bool pauseStatus);

public delegate void OnApplicationTerminateHandler();

/// <summary>Through this the tutorials' actions hear the engine's frames.</summary>
public interface IEngineEventListener
{
    event OnApplicationPauseHandler? OnApplicationPaused;

    event OnUpdateHandler? OnUpdate;

    event OnLateUpdateHandler? OnLateUpdate;

    event OnFixedUpdateHandler? OnFixedUpdate;

    event OnApplicationTerminateHandler? OnApplicationTerminated;
}

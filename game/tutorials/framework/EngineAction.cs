/*
 * Carries the engine's frame, pause and quit hooks as actions. They may be handed out again, so
 * those with values clear them in ResetAction. Each goes to listeners of EngineAction first, then
 * to those of its own concrete type.
 */
namespace Quarn.Implementation;

/// <summary>A hook of the engine as a message. Who listens to this type hears them all.</summary>
public abstract class EngineAction() : BusAction(typeof(EngineAction));

/// <summary>
/// Subscribing to this type hears nothing, since delivery names only EngineAction and the concrete
/// class.
/// </summary>
public abstract class EngineFrameAction : EngineAction
{
    public float deltaTime { get; set; }

    public float unscaledDeltaTime { get; set; }

    public override void ResetAction() => deltaTime = unscaledDeltaTime = 0;
}

public class EngineUpdatedAction : EngineFrameAction;

public class EngineLateUpdatedAction : EngineFrameAction;

public class EngineFixedUpdatedAction : EngineAction
{
    public float fixedDeltaTime { get; set; }

    public override void ResetAction() => fixedDeltaTime = 0;
}

public class EnginePausedAction : EngineAction
{
    public bool pauseStatus { get; set; }

    public override void ResetAction() => pauseStatus = false;
}

public class EngineTerminatedAction : EngineAction;

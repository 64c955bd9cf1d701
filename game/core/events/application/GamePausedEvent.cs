/*
 * Carries the game's new pause state to listeners; a returned event reads as not paused.
 */
namespace Veltrane;

public class GamePausedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<GamePausedEvent>.Own;

    public bool isPaused { get; set; }

    public override void OnReturnToPool()
    {
        isPaused = false;
    }
}

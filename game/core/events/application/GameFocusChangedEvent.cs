/*
 * Carries the game's new focus state to listeners; a returned event reads as not focused.
 */
namespace Veltrane;

public class GameFocusChangedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<GameFocusChangedEvent>.Own;

    public bool focused { get; set; }

    public override void OnReturnToPool()
    {
        focused = false;
    }
}

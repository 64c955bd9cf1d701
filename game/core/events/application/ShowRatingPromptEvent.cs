/*
 * A signal without payload about the rating prompt, delivered as its own type only.
 */
namespace Veltrane;

public class ShowRatingPromptEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<ShowRatingPromptEvent>.Own;
}

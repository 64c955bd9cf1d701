/*
 * Reports collected ascension rewards by their stage; the amounts travel in
 * AscensionRewardsGrantedEvent instead.
 */
namespace Veltrane;

public class AscensionRewardsCollected : StageEvent
{
    public override Type[] dispatchAs => DispatchAs<AscensionRewardsCollected>.Own;
}

/*
 * Reports that a rewarded video could not be shown, adding an error message and code to the
 * inherited ad facts.
 */
namespace Veltrane;

public class RewardedVideoShowFailedEvent : RewardedVideoAdInfoEvent
{
    public override Type[] dispatchAs => DispatchAs<RewardedVideoShowFailedEvent>.Own;

    public string errorMessage { get; set; } = "";

    /// <summary>
    /// Holds -1 while no error code has been set, both when new and after a return.
    /// </summary>
    public int errorCode { get; set; } = -1;

    public override void OnReturnToPool()
    {
        errorMessage = "";
        errorCode = -1;
    }
}

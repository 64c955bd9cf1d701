/*
 * Tells listeners which kind of support message arrived and how many there are.
 */
namespace Veltrane;

public class SupportDeskMessageReceivedEvent : PooledEvent
{
    public enum SupportDeskMessageTypes
    {
        NOT_SET = 0,
        NEW_DELETE_ACCOUNT_MESSAGE = 1,
        NEW_GENERAL_SUPPORT_MESSAGE = 2,
    }

    public override Type[] dispatchAs => DispatchAs<SupportDeskMessageReceivedEvent>.Own;

    public SupportDeskMessageTypes MessageType { get; set; }

    public int MessageCount { get; set; }

    public override void OnReturnToPool()
    {
        // NOT_SET is also the value of a new event, so it marks a kind that the publisher has not
        // filled in.
        MessageType = SupportDeskMessageTypes.NOT_SET;
        MessageCount = 0;
    }
}

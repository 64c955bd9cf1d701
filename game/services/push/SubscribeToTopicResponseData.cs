/*
 * Carries the server's reply on whether a topic was saved.
 */
using Server;

namespace Services.Push;

public class SubscribeToTopicResponseData : ServerResponseDataObject
{
    public bool topicSaved;
}

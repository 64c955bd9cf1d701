/*
 * Carries event segment names; an answer without them leaves an empty array, not null.
 */
namespace Server;

public class EventSegmentsServerResponse : ServerResponseDataObject
{
    public string[] EventSegmentNames = [];
}

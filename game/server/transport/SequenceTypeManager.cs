namespace Server;

/// <summary>Knows which of the session's counters numbers the calls of an endpoint.</summary>
public class SequenceTypeManager
{
    private static readonly (string Endpoint, string SequenceType)[] EndpointSequenceTypes =
    [
        ("/gamepass-seq-test", "gamepass_seq"),
        ("/subscribeToTopic", "topic_seq"),
    ];

    public string GetSequenceType(string endpoint)
    {
        // An exact match is also a match of its own part, and no endpoint contains two of them.
        foreach (var (known, type) in EndpointSequenceTypes)
        {
            if (endpoint.Contains(known, StringComparison.Ordinal)) return type;
        }
        return "seq";
    }
}

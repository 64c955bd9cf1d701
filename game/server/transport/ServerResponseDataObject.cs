using Core;

namespace Server;

/// <summary>What every answer of the game server brings. The answer to a call extends it by its own fields.</summary>
public class ServerResponseDataObject
{
    public DateTime ts;
    public int seq;
    public int gamepass_seq;
    public int topic_seq;
    public int gamepass_topic_seq;

    /// <summary>Null when all went well.</summary>
    public ServerError? error;

    /// <summary>The build of the content that players should have.</summary>
    public BuildDataObject? build;

    /// <summary>Whether the server refused the call. A mere message doesn't count.</summary>
    public bool HasErrorCode() => error is { code: not 0 };

    public bool HasError() => error != null && (error.code != 0 || error.message != null);
}

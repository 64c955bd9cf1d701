using System.Net;

namespace Platform.GameServer;

/// <summary>What the next calls of an endpoint meet. What isn't set goes well.</summary>
public sealed record ServerFault
{
    /// <summary>Which calls, by their path; all when it is null.</summary>
    public string? Endpoint { get; init; }

    public int Times { get; init; } = 1;

    public TimeSpan Delay { get; init; }

    /// <summary>The connection breaks before the server has read the call.</summary>
    public bool LosesCall { get; init; }

    /// <summary>The server does what it is asked, but the connection breaks in the middle of its answer.</summary>
    public bool CutsAnswer { get; init; }

    /// <summary>Answers with this status and, unless there is a <see cref="Text"/>, without a word. The server never sees the call.</summary>
    public HttpStatusCode? Status { get; init; }

    /// <summary>Refuses with this error code.</summary>
    public int ErrorCode { get; init; }

    /// <summary>Answers with this text in place of its own.</summary>
    public string? Text { get; init; }
}

namespace Server;

/// <summary>A call of the game server failed. Its family tells in which way.</summary>
public class HTTPRequestException(string endpoint, long statusCode, string reason, string? body) : Exception($"{statusCode}: {reason}")
{
    public long StatusCode { get; } = statusCode;

    public string Reason { get; } = reason;

    public string? Body { get; } = body;

    public string Endpoint { get; } = endpoint;

    public virtual string ToConciseString() => $"{StatusCode}: {Reason}";

    public virtual string ToFullDumpString() => $"StatusCode: {StatusCode} Reason: {Reason} ResponseBody:{Environment.NewLine}{Body}";

    public override string ToString() => ToConciseString();
}

/// <summary>The server could not be reached, or did not answer in time.</summary>
public class HTTPRequestNetworkFailureException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body)
{
    public override string ToConciseString() => "Could not connect to server: " + base.ToConciseString();
}

public class HTTPRequestHTTPStatusFailureException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

/// <summary>The answer had a good status but nothing in it.</summary>
public class HTTPRequestBadResponseException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

public class HTTPRequestResponseParseException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

public class HTTPRequestBadRequestException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

/// <summary>The server has already seen a later request of this session.</summary>
public class HTTPRequestBadSequenceException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

/// <summary>This version of the game is too old; the player has been told.</summary>
public class HTTPRequestUpdateRequiredException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

/// <summary>The server is under maintenance; the player has been told.</summary>
public class HTTPRequestServerMaintenanceException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

/// <summary>An error that only the caller understands: its code is the status, its name the reason.</summary>
public class HTTPRequestOtherErrorCodeException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

// The next four are never thrown: the error screen shows their codes instead.
public class HTTPRequestInvalidDataException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

public class HTTPRequestOutOfSyncException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

public class HTTPRequestClockFutureException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

public class HTTPRequestClockPastException(string endpoint, long statusCode, string reason, string? body)
    : HTTPRequestException(endpoint, statusCode, reason, body);

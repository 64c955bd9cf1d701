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

namespace Server;

/// <summary>Why the server refused a call. Its code is one of <see cref="ServerErrorCode"/>, or a newer one.</summary>
public class ServerError
{
    public int code;
    public string? message;

    public bool isAuthError() => code is >= 1000 and <= 1999;

    public bool isArgumentError() => code is >= 2000 and <= 2999;

    public bool isIoError() => code is >= 3000 and <= 3999;

    public bool isGameStateError() => code is >= 4000 and <= 4999;

    public bool isVersionError() => code is >= 5000 and <= 5999;
}

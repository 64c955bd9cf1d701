namespace Platform.GameServer;

/// <summary>The server won't do what it is asked. The code tells the game why.</summary>
internal sealed class ServerRefusal(int code, string message) : Exception(message)
{
    public const int InvalidUser = 1000, SessionExpired = 1004, SequenceTooOld = 2005, InvalidData = 4001, BadRequest = 5004;

    public int Code { get; } = code;
}

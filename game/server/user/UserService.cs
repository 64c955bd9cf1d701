namespace Server;

/// <summary>The player's identity and session with the game server.</summary>
public class UserService
{
    public static UserService Instance => ProcessState.Of<UserService>();

    public UserSaver userSaver { get; } = new();
}

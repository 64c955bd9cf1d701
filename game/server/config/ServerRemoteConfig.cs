namespace Server;

/// <summary>What the game server itself configures: the sale of coupons, which there isn't yet. So nothing is fetched.</summary>
[Unfinished("nothing is fetched")]
public class ServerRemoteConfig
{
    public static ServerRemoteConfig Instance => ProcessState.Of<ServerRemoteConfig>();

    public Task Initialize() => Task.CompletedTask;
}

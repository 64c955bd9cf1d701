namespace Server;

/// <summary>What the game server itself configures: the sale of coupons, which there isn't yet. So nothing is fetched.</summary>
public class ServerRemoteConfig
{
    public static ServerRemoteConfig Instance => ProcessState.Of<ServerRemoteConfig>();

    public Task Initialize() => Task.CompletedTask;
}

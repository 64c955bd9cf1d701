namespace Platform.GameServer;

/// <summary>The player's ids at the social services.</summary>
internal sealed class SocialFeature(ServerState server) : ServerFeature(server)
{
    public override void AddRoutes(Routes routes)
    {
        routes.Acknowledge("/social/fbUpdate");
        routes.Acknowledge("/social/gpgUpdate");
    }
}

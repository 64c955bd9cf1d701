using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// What the server does for one feature of the game, in a file of its own under features/. There is no list to enter it in:
/// the server makes one of each. All its methods are called one after another.
/// </summary>
internal abstract class ServerFeature(ServerState server)
{
    protected ServerState Server { get; } = server;

    protected DateTimeOffset Now => Server.Now;

    /// <summary>Says which calls and pages are the feature's.</summary>
    public virtual void AddRoutes(Routes routes)
    {
    }

    /// <summary>Adds to the answer with which a session starts. Also tried once on a copy of each file that is read: what throws counts as damage.</summary>
    public virtual void OnSessionStart(GameSession session, JsonObject answer)
    {
    }

    /// <summary>Takes its share of an upload and adds to the answer. What it changes is written together with the progress.</summary>
    public virtual void OnSave(ServerCall upload, JsonObject answer)
    {
    }
}

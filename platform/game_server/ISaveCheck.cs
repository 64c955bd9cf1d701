using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>Tells the server, which keeps plain JSON, what the game can load. Both methods throw, on any thread, for what it can't.</summary>
public interface ISaveCheck
{
    void CheckProgress(JsonObject progress);

    /// <summary>Checks the answer with which a session starts, but for the progress in it.</summary>
    void CheckSessionStart(JsonObject answer);
}

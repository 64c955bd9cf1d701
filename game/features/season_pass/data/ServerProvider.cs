using Server;

namespace Features.GamePass;

/// <summary>Fetches templates from the game server.</summary>
public static class ServerProvider
{
    public static async Task<GamePassCompleteDataModelRequestWrapper> GetGamePassDataFromServer() =>
        await Post<GamePassCompleteDataModelRequestWrapper>("/gamepass/scheduled/current")
            ?? throw new InvalidOperationException("Failed to get game pass data from server");

    /// <summary>Null after a failure, which is logged.</summary>
    public static async Task<GamePassCompleteDataModelRequestWrapper?> GetTemplateDataFromServer()
    {
        try
        {
            return await GetGamePassDataFromServer();
        }
        catch (Exception failure)
        {
            Debug.LogError("Exception caught during gamepass template retrieval: " + failure.Message);
            return null;
        }
    }

    /// <summary>A call whose answer holds records of the pass. The body goes as it is, without a number of the session.</summary>
    internal static Task<T?> Post<T>(string path, string body = "{}") where T : ServerResponseDataObject =>
        HTTPClient.SendRequestAsync<T>(new HTTPRequest(path, "POST", body, useCastingJsonReader: true), 3);
}

public class GamePassCompleteDataModelRequestWrapper : ServerResponseDataObject
{
    /// <summary>The pass that the player has begun and not yet collected, even when it has ended.</summary>
    public GamePassCompleteDataModel? GamePassInProgress { get; set; }

    public GamePassCompleteDataModel? GamePassCurrentScheduled { get; set; }
}

using Server;

namespace Features.GamePass;

// The calls of the game server.
public partial class GamePassSaveService
{
    /// <summary>True when the server has answered without an error.</summary>
    public async Task<bool> SyncSaveToServer(GamePassUserData record)
    {
        var state = (GamePassState)record.GamePassState!;
        string? id = string.IsNullOrEmpty(state.TemplateInstanceId) ? Running.Template.GamePassDataModel.Oid : state.TemplateInstanceId;
        if (OwnSession is not { } session || string.IsNullOrEmpty(id)) return false;
        var request = new GamePassUserSaveRequest { gamepass_seq = ++session.GamepassSequenceID, GamePassUserData = record };
        Debug.Log("[GamePass] SyncSaveToServer: " + state.StateVersion);
        return await SaveGamePassToServerAndAssesState(id, GamePassJson.Write(request));
    }

    /// <summary>Asks nothing: the server deletes no saves.</summary>
    public Task<GamePassUserSaveDeleteRequest?> DeleteUserSaveFromServer() => Task.FromResult<GamePassUserSaveDeleteRequest?>(null);

    private async Task<bool> SaveGamePassToServerAndAssesState(string id, string body)
    {
        GamePassUserSaveResponse? answer = await SaveGamePassToServer(id, body);
        if (OwnSession is null) return false;
        if (answer is { ProcessPerformed: "create", GamePassUserData: { GamePassState: not null } created } && IsOfCurrentTemplate(created))
        {
            // The player has gone on while the answer was on its way.
            if (Running.Runner.Initialized) TakeIfLater(created, Running.Facade.GetCurrentState());
            _setDataAction(created);
            await Running.Facade.ReinitializeGamePass();
        }
        return answer is not null && !answer.HasError();
    }

    private static async Task<GamePassUserSaveResponse?> SaveGamePassToServer(string id, string body)
    {
        GamePassUserSaveResponse? answer = await TryPost<GamePassUserSaveResponse>($"/gamepass/{id}/save", body);
        if (answer?.HasError() != true) return answer?.ProcessResult is null ? null : answer;
        Debug.LogError("[GamePass] Failed to save user data to server: " + answer.error!.message);
        return answer;
    }

    /// <summary>A player who hasn't begun the pass gets a record without a state; null means that no answer came.</summary>
    private async Task<GamePassUserData?> LoadGamePassSaveFromServer() =>
        OwnSession is null ? null : await TryPost<GamePassUserData>($"/gamepass/{Running.Template.GamePassDataModel.Oid}/save/get", "{}");

    private static async Task<T?> TryPost<T>(string path, string body) where T : ServerResponseDataObject
    {
        try
        {
            return await ServerProvider.Post<T>(path, body);
        }
        catch (Exception failure)
        {
            Debug.LogWarning($"[GamePass] {path} failed: {failure.Message}");
            return null;
        }
    }
}

using System.Text.Json;
using Core.Json;
using Core.Utils;
using Server;
using UI.NativeDialogs;

namespace Core.Auth;

// What the game server is told, in the background, of the player's accounts elsewhere.
public partial class AuthManager
{
    public void TellGameServerToLinkSocialAccount(AuthType authType, string socialID)
    {
        const string step = "AuMgr:TelGmSrvTLnkSocAcc";
        SmartLogger.Log(step, SmartLoggerTags.LOAD_SPIKE);
        HTTPRequest? request = authType switch
        {
            AuthType.GooglePlayGames => new HTTPRequest("/social/gpgUpdate", "PUT", new Dictionary<string, object?> { ["id"] = socialID }),
            AuthType.Facebook => FacebookUpdate("id", socialID),
            _ => null,
        };
        if (request != null) Send(request, step, retry: () => TellGameServerToLinkSocialAccount(authType, socialID)).DoNotAwait();
    }

    /// <summary>Sends the name as soon as it is known, once for each start of the main scene.</summary>
    public void UpdateServerWithFacebookName()
    {
        const string step = "AuMgr:UpdSerWFaBName";
        SmartLogger.Log(step, SmartLoggerTags.LOAD_SPIKE);
        if (_socialService is not { } social || social.GetFullName() is not { Length: > 0 } name) return;
        Send(FacebookUpdate("name", name), step, UpdateServerWithFacebookName, () => social.UnsubscribeToUserInfoReady(UpdateServerWithFacebookName)).DoNotAwait();
    }

    private static HTTPRequest FacebookUpdate(string key, string value) => new("/social/fbUpdate", "PUT", new Dictionary<string, object?>
    {
        ["fbData"] = JsonSerializer.Serialize(new Dictionary<string, string> { [key] = value }, JsonForms.Wire),
    });

    private static async Task Send(HTTPRequest request, string step, Action retry, Action? onSettled = null)
    {
        try
        {
            await HTTPClient.SendRequestAsync<ServerResponseDataObject>(request, 3);
        }
        catch (HTTPRequestNetworkFailureException failure)
        {
            SmartLogger.Log($"{step}:NetReqEXC-{failure.Message}", SmartLoggerTags.LOAD_SPIKE);
            ConnectionLostNativeDialog.Create(failure.ToConciseString(), retry);
            return;
        }
        catch (Exception failure)
        {
            SmartLogger.Log($"{step}:ReqEXC-{failure.Message}", SmartLoggerTags.LOAD_SPIKE);
            Debug.LogException(failure);
        }
        onSettled?.Invoke();
    }
}

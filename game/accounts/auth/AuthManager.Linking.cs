using System.Text.Json;
using Core.Json;
using Core.Utils;
using Server;
using UI.NativeDialogs;

namespace Core.Auth;

// Accounts elsewhere that open the player's account here.
[Unfinished("linking accounts, and conflicts between two saves")]
public partial class AuthManager
{
    /// <summary>Tells the game server, in the background, by which id the other provider knows the player.</summary>
    public void TellGameServerToLinkSocialAccount(AuthType authType, string socialID) => SendSocialId(authType, socialID).DoNotAwait();

    private async Task SendSocialId(AuthType authType, string socialId)
    {
        const string step = "AuMgr:TelGmSrvTLnkSocAcc";
        SmartLogger.Log(step, SmartLoggerTags.LOAD_SPIKE);
        var id = new Dictionary<string, object?> { ["id"] = socialId };
        HTTPRequest? request = authType switch
        {
            AuthType.GooglePlayGames => new HTTPRequest("/social/gpgUpdate", "PUT", id),
            AuthType.Facebook => new HTTPRequest("/social/fbUpdate", "PUT", new Dictionary<string, object?> { ["fbData"] = JsonSerializer.Serialize(id, JsonForms.Wire) }),
            _ => null,
        };
        if (request is null) return;
        try
        {
            await HTTPClient.SendRequestAsync<ServerResponseDataObject>(request, 3);
        }
        catch (HTTPRequestNetworkFailureException failure)
        {
            SmartLogger.Log($"{step}:NetReqEXC-{failure.Message}", SmartLoggerTags.LOAD_SPIKE);
            ConnectionLostNativeDialog.Create(failure.ToConciseString(), () => TellGameServerToLinkSocialAccount(authType, socialId));
        }
        catch (Exception failure)
        {
            SmartLogger.Log($"{step}:ReqEXC-{failure.Message}", SmartLoggerTags.LOAD_SPIKE);
            Debug.LogException(failure);
        }
    }
}

using Core.Analytics;
using Core.Loading;
using UI;

namespace Server;

/// <summary>What each error code of the server does to the game.</summary>
internal static class ServerErrorActions
{
    /// <summary>Acts on the code. False when the call should be tried again; an exception when its caller has to know.</summary>
    public static bool IsSettled(int code, HTTPRequest request, HTTPAnswer answer)
    {
        (string endpoint, int status, string reason, string? body) = (request.Endpoint, answer.Status, answer.ErrorText, answer.Text);
        switch ((ServerErrorCode)code)
        {
            case ServerErrorCode.AUTH_SESSION_EXPIRED:
                UserService.Instance.AttemptSessionRestart().DoNotAwait();
                return true;
            case ServerErrorCode.ARG_SEQ_TOO_OLD:
                throw new HTTPRequestBadSequenceException(endpoint, status, reason, body);
            case ServerErrorCode.CLOCK_FUTURE:
                AnalyticsMediator.Report(platform => platform.OnClockFutureError(code));
                StaticErrorDisplay.Instance.ShowError(code);
                return true;
            case ServerErrorCode.CLOCK_PAST:
                AnalyticsMediator.Report(platform => platform.OnClockPastError(code));
                StaticErrorDisplay.Instance.ShowError(code);
                return true;
            case ServerErrorCode.INVALID_DATA or ServerErrorCode.OUT_OF_SYNC:
                StaticErrorDisplay.Instance.ShowError(code);
                return true;
            case ServerErrorCode.CLIENT_TOO_OLD:
                StaticErrorDisplay.Instance.ShowUpdateRequired();
                throw new HTTPRequestUpdateRequiredException(endpoint, status, reason, body);
            case ServerErrorCode.SERVER_MAINTENANCE:
                StaticErrorDisplay.Instance.ShowServerMaintenance();
                throw new HTTPRequestServerMaintenanceException(endpoint, status, reason, body);
            case ServerErrorCode.BAD_REQUEST:
                request.Exceptions.Add(new HTTPRequestBadRequestException(endpoint, status, reason, body));
                return false;
            case ServerErrorCode.SILENT_REBOOT:
                Scenes.Load(LoadingManager.SceneName);
                return true;
            default:
                throw new HTTPRequestOtherErrorCodeException(endpoint, code, ((ServerErrorCode)code).ToString(), body);
        }
    }
}

using Core.Analytics;
using Core.Auth;
using Core.Loading;
using Core.Loading.BootLoading;
using Core.Utils;
using Platform.HostedServices;
using Server;
using UI;
using UI.NativeDialogs;

namespace Core.LoadingSequence;

/// <summary>Reports why the start of the game ended and tells the player. When the dialog is closed, the start begins anew.</summary>
public class LoadingSequenceExceptionHandler(LoadingManager loadingManager)
{
    public void HandleException(Exception exception)
    {
        if (exception is OperationCanceledException) return;
        // The server client has put up a scene of its own that says what is wrong: nothing may take its place.
        bool hasOwnScene = exception is HTTPRequestUpdateRequiredException
            or BootLoadingException { InnerException: HTTPRequestServerMaintenanceException };
        string message = SaveNotices.Explain(exception) ?? "Oops! Something went wrong.";
        if (!hasOwnScene) StaticErrorDisplay.Instance.ShowError(message, "Exception in loading sequence");
        Present(exception, hasOwnScene);
    }

    private void Present(Exception exception, bool hasOwnScene)
    {
        switch (exception)
        {
            case GooglePlayLoaderFailedException:
                LogLoadingException(exception, sendCrashReport: true);
                ShowMissingDependencies(Describe("google", exception));
                break;
            case AggregateException aggregate when aggregate.InnerExceptions.FirstOrDefault(IsFromHostedServices) is { } inner:
                HandleException(inner);
                break;
            case AggregateException:
                LogLoadingException(exception, sendCrashReport: true);
                ShowLoadingError(Describe("aggregate", exception));
                break;
            case var _ when IsFromHostedServices(exception):
                LogLoadingException(exception, sendCrashReport: false);
                ShowNoConnection(Describe("firebase network", exception));
                break;
            case AuthException:
                LogLoadingException(exception, sendCrashReport: false);
                ShowLoadingError(Describe("auth", exception));
                break;
            case NetworkException or HTTPRequestNetworkFailureException:
                LogLoadingException(exception, sendCrashReport: false);
                ShowNoConnection(Describe("network", exception));
                break;
            case HTTPRequestUpdateRequiredException:
                SmartLogger.Log("LoadMgr:HndlExc:HtReqUpdReqExc", SmartLoggerTags.LOAD_SPIKE);
                LogLoadingException(new Exception("Client Update Required"), sendCrashReport: false);
                break;
            default:
                LogLoadingException(exception, sendCrashReport: true);
                if (!hasOwnScene) ShowLoadingError(Describe("default", exception));
                break;
        }
    }

    private static bool IsFromHostedServices(Exception exception) => exception.GetType() == typeof(HostedServicesException);

    private static string Describe(string source, Exception exception) => $"[{source}]:{exception.Message}";

    private static void LogLoadingException(Exception exception, bool sendCrashReport)
    {
        LoadingAnalytics.Instance.LogErrorEvent(exception);
        if (sendCrashReport) Debug.LogException(exception);
        else Debug.LogError(exception);
    }

    private void ShowMissingDependencies(string message) => Show(GooglePlayDependenciesFailedNativeDialog.Create(message));

    private void ShowLoadingError(string message) => Show(LoadingErrorNativeDialog.Create(message));

    private void ShowNoConnection(string message) => ConnectionLostNativeDialog.Create(message, StartAnew);

    private void Show(NativeDialog dialog)
    {
        dialog.Closed += StartAnew;
        dialog.Show();
    }

    private void StartAnew() => loadingManager.LoadSceneAsync(LoadingManager.SceneName, additive: false).DoNotAwait();
}

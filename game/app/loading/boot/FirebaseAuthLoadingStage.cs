using Core.Auth;
using Core.Utils;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>Signs the player in and opens the session with the game server, which brings the progress.</summary>
public class FirebaseAuthLoadingStage(string name, int maxRetries, int delayBetweenRetriesMs) : LoadingStage(name)
{
    private Exception _lastException = new("Firebase Auth could not initialize");

    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        while (RetryCount <= maxRetries)
        {
            try
            {
                await AuthManager.Instance.BeginAuthenticateUserAsync(cancellationToken);
                SmartLogger.Log("FBALS:LSCOMP:" + LoadingTrace.Now, SmartLoggerTags.LOAD_SPIKE);
                return;
            }
            catch (Exception failure)
            {
                SmartLogger.Log($"FBALS:EXC:RT-{RetryCount}", SmartLoggerTags.LOAD_SPIKE);
                _lastException = failure;
                RetryCount++;
            }
            SetProgress(0);
            await Clock.Delay(delayBetweenRetriesMs, cancellationToken);
        }
        SmartLogger.Log("FBALS:EXC:RTFAIL", SmartLoggerTags.LOAD_SPIKE);
        throw _lastException;
    }
}

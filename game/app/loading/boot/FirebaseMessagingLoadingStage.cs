using Core.Utils;
using Services.Notifications;
using Ombrix;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>Starts push messaging for players who allowed it. The game starts without it as well.</summary>
public class FirebaseMessagingLoadingStage(string name, int maxRetries, int delayBetweenRetriesMs) : LoadingStage(name)
{
    private Exception _lastException = new("Firebase Messaging could not initialize");
    private FirebaseMessagingHandler? _firebaseMessagingHandler;

    /// <summary>Whether push messaging has started.</summary>
    public static bool isInitialized
    {
        get => ProcessState.Of<State>().IsInitialized;
        private set => ProcessState.Of<State>().IsInitialized = value;
    }

    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        if (NotificationPromptSaveData.Instance is not { IsAccepted: true }) return;
        while (RetryCount <= maxRetries)
        {
            Trace($"EXC:RT-{RetryCount}");
            try
            {
                isInitialized = await Initialize();
                break;
            }
            catch (Exception failure)
            {
                Trace($"EXC:RT-{RetryCount}");
                _lastException = failure;
                RetryCount++;
            }
            SetProgress(0);
            await Clock.Delay(delayBetweenRetriesMs, cancellationToken);
        }
        if (RetryCount > maxRetries) GiveUp();
        Trace("LSCOMP:" + LoadingTrace.Now);
    }

    private Task<bool> Initialize()
    {
        ForceExceptionTool.ThrowOnException(ExceptionEnumItem.FirebaseMessagingLoadingStage, "push messaging at the start");
        if (_firebaseMessagingHandler is null)
        {
            _firebaseMessagingHandler = new FirebaseMessagingHandler();
            _firebaseMessagingHandler.Cleanup();
        }
        return _firebaseMessagingHandler.InitializeFirebaseAsync();
    }

    private void GiveUp()
    {
        Trace($"EXC:RT-{RetryCount}:RTFAIL");
        isInitialized = false;
        Debug.LogException(new Exception(
            $"[PrePrompt] FirebaseMessagingLoadingStage LoadAsync: Firebase Messaging failed to initialize after {maxRetries} retries. Exception: {_lastException}"), 3);
    }

    private static void Trace(string step) => SmartLogger.Log("FBMLS:" + step, SmartLoggerTags.LOAD_SPIKE);

    private sealed class State
    {
        public bool IsInitialized;
    }
}

using Core.Loading;
using Core.Loading.BootLoading.LoadingStages;
using Core.Utils;
using Platform.HostedServices;

namespace Core;

/// <summary>Lets the hosted services see to it that the device has what they need, then goes on to loading, whatever came out.</summary>
public class FirebaseDependencyChecker : Component
{
    private const int MaxRetries = 3;
    private const int DelayBetweenRetriesMs = 200;

    /// <summary>What the last check answered.</summary>
    public static DependencyStatus dependencyStatus
    {
        get => ProcessState.Of<State>().Status;
        internal set => ProcessState.Of<State>().Status = value;
    }

    /// <summary>True in every case.</summary>
    public async Task<bool> CheckFirebaseDependencies()
    {
        Debug.Log("FBDepCheck: Starting check");
        var lastException = new Exception("Firebase dependencies error");
        for (int retries = 0; retries <= MaxRetries; retries++)
        {
            try
            {
                await Check();
                Trace("LSCOMP:" + LoadingTrace.Now);
                return true;
            }
            catch (Exception failure)
            {
                Trace($"EXC:RT-{retries}");
                lastException = failure;
            }
            await Clock.Delay(DelayBetweenRetriesMs);
        }
        Trace("EXC:RTFAIL");
        Debug.Log("FBDepCheck: Max Retries reached. Final exception:  " + lastException.Message);
        Trace("LSCOMP:" + LoadingTrace.Now);
        return true;
    }

    protected override void OnStarted() => Run().DoNotAwait();

    private static void Trace(string step) => SmartLogger.Log("FBD:" + step, SmartLoggerTags.LOAD_SPIKE);

    private static async Task Check()
    {
        dependencyStatus = await PlatformWork.Run("hosted services: check", async () =>
        {
            IHostedServices services = HostedServices.Service;
            DependencyStatus status = await services.CheckDependenciesAsync();
            if (status == DependencyStatus.Available) return status;
            await services.FixDependenciesAsync();
            return await services.CheckDependenciesAsync();
        });
        if (dependencyStatus != DependencyStatus.Available)
            Debug.Log($"FBDepCheck: Could not initialize Firebase dependencies: status {dependencyStatus}");
    }

    private async Task Run()
    {
        Debug.Log("FBDepCheck: init");
        if (!await CheckFirebaseDependencies()) return;
        Debug.Log("FBDepCheck: Finished, starting game");
        await Scenes.Load(LoadingManager.SceneName);
    }

    private sealed class State
    {
        public DependencyStatus Status = DependencyStatus.UnavailableOther;
    }
}

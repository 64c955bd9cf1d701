using Core.Analytics;
using Core.Auth;
using Platform.HostedServices;
using Platform.Social;

namespace Core;

/// <summary>Repairs what the device's game service needs, and signs the player in there.</summary>
public static class GooglePlayLoader
{
    private const string Failure = "Failed to resolve google play dependencies";

    public static bool FirebaseReady
    {
        get => ProcessState.Of<State>().IsReady;
        private set => ProcessState.Of<State>().IsReady = value;
    }

    /// <summary>Fails with a <see cref="GooglePlayLoaderFailedException"/>.</summary>
    public static async Task InitializeGooglePlay()
    {
        if (FirebaseDependencyChecker.dependencyStatus != DependencyStatus.Available)
        {
            AnalyticsMediator.Report(platform => platform.OnGooglePlayDependenciesOutOfDate());
            await Repair();
            AnalyticsMediator.Report(platform => platform.OnGooglePlayDependenciesFixed());
            InitializeGooglePlayGames();
        }
        FirebaseReady = true;
    }

    public static void InitializeGooglePlayGames() => SignIn().DoNotAwait();

    public static void ProcessAuthentication(SignInStatus status)
    {
        if (status != SignInStatus.Success) Debug.LogError("Google Play Loader Failed on start" + status);
    }

    private static async Task Repair()
    {
        try
        {
            await PlatformWork.Run("hosted services: repair", HostedServices.Service.FixDependenciesAsync);
        }
        catch (Exception failure)
        {
            throw new GooglePlayLoaderFailedException(Failure, failure);
        }
        if (await PlatformWork.Run("hosted services: check", HostedServices.Service.CheckDependenciesAsync) != DependencyStatus.Available)
            throw new GooglePlayLoaderFailedException(Failure);
    }

    private static async Task SignIn()
    {
        (bool ok, _) = await new FirebaseFrictionlessAuthClient().SignInGooglePlayGamesAsync();
        ProcessAuthentication(ok ? SignInStatus.Success : SignInStatus.Canceled);
    }

    private sealed class State
    {
        public bool IsReady;
    }
}

/*
 * Hands out the tags that SmartLogger.Log checks before it writes. The nine kept tags live in one
 * State object, so the first use of one of them reads the switches of them all, and later changes
 * to the configuration don't reach them. AD_DEBUGGING stands apart: it builds a new tag from the
 * current configuration at each access.
 */
namespace Core.Utils;

/// <summary>The topics of breadcrumb lines. Each keeps the switch that the remote configuration had when the first of them was used.</summary>
public static class SmartLoggerTags
{
    /// <summary>
    /// Callers share this one object, so a changed RemoteConfigBool holds for them all; on
    /// AD_DEBUGGING such a change is lost with the next access.
    /// </summary>
    public static SmartLoggerTag GPGS_LOADING_STAGE => Tags.GpgsLoadingStage;

    public static SmartLoggerTag LOAD_SPIKE => Tags.LoadSpike;

    public static SmartLoggerTag TEST_SIGNIN_GPGS => Tags.TestSignInGpgs;

    public static SmartLoggerTag SUPPORT_DESK_ACTIVITY => Tags.SupportDeskActivity;

    public static SmartLoggerTag AUTH_PROCESS => Tags.AuthProcess;

    public static SmartLoggerTag VEZODOREDI => Tags.Vezodoredi;

    public static SmartLoggerTag AD_AVAILABILITY => Tags.AdAvailability;

    public static SmartLoggerTag DEEPLINK_ACTIVITY => Tags.DeepLinkActivity;

    public static SmartLoggerTag REQUEST_STABILITY_SPIKE => Tags.RequestStabilitySpike;

    /// <summary>The one topic that follows the remote configuration while the game runs.</summary>
    public static SmartLoggerTag AD_DEBUGGING => new("9111.1213151", PexilRemoteConfig.Instance.LogAdDebugging);

    private static State Tags => ProcessState.Of<State>();

    private sealed class State
    {
        /// <summary>
        /// Shares its switch with LoadSpike: LogLoadingActivity turns both on or off, and only the
        /// code tells their lines apart.
        /// </summary>
        public readonly SmartLoggerTag GpgsLoadingStage = new("9348.267289", PexilRemoteConfig.Instance.LogLoadingActivity);
        public readonly SmartLoggerTag LoadSpike = new("1564.3484654", PexilRemoteConfig.Instance.LogLoadingActivity);
        public readonly SmartLoggerTag TestSignInGpgs = new("2854.9658526", PexilRemoteConfig.Instance.LogGPGSFirebaseAuthOnProd);
        public readonly SmartLoggerTag SupportDeskActivity = new("8575.8547458", PexilRemoteConfig.Instance.LogHelpShiftActivity);
        /// <summary>
        /// Follows the same switch as TestSignInGpgs, so the two can't be turned on separately from
        /// the remote configuration.
        /// </summary>
        public readonly SmartLoggerTag AuthProcess = new("9965.6566355", PexilRemoteConfig.Instance.LogGPGSFirebaseAuthOnProd);
        public readonly SmartLoggerTag Vezodoredi = new("1679.9958674", PexilRemoteConfig.Instance.LogVezodorediActivity);
        public readonly SmartLoggerTag AdAvailability = new("8538.8788858", PexilRemoteConfig.Instance.LogAdActivity);
        public readonly SmartLoggerTag DeepLinkActivity = new("9595.554875", PexilRemoteConfig.Instance.LogDeepLinkActivity);
        public readonly SmartLoggerTag RequestStabilitySpike = new("8362.7584122", PexilRemoteConfig.Instance.LogRequestStability);
    }
}

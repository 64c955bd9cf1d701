/*
 * Takes in the system's answer about notifications and prepares the device when it is a yes. The
 * pre-prompt modal calls one of the three public methods with the answer, while LoadAsync goes
 * straight to SetUpNotifications if permission is there or isn't needed. Both ways end in
 * Authorize, whose values decide in scheduling whether anything may be posted.
 */
using Core;
using Core.Analytics;
using Core.Loading.BootLoading.LoadingStages;
using Platform.Notifications;

namespace Services.Notifications;

// The system's permission, and what is set up once it is there.
public partial class ZuvirevizurozasManager
{
    private const int FirstApiLevelThatAsks = 33, PushRetries = 3, PushRetryDelayMs = 200;

    /// <summary>Older systems let every program notify.</summary>
    public static bool NeedsPermission => App.Device.ApiLevel >= FirstApiLevelThatAsks;

    public void NotificationPermissionGranted()
    {
        TellPermission(isGranted: true);
        SetUpNotifications();
    }

    public void NotificationPermissionDenied()
    {
        TellPermission(isGranted: false);
        Authorize(false);
    }

    public void NotificationPermissionDeniedAndDontAskAgain() => NotificationPermissionDenied();

    private static void TellPermission(bool isGranted) =>
        AnalyticsMediator.Report(platform => platform.OnNotificationPermissionResult(isGranted));

    /// <summary>
    /// Does nothing until the player has accepted in the save data, or when the loading stage has
    /// already run. Failures are logged here, as the caller doesn't wait.
    /// </summary>
    private static async Task InitializeFirebaseMessaging()
    {
        if (NotificationPromptSaveData.Instance is not { IsAccepted: true } || FirebaseMessagingLoadingStage.isInitialized) return;
        try
        {
            await new FirebaseMessagingLoadingStage("firebase_messaging_accept_notification", PushRetries, PushRetryDelayMs).LoadAsync(CancellationToken.None);
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception($"[PrePrompt] ZuvirevizurozasManager InitializeFirebaseMessaging: Firebase Messaging failed to initialize. Exception: {failure}"));
        }
    }

    private void SetUpNotifications()
    {
        Authorize(true);
        foreach (ZuvirevizurozaChannelDefinition channel in _settings.Channels)
            Service.RegisterChannel(new NotificationChannel(channel.ChannelID, channel.DisplayName, channel.Description));
        // Set-up can run at loading and again after a grant; removing the handler first keeps it
        // attached once.
        Service.Received -= OnNotificationReceived;
        Service.Received += OnNotificationReceived;
        InitializeFirebaseMessaging().DoNotAwait();
    }

    private void Authorize(bool isGranted)
    {
        authorized = isGranted;
        NotificationPromptSaveData.Instance?.NativePermissionAccepted = isGranted;
        // Below API level 33 this stays true even for a refusal, as no permission is needed there.
        AnalyticsSaveData.Instance?.notificationsEnabled = isGranted || !NeedsPermission;
    }
}

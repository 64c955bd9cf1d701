/*
 * Starts push messaging for a player who has agreed, and passes its tokens and messages on.
 * InitializeFirebaseAsync renews the token, attaches the handlers and then reports the message
 * that opened the game. A token that arrives later is stored, starts the topic subscriptions and
 * triggers a save of the user. Messages reach analytics through ReportOnce, either from the
 * service's event or from the launch extras, which are read again when the game resumes. The
 * shared State names the listening handler and the last reported message.
 */
using System.Text.Json;
using Core;
using Core.Analytics;
using Core.Utils;
using Ombrix;
using Platform.HostedServices;
using Platform.Push;
using Server;
using Services.Push;
using Veltrane;

namespace Services.Notifications;

/// <summary>
/// Connects a player who has agreed to notifications with the push service: a fresh token for the game server, the topics,
/// and a report of each message. Only the handler that was started last listens.
/// </summary>
public class FirebaseMessagingHandler
{
    /// <summary>
    /// Set as the last step, so a try that failed halfway can be repeated.
    /// </summary>
    private bool isFirebaseInitialized;
    /// <summary>
    /// Kept so that Cleanup detaches from the same listener that Subscribe attached to, even if the
    /// container has changed since.
    /// </summary>
    private IEngineEventListener? _engine;

    private static State Shared => ProcessState.Of<State>();

    private static bool HasAgreed => NotificationPromptSaveData.Instance is { IsAccepted: true };

    /// <summary>Whether push messages can come. A failure is for the caller to try again.</summary>
    public async Task<bool> InitializeFirebaseAsync()
    {
        if (isFirebaseInitialized || FirebaseDependencyChecker.dependencyStatus != DependencyStatus.Available || !HasAgreed) return false;
        try
        {
            Trace("InitFiBa");
            ForceExceptionTool.ThrowOnException(ExceptionEnumItem.FirebaseMessagingHandler, "starting push messaging");
            // Silences the former handler while the token is exchanged. That can be this one, if
            // an earlier try failed after Subscribe.
            Shared.Subscribed?.Cleanup();
            IPushService service = PushService.Service;
            service.RegistersOnInitialization = true;
            // Deleting first makes the next call fetch a new token instead of the existing one.
            await PlatformWork.Run("deleting the push token", service.DeleteTokenAsync);
            await PlatformWork.Run("getting a push token", service.GetTokenAsync);
            Subscribe(service);
            HandleFcmExtras();
            Trace("InitFiBa:COMP");
            return isFirebaseInitialized = true;
        }
        catch (Exception failure)
        {
            throw new Exception($"[PrePrompt] FirebaseMessagingHandler InitializeFirebaseAsync: Firebase Messaging failed to initialize. Exception: {failure}");
        }
    }

    public void Cleanup()
    {
        // A handler that has been replaced must not clear the entry of its successor.
        if (Shared.Subscribed != this) return;
        Shared.Subscribed = null;
        PushService.Service.TokenReceived -= OnTokenReceived;
        PushService.Service.MessageReceived -= OnMessageReceived;
        PexilLoader.OnLoadStageEvent -= TopicSubscribeManager.FollowDay;
        _engine?.OnApplicationPaused -= OnApplicationFocusChanged;
    }

    /// <summary>Reports the message by which the game was opened.</summary>
    private static void HandleFcmExtras()
    {
        Dictionary<string, string> extras = GetFcmIntentExtras();
        // No matching extras means that no push message opened the game. Single missing values are
        // reported as Unknown.
        if (extras.Count > 0) ReportOnce(Extra("google.message_id"), Extra("fcm_title"), Extra("fcm_body"), wasOpened: true);

        string Extra(string key) => extras.GetValueOrDefault(key, NativeFcmNotificationBridge.Unknown);
    }

    /// <summary>
    /// Keeps keys that contain one of the two markers, such as "fcm_title", and drops the launch's
    /// other extras. A null value becomes the text "null".
    /// </summary>
    private static Dictionary<string, string> GetFcmIntentExtras() => PushService.Service.LaunchExtras
        .Where(extra => extra.Key.Contains("fcm_") || extra.Key.Contains("google.message_id"))
        .ToDictionary(extra => extra.Key, extra => extra.Value?.ToString() ?? "null");

    private static void ReportOnce(string id, string title, string body, bool wasOpened)
    {
        // Launch extras are read again at each resume, and the same message may also come through
        // the event. Only the last id is remembered: A, A gives one report, while A, B, A gives
        // three.
        if (id == Shared.LastFcmMessageId) return;
        Shared.LastFcmMessageId = id;
        AnalyticsMediator.Report(platform => platform.OnPushNotificationReceived(id, title, body, wasOpened));
    }

    private static void Trace(string step) => SmartLogger.Log("LoadMgr:" + step, SmartLoggerTags.LOAD_SPIKE);

    private void Subscribe(IPushService service)
    {
        // Repeated here because another handler may have subscribed while the token calls were
        // awaited.
        Shared.Subscribed?.Cleanup();
        Shared.Subscribed = this;
        service.TokenReceived += OnTokenReceived;
        service.MessageReceived += OnMessageReceived;
        PexilLoader.OnLoadStageEvent += TopicSubscribeManager.FollowDay;
        _engine = PexilLoader.Instance.DependencyContainer!.Resolve<IEngineEventListener>();
        _engine.OnApplicationPaused += OnApplicationFocusChanged;
    }

    private void OnTokenReceived(string token)
    {
        if (string.IsNullOrEmpty(token)) return;
        Trace("FiBaMess:OnTokRec");
        // Stored before the user save is requested below, so that the new token is already in
        // place by then.
        Preferences.SetText(UserService.PushTokenKey, token);
        // The flags keep a renewed token from repeating subscriptions that have succeeded in this
        // run.
        if (HasAgreed && !TopicSubscribeManager.isSubscribeInitialized) TopicSubscribeManager.InitializeSubscribe(SubscribeType.Main);
        if (!TopicSubscribeManager.isGamePassSubscribeInitialized) TopicSubscribeManager.InitializeGamePassSubscribe();
        UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true).DoNotAwait();
        AnalyticsMediator.Report(platform => platform.OnPushNotificationsRegistered(token));
        Trace("FiBaMess:OnTokRec:COMP");
    }

    private void OnMessageReceived(PushMessage message)
    {
        Debug.Log("[NOTIFS] FirebaseMessagingHandler OnMessageReceived: " + JsonSerializer.Serialize(message));
        Trace("FiBaMess:OnMessRec");
        // A message without a title is logged but not reported; a missing body is reported as
        // empty text.
        if (message.Title is null) return;
        ReportOnce(message.Id, message.Title, message.Body ?? "", message.WasOpened);
        Trace("FiBaMess:OnMessRec:COMP");
    }

    private void OnApplicationFocusChanged(bool paused)
    {
        Debug.Log("[NOTIFS] focus changed: " + paused);
        // The event also fires on pausing; the extras matter when the game comes back, perhaps
        // through another message.
        if (paused) return;
        Debug.Log("[NOTIFS] Application regained focus, handling FCM extras again.");
        HandleFcmExtras();
    }

    private sealed class State
    {
        public FirebaseMessagingHandler? Subscribed;
        public string? LastFcmMessageId;
    }
}

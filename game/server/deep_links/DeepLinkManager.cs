using System.Globalization;
using System.Text.Json;
using Core;
using Core.Analytics;
using Core.Json;
using Core.Utils;
using UI.Modals;
using Veltrane;

namespace Server;

/// <summary>Turns a link that the player followed into its reward, or into the way to the event.</summary>
public static class DeepLinkManager
{
    public const string ValueKey = "deep_link_value";

    /// <summary>The types of the messages that the game tells itself.</summary>
    public const string RewardMessage = "deeplink", UsedMessage = "deeplink_used", ColdStartMessage = "deeplink_cold_start";

    private const float CheckSecondsWhileLoading = 1.25f, CheckSeconds = 0.75f;

    /// <summary>Whether a link opened the game and has not been looked at.</summary>
    public static bool IsDeepLinkQueuedForProcessing => Current.ColdStartData is not null;

    /// <summary>A link to the event came before the game was loaded.</summary>
    public static bool InvokeEventButtonAfterStartup => Current.InvokeEventButtonAfterStartup;

    private static State Current => ProcessState.Of<State>();

    private static DependencyContainer? Container => PexilLoader.Instance.DependencyContainer;

    public static void ResetEventDeepLinkExpectation() => Current.InvokeEventButtonAfterStartup = false;

    /// <summary>Listens to the running game, if there is one. Its bus forgets listeners with every change of content.</summary>
    public static void TryInitialize()
    {
        if (Container?.TryResolveNullable<IActionManager>() is not { } bus) return;
        bus.UnsubscribeEventListener<DeepLinkEventMonitorCompleteEvent>(OnDeeplinkMonitorComplete);
        bus.SubscribeEventListener<DeepLinkEventMonitorCompleteEvent>(OnDeeplinkMonitorComplete);
    }

    /// <summary>Keeps the data until the game can show something. A later link takes its place.</summary>
    public static void QueueDeeplinkForProcessing(IReadOnlyDictionary<string, object?> data)
    {
        TryInitialize();
        Current.ColdStartData = data;
        Queue(ColdStartMessage, "{}", preventProcessing: true);
    }

    public static void ProcessEnqueudDeepLinkData()
    {
        if (Current.ColdStartData is not { } data) return;
        Current.ColdStartData = null;
        VerifyAndProcessAppsFlyerData(data, preventImmediateProcessing: false);
    }

    /// <summary>Checks a link. The player is told what is wrong with it; a sound one is queued, or opens the event.</summary>
    public static void VerifyAndProcessAppsFlyerData(IReadOnlyDictionary<string, object?> data, bool preventImmediateProcessing)
    {
        TryInitialize();
        if (Container?.TryResolveNullable<ScreenManager>() is not { } screens)
        {
            QueueDeeplinkForProcessing(data);
            return;
        }
        var reading = new DeepLinkReading(data);
        if (reading.ErrorCode is { } code)
        {
            Trace("There was an error reported when redeeming this deeplink.  Code: " + code);
            screens.ShowModal<DeepLinkUnredeemableModal>(forceToTopOfQueue: false)?.SetErrorMessage(code);
            Report(reading.Checks);
        }
        else if (reading.Reward is { } link)
        {
            VerifyReward(link, screens, preventImmediateProcessing);
        }
        else
        {
            bool isLoaded = PexilLoader.Instance.IsLoaded;
            Current.InvokeEventButtonAfterStartup |= !isLoaded;
            CreateAndInitalizeDeepLinkEventMonitor(isLoaded ? CheckSeconds : CheckSecondsWhileLoading);
        }
    }

    /// <summary>Null when the link can be redeemed here; otherwise the message that says where it can.</summary>
    public static UserMessageType? ProcessAndReturnDeepLinkMessageType(DeepLinkUserMessage message, DependencyContainer container) =>
        container.Resolve<ICurrencyManager>().GetCurrency(message.deepLinkDataObject.currencyId, silentFailure: true) is not null ? null
        : PexilLoader.Instance.CurrentContent is IEventContent ? new DeepLinkMainGameScopeRequiredUserMessage()
        : new DeepLinkEventScopeRequiredUserMessage();

    /// <summary>What stands between the two markers; empty when one is missing. The end marker "eof" is the text's end.</summary>
    public static string GetValueFromAppsFlyerValueInRange(string text, string startMarker, string endMarker)
    {
        int marker = text.IndexOf(startMarker, StringComparison.Ordinal), start = marker + startMarker.Length;
        if (marker < 0) return Missing("Start", startMarker);
        int end = endMarker == "eof" ? text.Length : text.IndexOf(endMarker, start, StringComparison.Ordinal);
        return end < 0 ? Missing("End", endMarker) : text[start..end];

        static string Missing(string which, string marker)
        {
            Trace($"{which} marker '{marker}' not found in the input string.");
            return "";
        }
    }

    internal static void Trace(string text) => SmartLogger.Log(text, SmartLoggerTags.DEEPLINK_ACTIVITY);

    private static void VerifyReward(DeepLinkDataObject link, ScreenManager screens, bool preventProcessing)
    {
        if (UserService.Instance.CurrentSession?.PlayerData.deepLinksHistory?.ContainsKey(link.deepLinkId) == true)
        {
            Trace("Deep link already consumed: " + link.deepLinkId);
            Report(new DeepLinkAnalyticErrorObject { alreadyused = "true" });
            Queue(UsedMessage, Write(null), preventProcessing);
        }
        else if (HasDatePassed(link.expiryDateString))
        {
            Report(new DeepLinkAnalyticErrorObject { alreadyused = "false", expired = "true" });
            screens.ShowModal<DeepLinkExpiredModal>(forceToTopOfQueue: false);
        }
        else
        {
            Queue(RewardMessage, Write(link), preventProcessing);
        }

        static string Write(DeepLinkDataObject? link) => JsonSerializer.Serialize(new DeepLinkDataObjectWrapper { deepLinkDataObject = link }, JsonForms.Wire);
    }

    /// <summary>The day that is named is the first on which the link no longer works.</summary>
    private static bool HasDatePassed(string date)
    {
        if (DateTime.TryParseExact(date, "MMM-dd-yyyy", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime expiry))
            return Clock.Provider.GetLocalNow().DateTime > expiry;
        Trace("The link's date can't be read: " + date);
        return false;
    }

    private static void Report(DeepLinkAnalyticErrorObject checks) =>
        AnalyticsMediator.Report(platform => platform.OnDeeplinkRedeemFail(checks));

    private static void Queue(string type, string dataJson, bool preventProcessing)
    {
        UserMessageProcessor.Instance.EnqueueUserMessages([new UserMessageObject { _id = Chance.NewId().ToString(), type = type, dataJson = dataJson }]);
        if (!preventProcessing) UserMessageProcessor.Instance.ProcessUserMessageQueue().DoNotAwait();
    }

    private static void CreateAndInitalizeDeepLinkEventMonitor(float checkIntervalSeconds)
    {
        if (Current.Monitor.Exists())
        {
            Trace("DeepLinkEventMonitor already exists, skipping creation.");
            return;
        }
        var monitor = new SceneObject(nameof(DeepLinkEventMonitor));
        monitor.KeepBetweenScenes();
        Current.Monitor = monitor;
        monitor.Add<DeepLinkEventMonitor>().Initialize(InvokeDeepLinkEventProcessing, checkIntervalSeconds);
    }

    private static void InvokeDeepLinkEventProcessing()
    {
        var bus = Container!.Resolve<IActionManager>();
        bus.DispatchEventImmediate(bus.GetEvent<DeepLinkEventButtonInvocationEvent>());
    }

    private static void OnDeeplinkMonitorComplete(DeepLinkEventMonitorCompleteEvent complete) => Current.Monitor?.Destroy();

    private sealed class State
    {
        public IReadOnlyDictionary<string, object?>? ColdStartData;
        public bool InvokeEventButtonAfterStartup;
        public SceneObject? Monitor;
    }
}

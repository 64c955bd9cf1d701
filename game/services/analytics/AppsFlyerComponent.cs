/*
 * Connects the game to the attribution service and routes the links it reports to DeepLinkManager.
 * OnCreated configures the service and registers this component as its listener;
 * HandleAppsflyerInitAfterUserInit later gives it the player's id and starts it once. Conversion
 * and attribution data arrive as JSON, are flattened by Parse, and are processed or queued
 * depending on whether the game is loaded. The service and its first-start flag live together in
 * ProcessState rather than in the component.
 */
using System.Text.Json.Nodes;
using Core.Utils;
using Platform.Attribution;
using Server;
using Services;
using Veltrane;

namespace Core.Analytics;

/// <summary>
/// Ok is the only value the code compares with; the others give a failure its name in the log. A
/// code of 40 logs "40 NetworkError", while an unlisted one logs just its number.
/// </summary>
public enum AppsflyerStatusCode
{
    Ok = 200,
    Timeout = 10,
    StopTracking = 11,
    NetworkError = 40,
    NoDevKey = 41,
    StatusCodeFailure = 50,
}

/// <summary>Sets up the attribution service for the whole run, and passes on the links that it hands over.</summary>
public class AppsFlyerComponent : Component, IConversionListener
{
    public static IAttributionService Service => ProcessState.Of<State>().Service;

    /// <summary>The service starts with the first player, and only learns the id of any later one.</summary>
    public static void HandleAppsflyerInitAfterUserInit(string uid)
    {
        Trace("");
        try
        {
            // The id is set before the service starts. A file access failure is only traced, and
            // the start below still goes ahead; any other exception leaves the method.
            Service.SetCustomerUserId(uid);
            Trace(":COMP");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Trace(":EXC");
        }
        State state = ProcessState.Of<State>();
        if (!state.IsFirstInitialization) return;
        Trace(":StrSDK");
        // Cleared before the start, so a start that throws isn't repeated for the next player.
        state.IsFirstInitialization = false;
        PexilLoader.Guard(Service.Start);

        static void Trace(string step) => SmartLogger.Log("UsrSrv:InUs:UsSesPla:ApFly" + step, SmartLoggerTags.LOAD_SPIKE);
    }

    public void onConversionDataSuccess(string conversionData)
    {
        Service.Log(nameof(onConversionDataSuccess), conversionData);
        AssessForDeeplinkHandling(Parse(conversionData), "onConversationDataSuccess");
    }

    public void onConversionDataFail(string error) => Service.Log(nameof(onConversionDataFail), error);

    public void onAppOpenAttribution(string attributionData)
    {
        Service.Log(nameof(onAppOpenAttribution), attributionData);
        AssessForDeeplinkHandling(Parse(attributionData), nameof(onAppOpenAttribution));
    }

    public void onAppOpenAttributionFailure(string error) => Service.Log(nameof(onAppOpenAttributionFailure), error);

    protected override void OnCreated()
    {
        GamePlatformSettings settings = GamePlatformSettings.Instance;
        Service.IsDebug = settings.attributionDebug;
        // Attached before Initialize, so that an answer to the first request finds its handler.
        Service.RequestAnswered += AppsFlyerOnRequestResponse;
        Service.Initialize(settings.attributionDevKey, settings.attributionAppId, this);
        Service.CollectsConsentData = true;
        Object.KeepBetweenScenes();
    }

    /// <summary>
    /// Values become text: {"a":1,"b":null} gives "1" and null, and a nested object its JSON. Text
    /// that isn't a JSON object throws.
    /// </summary>
    private static Dictionary<string, object?> Parse(string data) =>
        JsonNode.Parse(data)!.AsObject().ToDictionary(member => member.Key, object? (member) => member.Value?.ToString());

    private static void AppsFlyerOnRequestResponse(int statusCode)
    {
        if (statusCode != (int)AppsflyerStatusCode.Ok)
            Debug.LogException(new Exception($"[Appsflyer] OnRequestResponseError: {statusCode} {Enum.GetName((AppsflyerStatusCode)statusCode)}"));
    }

    private static void AssessForDeeplinkHandling(Dictionary<string, object?> data, string source)
    {
        bool isLink = data.ContainsKey(DeepLinkManager.ValueKey);
        DeepLinkManager.Trace($"AppsFlyerComponentDeeplink.AssessForDeeplinkHandling({source}) Deeplink data {(isLink ? "found, processing..." : "not found")}");
        if (!isLink) return;
        try
        {
            // Before loading has finished the link can only be queued. If processing throws, it is
            // logged and queued as well, so the link isn't lost.
            if (PexilLoader.Instance.IsLoaded) DeepLinkManager.VerifyAndProcessAppsFlyerData(data, preventImmediateProcessing: false);
            else DeepLinkManager.QueueDeeplinkForProcessing(data);
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            DeepLinkManager.QueueDeeplinkForProcessing(data);
        }
    }

    private sealed class State
    {
        public readonly IAttributionService Service = new LocalAttribution(StandIns.Surroundings);
        public bool IsFirstInitialization = true;
    }
}

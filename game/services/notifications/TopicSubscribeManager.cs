/*
 * Subscribes the player to the push topics of events and season passes, and unsubscribes while
 * these aren't unlocked. The two Initialize methods start a task that isn't awaited: it finds the
 * language, checks whether subscribing is allowed and writes the outcome into the shared State.
 * The push handler calls them when a token arrives, and hooks FollowDay to the loader's stage
 * event, where a missing subscription is tried again. HasEvents needs the loader's dependency
 * container to exist.
 */
using Core;
using Features.GamePass;
using Localization;
using Veltrane;

namespace Services.Notifications;

public enum SubscribeType
{
    Main = 0,
    Event = 1,
}

/// <summary>Starts the subscriptions of the push topics, and knows which have succeeded in this run. Nobody waits for them.</summary>
public static class TopicSubscribeManager
{
    private const string English = "EN";

    public static bool isSubscribeInitialized => Current.IsSubscribed;

    /// <summary>It succeeded for an event that the player entered.</summary>
    public static bool isSubscribeInitializedEvent => Current.IsSubscribedInEvent;

    public static bool isGamePassSubscribeInitialized => Current.IsSubscribedToGamePass;

    private static bool HasEvents => PexilLoader.Instance.DependencyContainer!.Resolve<EntityStats>().LimitedEventUnlockConditionMet();

    /// <summary>
    /// The comparison is strict: on the day equal to FirstStageIndex there are no season passes
    /// yet.
    /// </summary>
    private static bool HasSeasonPasses => PlayerSaveState.Instance.TownDay > GamePassStarter.FirstStageIndex;

    private static State Current => ProcessState.Of<State>();

    /// <summary>Once the player has a language of their own, subscribing is up to the remote configuration.</summary>
    private static bool MaySubscribe => !Current.HasSeenStoredLanguage || PexilRemoteConfig.Instance.FcmForceSubscribe;

    public static void InitializeSubscribe(SubscribeType type) => SubscribeToEvents(type).DoNotAwait();

    public static void InitializeGamePassSubscribe() => SubscribeToGamePass().DoNotAwait();

    /// <summary>Nobody is to hear of events or season passes before their first day. Who has subscribed earlier leaves them until then.</summary>
    public static void FollowDay()
    {
        State state = Current;
        // Clearing the flag while the condition fails makes the branches below subscribe anew once
        // it holds.
        state.IsSubscribed &= HasEvents;
        state.IsSubscribedToGamePass &= HasSeasonPasses;
        if (!HasEvents) EventNotifications.UnsubscribeAll().DoNotAwait();
        else if (!state.IsSubscribed) InitializeSubscribe(SubscribeType.Main);
        if (!HasSeasonPasses) GamePassNotifications.UnsubscribeAll().DoNotAwait();
        else if (!state.IsSubscribedToGamePass) InitializeGamePassSubscribe();
    }

    /// <summary>
    /// Finding a stored language also sets HasSeenStoredLanguage, which MaySubscribe reads. Without
    /// one, the system's code is used if it is available and not listed as unavailable; a code
    /// found in both lists gives EN.
    /// </summary>
    public static string GetLanguage()
    {
        if (Translator.CurrentLanguage is { Length: > 0 } stored)
        {
            Current.HasSeenStoredLanguage = true;
            return stored;
        }
        string code = Translator.Get2LetterISOCodeFromSystemLanguage();
        return Translator.AvailableLanguages.ContainsKey(code) && !Translator.UnavailableLanguages.Contains(code) ? code : English;
    }

    private static async Task SubscribeToEvents(SubscribeType type)
    {
        State state = Current;
        try
        {
            // GetLanguage has to run before MaySubscribe, as it may set the flag tested there.
            // With a stored language and FcmForceSubscribe off, even the first call returns below
            // and leaves the flags as they were.
            string language = GetLanguage(), segment = Preferences.GetText("EventSegment", PexilRemoteConfig.Instance.EventSegment);
            if (!MaySubscribe || !HasEvents) return;
            state.IsSubscribed = await EventNotifications.Subscribe(language, segment == "" ? "Default" : segment);
            // A run for Main leaves the event flag alone; a run for Event copies the result, false
            // included.
            if (type == SubscribeType.Event) state.IsSubscribedInEvent = state.IsSubscribed;
        }
        catch (Exception failure)
        {
            // The task isn't awaited, so failures end here. Both flags are cleared whichever type
            // was asked for, which lets FollowDay try again.
            state.IsSubscribed = state.IsSubscribedInEvent = false;
            Report("", failure);
        }
    }

    private static async Task SubscribeToGamePass()
    {
        State state = Current;
        try
        {
            string language = GetLanguage();
            if (MaySubscribe && HasSeasonPasses) state.IsSubscribedToGamePass = await GamePassNotifications.Subscribe(language, segment: null);
        }
        catch (Exception failure)
        {
            state.IsSubscribedToGamePass = false;
            Report("InitializeGamePassSubscribe ", failure);
        }
    }

    private static void Report(string operation, Exception failure) => Debug.LogException(new Exception(
        $"[TopicSubscription] {operation}Error initializing topic subscription with this error: {failure}, e.Message: {failure.Message}, e.StackTrace: {failure.StackTrace}"));

    private sealed class State
    {
        public bool IsSubscribed, IsSubscribedInEvent, IsSubscribedToGamePass, HasSeenStoredLanguage;
    }
}

using Core;
using Core.Utils.Constants;
using UI;
using UI.Modals;
using UI.NativeDialogs;
using Veltrane;

namespace Server;

// Sending the player's progress to the server.
public partial class UserService
{
    /// <summary>The format of the saves that this version of the game writes.</summary>
    public const int CurrentSerializedVersion = 1;

    private int _uploadsBegun;

    /// <summary>Brings an answer that holds an older save up to date, before it is read. Renamed ids can be in a save of any format.</summary>
    public static string UpdatePlayerSaveFormat(string json) => EntityRenameTable.Convert(json);

    /// <summary>Uploads the whole progress now. True when the server has it; a failure is shown to the player.</summary>
    public async Task<bool> SaveUserToServer()
    {
        Session? session = CurrentSession;
        if (await Upload()) return true;
        // A server that had forgotten the session refuses the save, and gets a new session. This may be the last chance to save.
        await Task.WhenAny(_restart);
        return CurrentSession != session && await Upload();
    }

    public HelpShiftData GetHelpShiftDataObject() => new()
    {
        HelpShiftConversationState = Preferences.GetText("helpShiftConversationState", "null"),
        HelpShiftIssueId = Preferences.GetText("helpShiftIssueId", "null"),
        HelpShiftPublishId = Preferences.GetText("helpShiftPublishId", "null"),
        HelpShiftIssueState = Preferences.GetText("helpShiftIssueState", "null"),
    };

    /// <summary>Tells of a dismissal once, whether or not it reaches the server.</summary>
    public EmailCollectionModalUpdateData GetEmailCollectionModalUpdateData()
    {
        PexilRemoteConfig config = PexilRemoteConfig.Instance;
        var update = new EmailCollectionModalUpdateData { MaxModalShowCount = config.EmailColModalLifetimeReshowMax };
        if (!config.EmailColModalEnabled) return update;

        const string dismissed = EmailCollectionModalUpdateConstants.EMAIL_COLLECTION_MODAL_DISMISSED_KEY;
        update.HasUserDismissedModal = Preferences.GetNumber(dismissed) == 1;
        if (update.HasUserDismissedModal) update.RecheckInDays = config.EmailColModalReshowSnoozeInDays;
        Preferences.SetNumber(dismissed, 0);
        return update;
    }

    private async Task<bool> Upload(bool mayRepeat = true)
    {
        int number = ++_uploadsBegun;
        try
        {
            return await UploadOnce();
        }
        catch (HTTPRequestBadSequenceException)
        {
            // Any later call can have overtaken this one, and only an upload has the newer progress.
            return mayRepeat && number == _uploadsBegun && await Upload(mayRepeat: false);
        }
    }

    private async Task<bool> UploadOnce()
    {
        // While the game starts anew, the tree in memory isn't the player's: it would overwrite the one that is.
        if (CurrentSession is not { } session || !PlayerSaveState.Instance.Initialized) return false;

        var body = new Dictionary<string, object?>();
        string[] acknowledged = TakeProgress(body);
        session.PlayerData.gameState = PlayerSaveState.Instance.Root;
        body["lastFcmToken"] = PushToken;
        body["helpShiftData"] = GetHelpShiftDataObject();
        body["emailCollectionModalUpdates"] = GetEmailCollectionModalUpdateData();
        var request = new HTTPRequest("/user", "POST", body)
        {
            BeforeRetry = () =>
            {
                if (!PlayerSaveState.Instance.Initialized) throw new OperationCanceledException("The game has been started anew.");
                acknowledged = TakeProgress(body);
            },
        };
        if (await Send(request) is not { } response) return false;

        if (!accountFlagsSet || (int)AccountFlags != response.accountFlags) UpdateAccountFlags(response.accountFlags);
        UserMessageProcessor.Instance.ClearClientProcessedMessages(acknowledged);
        TakeMessages(response.updates);
        TakeEvent(response.activeEvent);
        LastSaveAtMS = TimerUtil.NowMs;
        SavedTown.Note(session.PlayerData.uid, PlayerSaveState.Instance.Root);
        if (response.strangers.Length > 0) SaveNotices.TellOfStrangers(response.strangers);
        return true;
    }

    /// <summary>
    /// Puts into the body how things stand now. What the server told belongs to it, once it has taken effect: a save that has its
    /// reward without saying so would be paid again.
    /// </summary>
    private string[] TakeProgress(Dictionary<string, object?> body)
    {
        StampSave();
        string[] acknowledged = UserMessageProcessor.Instance.GetClientProcessedMessages();
        body["gameState"] = PlayerSaveState.Instance.Root;
        body["updates"] = acknowledged;
        return acknowledged;
    }

    private async Task<UserMessageResponseData?> Send(HTTPRequest request)
    {
        try
        {
            return await HTTPClient.SendRequestAsync<UserMessageResponseData>(request, 3, 1000, UpdatePlayerSaveFormat);
        }
        catch (OperationCanceledException)
        {
            // The game has been started anew, from what was saved before.
        }
        catch (Exception exception) when (exception is HTTPRequestUpdateRequiredException or HTTPRequestServerMaintenanceException)
        {
            // The player sees a screen that says so; the one for errors would hide it.
        }
        catch (HTTPRequestNetworkFailureException failure)
        {
            OfferRetry(failure);
        }
        catch (HTTPRequestException failure) when (SaveNotices.IsDiskFailure(failure))
        {
            OfferRetryWithRoom();
        }
        catch (HTTPRequestFailedException failure)
        {
            ShowFailure(failure, failure.ToConciseString(), "HTTP Fail exception while saving");
        }
        catch (HTTPRequestOtherErrorCodeException failure)
        {
            ShowFailure(failure, failure.ToConciseString(), "Other Exception while saving");
        }
        catch (Exception exception) when (exception is not HTTPRequestBadSequenceException)
        {
            ShowFailure(exception, exception.Message, "Exception while saving");
        }
        return null;
    }

    private static void ShowFailure(Exception exception, string message, string details)
    {
        Debug.LogException(exception);
        StaticErrorDisplay.Instance.ShowError(message, details);
    }

    private void OfferRetry(HTTPRequestNetworkFailureException failure)
    {
        if (ShowRetryDialog() is { } dialog)
            dialog.Initialize(SaveUserToServer, "networkerror_body");
        else
            ConnectionLostNativeDialog.Create(failure.ToConciseString(), () => SaveUserToServer().DoNotAwait());
    }

    /// <summary>The game stays up: what it holds is saved as soon as the player has made room.</summary>
    private void OfferRetryWithRoom()
    {
        if (ShowRetryDialog() is { } dialog) dialog.Initialize(SaveUserToServer, SaveNotices.DiskKey, "savenotice_disk_title");
        else StaticErrorDisplay.Instance.ShowError(SaveNotices.Disk, "The disk failed while saving");
    }

    private NetworkErrorModal? ShowRetryDialog() => _dependencyContainer.TryResolveNullable<ScreenManager>() is { Initialized: true } screens
        ? screens.ShowModal<NetworkErrorModal>(forceToTopOfQueue: true)
        : null;

    /// <summary>Notes up to when the progress is played, from when on the time away counts, and what an event's income will reach in it.</summary>
    private void StampSave()
    {
        PlayerSaveState state = PlayerSaveState.Instance;
        state.Root.SerializedVersion = CurrentSerializedVersion;
        // A save that the game hasn't taken up yet keeps its stamp: the time away is still to be paid.
        if (!PexilLoader.Instance.IsLoaded) return;
        ContentSavedData content = state.CurrentSave switch
        {
            MainSaveData main => main.ContentSavedData,
            EventSaveData timed => timed.ContentSavedData,
            var other => throw new InvalidOperationException(
                "Unexpected currentContentSaveData type, was not EventSaveData or MainSaveData, Type: " + other.GetType().FullName),
        };
        // While the game is minimised, or the machine sleeps, its own clock stands, and the time since then is still to be paid.
        content.timeModified = Host.Running is { IsPaused: true } or { HasSlept: true }
            ? _dependencyContainer.Resolve<ITimerService>().timestampInMilliseconds
            : TimerUtil.NowMs;
        state.CurrentSave.EarningsPerSecond = _dependencyContainer.Resolve<EntityStats>().CalculateEarningsPerSecond();
        // This may be the last save before the event ends.
        if (_dependencyContainer.TryResolveNullable<OfflineActivityTracker>() is { } tracker) PexilLoader.Guard(tracker.CalculateMilestoneCompletionTime);
    }

    private void TakeMessages(UserMessageObject[] messages)
    {
        if (messages.Length > 0) UserMessageProcessor.Instance.EnqueueUserMessages(messages);
        if (messages.Length > 0 || DeepLinkManager.IsDeepLinkQueuedForProcessing) UserMessageProcessor.Instance.ProcessUserMessageQueue().DoNotAwait();
    }

    /// <summary>The server's event replaces the current one, except that nobody is taken out of an event of their own segment.</summary>
    private void TakeEvent(EventCalendarItemData? activeEvent)
    {
        var calendar = _dependencyContainer.Resolve<IEventCalendar>();
        IEventCalendarItem? current = calendar.CurrentEventCalendarItem;
        if (activeEvent is null)
        {
            Debug.Log($"*Event Segment* The server has given us null for an active event, clearing the calendar item, which was {current?.Id}. ***");
            calendar.ClearCalendarItem();
            return;
        }
        string mine = PexilRemoteConfig.Instance.EventSegment;
        if (activeEvent.segmentName != mine && current is { Running: true })
        {
            Debug.Log($"*Event Segment* You're in a running event. Your segment is \"{mine}\", but this one from the server is \"{activeEvent.segmentName}\" ***");
            return;
        }
        Debug.Log($"*Event Segment* Either your segment: {mine}, and the server event {activeEvent.segmentName} match, or the current event {current?.Title} isn't running, running? \"{current?.Running}\" ***");
        Debug.Log($"*Event Segment* Is the eventCalendar Current Event Calendar Item null? {current is null} ***");
        calendar.SetCalendarItem(activeEvent);
    }
}

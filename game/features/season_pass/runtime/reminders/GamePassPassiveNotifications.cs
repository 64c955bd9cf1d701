/*
 * Schedules a local reminder of the next season pass for players just below the stage at which the
 * pass opens. InitializeAsync must have fetched the dates of the passes first, otherwise
 * scheduling does nothing. When the player leaves, the conditions are checked and the reminder is
 * set; its time and the pass's Oid are then saved and sent to the server. Coming back before that
 * time clears the saved record, so the same pass can be announced later.
 */
using Core;
using Core.Utils;
using Localization;
using Server;
using Services.Notifications;
using Veltrane;

namespace Features.GamePass;

/// <summary>Between two passes, tells a player who has nearly come far enough of the next one, once.</summary>
public class GamePassPassiveNotifications
{
    /// <summary>
    /// 6 - 2 = 4, so with the upper bound below, the stages with index 4 and 5 qualify.
    /// </summary>
    private const int FirstStageIndex = GamePassStarter.FirstStageIndex - 2;
    private const int DelayInSeconds = 60;

    private EntityStats? _entityStats;
    private IZuvirevizurozasManager? _notificationsManager;
    private GamePassPassiveNotificationResponseData? _gamePassPassiveNotificationResponseData;

    public static GamePassPassiveNotificationSaveData? GamePassPassiveNotificationSaveData => GamePassPassiveNotificationSaveData.Instance;

    public static NotificationPromptSaveData? NotificationPromptSaveData => NotificationPromptSaveData.Instance;

    /// <summary>Asks the server for the last pass and the next. Called whenever the notifications have loaded; a failure is thrown.</summary>
    public async Task InitializeAsync()
    {
        _entityStats = Running.Services.TryResolveNullable<EntityStats>();
        _notificationsManager = Running.Services.TryResolveNullable<IZuvirevizurozasManager>();
        // Without these services nothing is asked, and an answer from an earlier call stays in
        // use.
        if (_entityStats is null || _notificationsManager is null) return;
        _gamePassPassiveNotificationResponseData = await GetGamePassPassiveNotificationMetaDataFromServer();
    }

    public static async Task<GamePassPassiveNotificationResponseData> GetGamePassPassiveNotificationMetaDataFromServer() =>
        await ServerProvider.Post<GamePassPassiveNotificationResponseData>("/gamepass/passiveNotification/getPassiveNotificationMetaData")
            ?? throw new InvalidOperationException("Failed to get game pass passive notification meta data from server");

    /// <summary>Called when the player leaves the game.</summary>
    public void ScheduleGamePassPassiveNotification()
    {
        // Either consent is enough. Without saved prompt data there is no reminder.
        if (NotificationPromptSaveData is not ({ PromptAccepted: true } or { NativePermissionAccepted: true })) return;
        if (GamePassPassiveNotificationSaveData is not { } save || _gamePassPassiveNotificationResponseData is not { } passes) return;
        try
        {
            if (_entityStats is not { IsInEvent: false, CurrentStageIndex: >= FirstStageIndex and < GamePassStarter.FirstStageIndex }) return;
            // Without a next pass there is nothing to announce.
            if (passes.GamePassNextScheduled is not { } next || !IsDue(save, passes.GamePassLastEnded, next)) return;
            double fireAt = TimerUtil.Now + DelayInSeconds;
            // Null means that nothing was scheduled. Nothing is recorded then, so the next time
            // the player leaves it is tried again.
            if (_notificationsManager!.ScheduleNotification(
                Translator.Phrase("main_notif_gamepass_level_title"), Translator.Phrase("main_notif_gamepass_level_text"), fireAt,
                Zuvirevizuroza.GamePassLevelNotification, allowShortDelay: false) is null) return;
            (save.LevelReminderLastShown, save.GamePassOid) = (fireAt, next.Oid);
            // Not awaited, so that leaving the game doesn't wait for the server.
            SaveGamePassNotificationsToServer().DoNotAwait();
        }
        catch (Exception failure)
        {
            // Dates that can't be parsed end up here too: the player gets no reminder, and leaving
            // goes on.
            Debug.LogError($"[Notifications] GamePassPassiveNotifications ScheduleGamePassPassiveNotification failed: {failure}");
        }
    }

    /// <summary>Called when the player comes back or quits: a reminder that hasn't been shown by then is cancelled, and may come later.</summary>
    public static void TakeBackUnshown()
    {
        // With a reminder due at 1060, coming back at 1030 clears the record, while at 1100 it
        // counts as shown and stays.
        if (GamePassPassiveNotificationSaveData is { } save && save.LevelReminderLastShown > TimerUtil.Now) save.ClearData();
    }

    public static Task SaveGamePassNotificationsToServer()
    {
        var body = new Dictionary<string, object?> { ["saveData"] = GamePassPassiveNotificationSaveData };
        var request = new HTTPRequest("/gamepass/passiveNotification/savePassiveNotificationSaveData", "POST", body);
        return HTTPClient.SendRequestAsync<ServerResponseDataObject>(request, 0);
    }

    private static bool IsDue(GamePassPassiveNotificationSaveData save, GamePassPassiveNotificationDataModel? last, GamePassPassiveNotificationDataModel next)
    {
        // An empty end date of the last pass rules the reminder out, but a missing one doesn't: it
        // is treated as having ended yesterday.
        if (last?.EndDate == "" || string.IsNullOrEmpty(next.StartDate) || string.IsNullOrEmpty(next.EndDate)) return false;
        DateTime now = Clock.UtcNow;
        DateTime lastEnd = last?.EndDate is { } end ? GamePassDataModel.ParseDate(end) : now.AddDays(-1);
        DateTime nextStart = GamePassDataModel.ParseDate(next.StartDate), nextEnd = GamePassDataModel.ParseDate(next.EndDate);
        var shown = TimeConverter.ToDateTime(save.LevelReminderLastShown);
        // The reminder's time can fall into the next pass though that hasn't begun: if it starts
        // in 30 seconds, a reminder set for 60 seconds from now lies inside it, and no other is
        // due.
        bool isBetween = lastEnd < now && now < nextStart, wasShownInNext = nextStart < shown && shown < nextEnd;
        // The saved Oid keeps one pass from being announced twice; a later pass with another Oid
        // is due again.
        return isBetween && !wasShownInNext && save.GamePassOid != next.Oid;
    }
}

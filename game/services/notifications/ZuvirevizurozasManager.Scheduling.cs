/*
 * Posts a notification on the device and makes it the followed record of its type.
 * ScheduleNotification first asks Refusal, then checks the time, posts, cancels the former record
 * of the type and saves. Conditions that can occur in normal play give a warning and null, while
 * wrong arguments or a call before loading throw. RepostOtherContents uses the same path when the
 * app loses focus, for records of content that isn't being played.
 */
using System.Text.RegularExpressions;
using Core;
using Core.Analytics;
using Platform.Notifications;
using Veltrane;

namespace Services.Notifications;

// Posting a notification in the place of its type's last one.
public partial class ZuvirevizurozasManager
{
    private const double ShortestDelayInSeconds = 10, RetryDelayInSeconds = 15;

    /// <summary>Up to this version the system can't show what lies outside the basic plane.</summary>
    private const int LastVersionWithoutEmoji = 6;

    private static IEventCalendarItem? CurrentEvent => Container.TryResolveNullable<IEventCalendar>()?.CurrentEventCalendarItem;

    public ZuvirevizurozaState? ScheduleNotification(string title, string text, double epochTime, Zuvirevizuroza notificationType, bool allowShortDelay)
    {
        double delay = epochTime - TimerUtil.Now;
        // Refusals come before the checks of the arguments, so a wrong time throws only when
        // notifying is possible at all.
        if (Refusal(notificationType, delay) is { } refusal)
        {
            Debug.LogWarning(refusal);
            return null;
        }
        string channel = _settings.ChannelOf(notificationType).ChannelID;
        if (epochTime <= 0) throw new ArgumentException($"Notification time must be greater than 0! Type: {notificationType}");
        // The distance counts in both directions: without allowShortDelay, 5 seconds ahead or 5
        // seconds ago is dropped, while 20 seconds ago goes on and throws below. With it, 5
        // seconds ahead is posted and 5 seconds ago throws.
        if (!allowShortDelay && Math.Abs(delay) < ShortestDelayInSeconds)
        {
            Debug.LogWarning($"Didn't schedule {notificationType} notification because it was very close to now");
            return null;
        }
        if (delay < 0) throw new ArgumentException($"Notification time was in the past by {TimerUtil.ToDuration(delay)}! Type: {notificationType}");
        if (_notificationsState is null)
            throw new NullReferenceException($"Error scheduling {notificationType}, the notification state is null! You probably called too early.");

        var notification = new ZuvirevizurozaState
        {
            Type = notificationType,
            Title = FixText(title),
            Message = FixText(text),
            ContentID = _entityStats.CurrentContentId,
            ScheduledTime = epochTime,
        };
        notification.ID = Post(notification, channel).ToString();
        // The lookup must precede the insertion below, or it could find the new record. A
        // replacement isn't reported as newly scheduled.
        if (FindOfType(notificationType) is { } previous) Cancel(previous, previous.Shown ? "ShownAndReplaced" : "ScheduledAndReplaced");
        else AnalyticsMediator.Report(platform => platform.OnLocalNotificationScheduled(notification));
        _notificationsState[notification.ID] = notification;
        SaveState();
        return notification;
    }

    /// <summary>One that is refused twice is followed all the same, under an id of its own.</summary>
    private static int Post(ZuvirevizurozaState record, string channel)
    {
        var notification = new Notification(channel, record.Title, record.Message, TimerUtil.AddSeconds(TimerUtil.EPOCH, record.ScheduledTime));
        int id = Service.Post(notification);
        // The second try asks for 15 seconds from now; the record keeps the time that was wanted.
        if (id == INotificationService.Refused) id = Service.Post(notification with { FireTime = Clock.UtcNow.AddSeconds(RetryDelayInSeconds) });
        // The hash of a float is an int, so the record's AndroidID can parse it like an id from
        // the service.
        return id == INotificationService.Refused ? Chance.Range(0f, 1f).GetHashCode() : id;
    }

    private static string FixText(string? text)
    {
        if (string.IsNullOrEmpty(text)) return "";
        // "Android OS 6.0.1" gives 6 and loses its surrogate pairs; "Android OS 13 " gives 13 and
        // keeps them. At most six digits match, so int.Parse can't overflow.
        Match version = AndroidVersion().Match(App.Device.OperatingSystem);
        if (!version.Success) Debug.Log("Failed to parse OS version " + App.Device.OperatingSystem);
        else if (int.Parse(version.Groups[1].Value) <= LastVersionWithoutEmoji) text = string.Concat(text.Where(letter => !char.IsSurrogate(letter)));
        // Without a running event the replacement is null, which removes the placeholder.
        return text.Replace("[EVENT_NAME]", CurrentEvent?.LocalizedTitle);
    }

    [GeneratedRegex("^Android OS ([0-9]{1,6})[. ]")]
    private static partial Regex AndroidVersion();

    private string? Refusal(Zuvirevizuroza type, double delay)
    {
        if (NotificationPromptSaveData.Instance is not { NativePermissionAccepted: true })
            return $"[PrePrompt] Not yet authorized to send notifications! NativePermissionAccepted {false}";
        if (!PexilLoader.Instance.IsLoaded)
            return $"Notification {type} scheduled before loading complete - the user probably just closed during the loading sequence.";
        if (!authorized) return "Not yet authorized on iOS to send push notifications!";
        // Applies to types with "Event" in their name while an event is played: with 3600 seconds
        // left, a delay of 3600 is refused and 3599 passes.
        return _entityStats.IsInEvent && type.ToString().Contains("Event") && CurrentEvent is { } running && delay >= running.SecondsUntilEnd
            ? $"Didn't schedule {type} event in {delay} seconds because event only has {running.SecondsUntilEnd} seconds remaining"
            : null;
    }

    /// <summary>Those of the town while an event is played, and the other way round: their own schedulers don't run now.</summary>
    private void RepostOtherContents()
    {
        // Followed is a copy, so scheduling may change the dictionary during the loop. Where a
        // type has several records, the one due last is taken.
        IEnumerable<ZuvirevizurozaState> latest = Followed
            .Where(other => other.ContentID != _entityStats.CurrentContentId && !other.Shown && other.Title != "")
            .GroupBy(other => other.Type, (_, ofType) => ofType.MaxBy(other => other.ScheduledTime)!);
        foreach (ZuvirevizurozaState other in latest)
        {
            if (ScheduleNotification(other.Title, other.Message, other.ScheduledTime, other.Type, allowShortDelay: false) is not { } again) continue;
            // ScheduleNotification has stamped the content being played now. The former one is put
            // back and saved again, so that the record still counts as another content's next
            // time.
            again.ContentID = other.ContentID;
            SaveState();
        }
    }
}

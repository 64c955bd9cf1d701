/*
 * Keeps posted notifications in memory and in a JSON file, and brings each out when its time
 * comes. Post stores one, a one-shot alarm puts DeliverDue on the main thread, and that removes
 * what is due, shows it on the sheet while the window is in the background, and raises Received.
 * Changes to what waits go through Keep, which sets the alarm anew and rewrites the file; the
 * constructor reads it back. Nothing is locked, so the members rely on the main thread.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Platform.Sheets;

namespace Platform.Notifications;

/// <summary>
/// Notifications wait in the data folder. One that falls due while the window is in the background is shown on the sheet,
/// in the place of the one before.
/// </summary>
public sealed class LocalNotifications : INotificationService
{
    /// <summary>A timer stands still while the machine sleeps, so the clock is looked at this often.</summary>
    private static readonly TimeSpan LongestNap = TimeSpan.FromMinutes(1);

    private readonly Surroundings _surroundings;
    private readonly IGameWindow _window;
    private readonly string _file;
    private readonly ITimer _alarm;
    /// <summary>
    /// Not kept in the file, so channels must be registered again at each start; until then Show
    /// names the source by the channel's id.
    /// </summary>
    private readonly Dictionary<string, NotificationChannel> _channels = [];
    private readonly Dictionary<int, Notification> _waiting = [];
    private (int Id, CancellationTokenSource Withdrawal)? _shown;
    /// <summary>
    /// Goes into the file with the rest, so that the count of ids goes on from the run before.
    /// </summary>
    private int _lastId;

    public LocalNotifications(Surroundings surroundings, IGameWindow window)
    {
        (_surroundings, _window) = (surroundings, window);
        _file = Path.Combine(surroundings.DataFolder, "notifications.json");
        _alarm = surroundings.Time.CreateTimer(_ => window.Post(DeliverDue), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        Read();
        SetAlarm();
    }

    public event Action<int>? Received;

    public bool HasPermission { get; private set; }

    public int? OpenedWith { get; private set; }

    /// <summary>So many of the next postings are refused. For tests.</summary>
    public int Refusals { get; set; }

    public IReadOnlyCollection<Notification> Waiting => _waiting.Values;

    private DateTimeOffset Now => _surroundings.Time.GetUtcNow();

    /// <summary>
    /// Choice 0 grants, 1 denies for good, and a sheet closed without a choice denies for now; that
    /// last case also clears a permission given before.
    /// </summary>
    public async Task<PermissionAnswer> RequestPermission()
    {
        var question = new Sheet("permission_title", "permission_text") { Source = "permission_source", Choices = ["permission_allow", "permission_deny"] };
        int? choice = (await _surroundings.Sheet.Ask(question)).Choice;
        HasPermission = choice == 0;
        Keep();
        return choice switch { 0 => PermissionAnswer.Granted, 1 => PermissionAnswer.DeniedForGood, _ => PermissionAnswer.Denied };
    }

    public void RegisterChannel(NotificationChannel channel) => _channels[channel.Id] = channel;

    public int Post(Notification notification)
    {
        if (Refusals > 0)
        {
            Refusals--;
            return INotificationService.Refused;
        }
        _waiting[++_lastId] = notification;
        Keep();
        return _lastId;
    }

    /// <summary>
    /// DeliverDue takes an id off the waiting list before it is shown. Only the waiting ones are in
    /// the file, so just their removal needs Keep.
    /// </summary>
    public void Cancel(int id)
    {
        if (_shown?.Id == id) Withdraw();
        if (_waiting.Remove(id)) Keep();
    }

    public void CancelAll()
    {
        Withdraw();
        if (_waiting.Count == 0) return;
        _waiting.Clear();
        Keep();
    }

    /// <summary>
    /// Delivered holds only while the notification is on the sheet; once it is answered, closed or
    /// replaced, the status is None.
    /// </summary>
    public NotificationStatus StatusOf(int id) =>
        _waiting.ContainsKey(id) ? NotificationStatus.Scheduled : _shown?.Id == id ? NotificationStatus.Delivered : NotificationStatus.None;

    private void DeliverDue()
    {
        // Copied to an array because the loop, and listeners of Received, may change the
        // dictionary. Earliest first, so of several due at once the latest stays on the sheet.
        KeyValuePair<int, Notification>[] due = [.. _waiting.Where(entry => entry.Value.FireTime <= Now).OrderBy(entry => entry.Value.FireTime)];
        foreach ((int id, Notification notification) in due)
        {
            _waiting.Remove(id);
            if (!_window.IsInFront) _ = Show(id, notification);
            Received?.Invoke(id);
        }
        if (due.Length > 0) Keep();
        else SetAlarm();
    }

    private async Task Show(int id, Notification notification)
    {
        Withdraw();
        using var withdrawal = new CancellationTokenSource();
        _shown = (id, withdrawal);
        // Regained focus would cancel the notification before the player could tap it.
        _window.HoldsFocusBack = true;
        _window.AskForAttention();
        var sheet = new Sheet(notification.Title, notification.Text)
        {
            Source = _channels.GetValueOrDefault(notification.ChannelId).Name ?? notification.ChannelId,
            Choices = ["notification_open"],
        };
        SheetAnswer answer = await _surroundings.Sheet.Ask(sheet, withdrawal.Token);
        // If 6 took the place of 5 during the wait, the call for 5 ends here, and neither
        // withdraws 6 nor lets go of the focus that 6 holds back.
        if (_shown?.Id != id) return;
        if (answer.Choice is not null) OpenedWith = id;
        Withdraw();
    }

    private void Withdraw()
    {
        _shown?.Withdrawal.Cancel();
        _shown = null;
        _window.HoldsFocusBack = false;
    }

    private void SetAlarm()
    {
        // Due in ten minutes gives a wait of one minute, due in 20 seconds gives 20 seconds, and
        // overdue gives zero, which rings at once.
        TimeSpan wait = _waiting.Count == 0
            ? Timeout.InfiniteTimeSpan
            : TimeSpan.FromTicks(Math.Clamp((_waiting.Values.Min(next => next.FireTime) - Now).Ticks, 0, LongestNap.Ticks));
        _alarm.Change(wait, Timeout.InfiniteTimeSpan);
    }

    // Not flushed to the disk: it is written at every change of windows, and only reminders are at stake.
    private void Keep()
    {
        SetAlarm();
        var waiting = new JsonArray([.. _waiting.Select(entry => new JsonObject
        {
            ["id"] = entry.Key, ["channel"] = entry.Value.ChannelId, ["title"] = entry.Value.Title, ["text"] = entry.Value.Text, ["at"] = entry.Value.FireTime,
        })]);
        try
        {
            // Written beside the old file and then moved over it, so a write that breaks off
            // leaves the last whole version in place.
            File.WriteAllText(_file + ".new", new JsonObject { ["permitted"] = HasPermission, ["lastId"] = _lastId, ["waiting"] = waiting }.ToJsonString());
            File.Move(_file + ".new", _file, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            _surroundings.Report("The notifications can't be kept: " + failure.Message);
        }
    }

    /// <summary>What fell due while the program wasn't running has nothing left to say.</summary>
    private void Read()
    {
        if (!File.Exists(_file)) return;
        try
        {
            JsonObject kept = ServerJson.ReadFile(_file)?.AsObject() ?? [];
            (HasPermission, _lastId) = ((bool?)kept["permitted"] ?? false, (int?)kept["lastId"] ?? 0);
            // An entry without a time compares as false and is dropped like one whose time has
            // passed, so the cast below finds a time.
            foreach (JsonObject entry in (kept["waiting"]?.AsArray() ?? []).OfType<JsonObject>().Where(entry => (DateTimeOffset?)entry["at"] > Now))
                _waiting[(int?)entry["id"] ?? 0] = new Notification($"{entry["channel"]}", $"{entry["title"]}", $"{entry["text"]}", (DateTimeOffset)entry["at"]!);
        }
        catch (Exception damage) when (damage is JsonException or InvalidOperationException or FormatException or IOException)
        {
            _surroundings.Report("The notifications can't be read: " + damage.Message);
        }
    }
}

/*
 * Makes push tokens on demand and announces what begins on the calendars. GetTokenAsync creates a
 * token and tells the listeners of TokenReceived. Apart from that, DeliverWhatHasBegun looks about
 * once a minute for starts since the last look, and passes those with a subscribed topic to
 * Deliver. Deliver raises MessageReceived at once when the window is in front, otherwise only
 * after the player opens the sheet. Topics can change on another thread than the one that looks,
 * hence the lock on them.
 */
using System.Text.Json.Nodes;
using Platform.Notifications;
using Platform.Sheets;

namespace Platform.Push;

/// <summary>
/// Hands out made-up tokens and keeps the device's topics in the data folder. When an event or a season pass begins on the
/// game server's calendar, its topic gets a message; with the window in the background, the sheet shows it.
/// </summary>
public sealed class LocalPush : IPushService
{
    private static readonly TimeSpan LookInterval = TimeSpan.FromMinutes(1);

    private readonly Surroundings _surroundings;
    private readonly IGameWindow _window;
    private readonly Func<string, string> _phrase;
    private readonly string _file;
    private readonly HashSet<string> _topics = [];
    private readonly (string Kind, string TopicPrefix, Recurrence Calendar)[] _senders;
    private readonly ITimer _alarm;
    private Action<string>? _tokenReceived;
    private CancellationTokenSource? _shown;
    /// <summary>
    /// Starts at the time of construction, so what began before that isn't announced.
    /// </summary>
    private DateTimeOffset _lookedAt;
    private volatile string? _token;

    /// <param name="surroundings">Where the calendars are, and where messages are shown.</param>
    /// <param name="window">The game's.</param>
    /// <param name="phrase">Gives a phrase in the player's language.</param>
    public LocalPush(Surroundings surroundings, IGameWindow window, Func<string, string> phrase)
    {
        (_surroundings, _window, _phrase, _lookedAt) = (surroundings, window, phrase, surroundings.Time.GetUtcNow());
        Conduct = new Conduct(surroundings);
        _file = Path.Combine(surroundings.DataFolder, "push.json");
        if (ServerJson.ReadKept(_file, surroundings.Report)?["topics"] is JsonArray kept) _topics.UnionWith(kept.Select(topic => $"{topic}"));
        _senders =
        [
            .. Served("events.json").AsArray().Select(entry => ("event", "eventNotifications-", Recurrence.Read(entry!))),
            .. Served("season_passes.json")["passes"]!.AsArray().Select(entry => ("pass", "gamePassNotification-", Recurrence.Read(entry!))),
        ];
        _alarm = surroundings.Time.CreateTimer(_ => window.Post(DeliverWhatHasBegun), null, LookInterval, Timeout.InfiniteTimeSpan);

        JsonNode Served(string name) => ServerJson.ReadFile(Path.Combine(surroundings.ContentFolder, name))!;
    }

    public event Action<string>? TokenReceived
    {
        add
        {
            _tokenReceived += value;
            // Only the new listener is called, not those who have heard the token already.
            if (_token is { } token) _window.Post(() => value?.Invoke(token));
        }
        remove => _tokenReceived -= value;
    }

    public event Action<PushMessage>? MessageReceived;

    public Conduct Conduct { get; }

    public bool RegistersOnInitialization { get; set; }

    public IReadOnlyDictionary<string, object?> LaunchExtras { get; private set; } = new Dictionary<string, object?>();

    public string[] Topics
    {
        get
        {
            lock (_topics) return [.. _topics.Order()];
        }
    }

    public async Task DeleteTokenAsync()
    {
        await Conduct.Answer().ConfigureAwait(false);
        _token = null;
    }

    /// <summary>
    /// A token already given is returned without telling the listeners; they hear only of a new
    /// one, as after DeleteTokenAsync. It is held in memory only, so a new run starts without one.
    /// </summary>
    public async Task<string> GetTokenAsync()
    {
        await Conduct.Answer().ConfigureAwait(false);
        if (_token is { } known) return known;
        string token = _token = "made-up-" + _surroundings.NewId("push").ToString("N");
        if (_tokenReceived is { } listeners) _window.Post(() => listeners(token));
        return token;
    }

    public Task SubscribeAsync(string topic) => ChangeTopics(topics => topics.Add(topic));

    public Task UnsubscribeAsync(string topic) => ChangeTopics(topics => topics.Remove(topic));

    private async Task ChangeTopics(Func<HashSet<string>, bool> change)
    {
        await Conduct.Answer().ConfigureAwait(false);
        lock (_topics)
        {
            // The change tells whether the set differs, so subscribing twice to a topic writes
            // once. Writing under the lock keeps the file in step with the last change.
            if (change(_topics)) ServerJson.WriteFile(_file, new JsonObject { ["topics"] = new JsonArray([.. _topics.Select(topic => (JsonNode)topic)]) });
        }
    }

    private void DeliverWhatHasBegun()
    {
        // The alarm rings once per setting, so it is set first: neither the early return below nor
        // a failure ends the looks.
        _alarm.Change(LookInterval, Timeout.InfiniteTimeSpan);
        // Returning here leaves _lookedAt as it was, so something that begins meanwhile is still
        // announced later, provided it is running then.
        if (!Conduct.IsReachable) return;
        DateTimeOffset now = _surroundings.Time.GetUtcNow();
        foreach ((string kind, string prefix, Recurrence calendar) in _senders)
        {
            // With looks at 11:59:30 and 12:00:30, a start at 12:00:00 is later than the first and
            // gets its message at the second; the next look compares it with 12:00:30 and stays
            // silent. One topic with the prefix is enough, whatever follows it.
            if (calendar.Running(now) is { } running && running.Start > _lookedAt && Array.Exists(Topics, topic => topic.StartsWith(prefix, StringComparison.Ordinal)))
                _ = Deliver(new PushMessage($"{kind}-{running.Start.ToUnixTimeSeconds()}", _phrase($"push_{kind}_title"), _phrase($"push_{kind}_text"), WasOpened: false));
        }
        _lookedAt = now;
    }

    private async Task Deliver(PushMessage message)
    {
        if (!_window.IsInFront)
        {
            // If the earlier message is still on the sheet, its call gets no choice and ends
            // without raising MessageReceived.
            _shown?.Cancel();
            _shown = new CancellationTokenSource();
            _window.AskForAttention();
            var sheet = new Sheet(message.Title!, message.Body!) { Source = "push_source", Choices = ["notification_open"] };
            if ((await _surroundings.Sheet.Ask(sheet, _shown.Token)).Choice is null) return;
            // Set before MessageReceived is raised, so a listener finds the extras of the message
            // that it is handed.
            LaunchExtras = new Dictionary<string, object?> { ["google.message_id"] = message.Id, ["fcm_title"] = message.Title, ["fcm_body"] = message.Body };
            message = message with { WasOpened = true };
        }
        MessageReceived?.Invoke(message);
    }
}

using System.Text.Json;
using System.Text.Json.Nodes;
using Platform.Sheets;

namespace Platform.SupportDesk;

/// <summary>A conversation on the sheet that nobody reads. It is kept in the data folder, and answers by itself a little later.</summary>
/// <param name="surroundings">Where it is shown and kept.</param>
/// <param name="phrase">Gives a phrase in the player's language.</param>
public sealed class LocalSupportDesk(Surroundings surroundings, Func<string, string> phrase) : ISupportDesk
{
    private const int LinesShown = 6, LinesKept = 200, Answers = 5;

    private static readonly TimeSpan AnswerDelay = TimeSpan.FromSeconds(20);

    private readonly string _file = Path.Combine(surroundings.DataFolder, "support_desk.json");
    private readonly List<Line> _lines = [];

    public Conduct Conduct { get; } = new(surroundings);

    public ISupportDeskListener? Listener { private get; set; }

    private DateTimeOffset Now => surroundings.Time.GetUtcNow();

    private int Unread
    {
        get
        {
            lock (_lines) return _lines.Count(line => !line.IsRead && line.At <= Now);
        }
    }

    public void Install(string platformId, string domain)
    {
        ArgumentException.ThrowIfNullOrEmpty(platformId);
        ArgumentException.ThrowIfNullOrEmpty(domain);
        try
        {
            lock (_lines) _lines.AddRange(ServerJson.ReadKept(_file, surroundings.Report)?["lines"]?.Deserialize<Line[]>()?.OfType<Line>() ?? []);
        }
        catch (JsonException damage)
        {
            surroundings.Report("The support conversation can't be read: " + damage.Message);
        }
    }

    // It is asked all day, so it answers at once: out of reach, it says nothing.
    public Task RequestUnreadMessageCount()
    {
        if (!Conduct.IsReachable) return Task.CompletedTask;
        Tell("receivedUnreadMessageCount", new() { ["count"] = Unread });
        return Task.CompletedTask;
    }

    public async Task ShowConversation(IReadOnlyDictionary<string, object> configuration)
    {
        if (configuration.GetValueOrDefault("initialUserMessage") is string first) Send(first);
        var sheet = new Sheet("desk_title", "")
        {
            Source = "desk_source",
            InputHint = "desk_hint",
            Choices = ["desk_send"],
            NewText = () => Unread > 0 ? Conversation() : (SheetText?)null,
        };
        while (await surroundings.Sheet.Ask(sheet with { Text = Conversation() }) is { Choice: not null } answer)
        {
            if (!string.IsNullOrWhiteSpace(answer.Typed)) Send(answer.Typed.Trim());
        }
    }

    /// <summary>What it shows counts as read.</summary>
    private SheetText Conversation()
    {
        Line[] arrived;
        lock (_lines)
        {
            arrived = [.. _lines.Where(line => line.At <= Now)];
            foreach (Line line in arrived) line.IsRead = true;
        }
        if (arrived.Length > 0) Keep();
        IEnumerable<string> said = arrived.TakeLast(LinesShown).Select(line =>
            line.Text is null ? $"{phrase("desk_name")}: {phrase($"desk_answer_{line.Answer + 1}")}" : $"{phrase("desk_you")}: {line.Text}");
        return string.Join("\n\n", said.Prepend(phrase("desk_notice")));
    }

    private void Send(string text)
    {
        bool isFirst;
        lock (_lines)
        {
            isFirst = _lines.Count == 0;
            // One answer will do for all that is written before it comes.
            _lines.RemoveAll(line => line.At > Now);
            _lines.Add(new Line { At = Now, Text = text, IsRead = true });
            _lines.Add(new Line { At = Now + AnswerDelay, Answer = ((_lines.FindLast(line => line.Text is null)?.Answer + 1) ?? 0) % Answers });
            if (_lines.Count > LinesKept) _lines.RemoveRange(0, _lines.Count - LinesKept);
        }
        Keep();
        if (isFirst) Tell("conversationStart", []);
        Tell("conversationStatus", new() { ["latestIssueId"] = "local-1", ["latestIssuePublishId"] = "1", ["open"] = true });
    }

    private void Keep()
    {
        lock (_lines) ServerJson.WriteFile(_file, new JsonObject { ["lines"] = JsonSerializer.SerializeToNode(_lines) });
    }

    private void Tell(string name, Dictionary<string, object> data) => Listener?.HandleHelpshiftEvent(name, data);

    private sealed class Line
    {
        public DateTimeOffset At { get; init; }

        /// <summary>What the player wrote; null for an answer.</summary>
        public string? Text { get; init; }

        /// <summary>Which of the desk's answers it is. They take turns.</summary>
        public int Answer { get; init; }

        public bool IsRead { get; set; }
    }
}

using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>A player's open session. A new one ends it.</summary>
internal sealed class GameSession(Guid id, Player player, string eventSegment)
{
    public static readonly string[] Counters = ["seq", "gamepass_seq", "topic_seq", "gamepass_topic_seq"];

    private readonly Dictionary<string, int> _last = [];

    public string Id { get; } = id.ToString("N");

    public Player Player { get; } = player;

    /// <summary>The group of players for whom events are chosen.</summary>
    public string EventSegment { get; } = eventSegment;

    public int Last(string counter) => _last.GetValueOrDefault(counter);

    /// <summary>Refuses a call that is older than one that has been handled: it would undo what that one did.</summary>
    public void CountIn(JsonObject body)
    {
        foreach (string counter in Counters)
        {
            if (body[counter] is not JsonValue value || !value.TryGetValue(out int number)) continue;
            if (number <= Last(counter)) throw new ServerRefusal(ServerRefusal.SequenceTooOld, $"{counter} {number} comes after {Last(counter)}");
            _last[counter] = number;
        }
    }
}

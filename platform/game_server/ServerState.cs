using System.Text.Json.Nodes;
using Platform.SignIn;

namespace Platform.GameServer;

/// <summary>What the server's features share: its clock, its authored answers, its players, their sessions, and each other.</summary>
internal sealed class ServerState
{
    private readonly Dictionary<string, Player> _players = [];

    public ServerState(Surroundings surroundings, Func<string, string?> accountOf)
    {
        (Surroundings, AccountOf) = (surroundings, accountOf);
        Features =
        [
            .. from type in typeof(ServerFeature).Assembly.GetTypes()
               where type.IsSubclassOf(typeof(ServerFeature)) && !type.IsAbstract
               orderby type.Name
               select (ServerFeature)Activator.CreateInstance(type, this)!,
        ];
    }

    public Surroundings Surroundings { get; }

    /// <summary>Asks the sign-in service whose token this is.</summary>
    public Func<string, string?> AccountOf { get; }

    /// <summary>Asks the sign-in service which accounts elsewhere open this one.</summary>
    public Func<string, IReadOnlyList<ProviderEntry>> LinksOf { get; set; } = _ => [];

    /// <summary>Asks the sign-in service which account this one elsewhere opens.</summary>
    public Func<ProviderEntry, string?> AccountOpenedBy { get; set; } = _ => null;

    public ISaveCheck? SaveCheck { get; set; }

    public IReadOnlyList<ServerFeature> Features { get; }

    /// <summary>The open ones, by their ids.</summary>
    public Dictionary<string, GameSession> Sessions { get; } = [];

    public DateTimeOffset Now => Surroundings.Time.GetUtcNow();

    public T Feature<T>() where T : ServerFeature => Features.OfType<T>().First();

    /// <summary>Reads a file of content/server; null when there is none.</summary>
    public JsonNode? Content(string name) =>
        Path.Combine(Surroundings.ContentFolder, name) is var file && File.Exists(file) ? ServerJson.ReadFile(file) : null;

    /// <summary>The player of this account, a new one when there is none.</summary>
    public Player PlayerOf(string account)
    {
        if (!_players.TryGetValue(account, out Player? player))
            _players[account] = player = new PlayerLoader(this, AccountWithLinks(account)).Load();
        return player;
    }

    public KeptAccount AccountWithLinks(string account) => new(account, LinksOf(account));

    /// <summary>The player with this id, if that one has a session.</summary>
    public Player? FindPlaying(string? userId) => Sessions.Values.FirstOrDefault(session => session.Player.Id == userId)?.Player;
}

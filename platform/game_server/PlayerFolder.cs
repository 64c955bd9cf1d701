using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Platform.SignIn;

namespace Platform.GameServer;

/// <summary>
/// Where the players' files lie. Each names its account, so that the folder alone is enough to go on playing: on another
/// machine, or when the sign-in service has lost its own file.
/// </summary>
internal sealed partial class PlayerFolder(string dataFolder)
{
    /// <summary>Begins the account of a file that doesn't say whose it is. The player's id follows.</summary>
    private const string FoundPrefix = "found-";

    private readonly string _folder = Path.Combine(dataFolder, "players");

    /// <summary>The id of the account's player: found again without a list that could get lost.</summary>
    public static string IdOf(string account) => account.StartsWith(FoundPrefix) && PlayerId().IsMatch(account.AsSpan(FoundPrefix.Length))
        ? account[FoundPrefix.Length..]
        : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(account)))[..24];

    public string FileOf(string playerId) => Path.Combine(_folder, playerId + ".json");

    public bool HasFileOf(string account) => ServerJson.CopiesOf(FileOf(IdOf(account))).Any();

    /// <summary>The accounts of the other files, the one played last first. Changes nothing: damage is dealt with when a player is loaded.</summary>
    /// <param name="known">Whose files need no look.</param>
    public IEnumerable<(KeptAccount Account, bool WasPlayed)> Owners(IEnumerable<string> known) =>
        from id in (Directory.Exists(_folder) ? Directory.GetFiles(_folder) : []).Select(file => Path.GetFileName(file).Split('.')[0]).Except(known.Select(IdOf))
        where PlayerId().IsMatch(id) && ServerJson.CopiesOf(FileOf(id)).Any()
        let owner = OwnerOf(id)
        orderby owner.Played descending
        select (owner.Account, owner.Played != null);

    [GeneratedRegex(@"^[0-9a-f]{24}\z")]
    private static partial Regex PlayerId();

    private static JsonObject? Peek(string file)
    {
        try
        {
            return ServerJson.ReadFile(file) as JsonObject;
        }
        catch (Exception damage) when (damage is JsonException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static JsonNode? At(JsonNode? node, params string[] path) => path.Aggregate(node, (owner, key) => (owner as JsonObject)?[key]);

    private (KeptAccount Account, long? Played) OwnerOf(string playerId)
    {
        string[] files = [.. ServerJson.CopiesOf(FileOf(playerId))];
        JsonObject?[] copies = Array.ConvertAll(files, Peek);
        foreach (JsonObject? copy in copies)
        {
            if (ServerJson.ValueOf<string>(At(copy, Player.Account, "id")) is { } id && IdOf(id) == playerId
                && KeptAccount.Read(id, At(copy, Player.Account, "providers")) is { } account)
                return (account, copies.Max(one => ServerJson.ValueOf<long?>(At(one, Player.Played))));
        }

        // From before the files named their accounts, or damaged: somebody has played it.
        long? stamp = copies.Max(copy => ServerJson.ValueOf<long?>(At(copy, "gameState", "MainSave", "ContentSavedData", "timeModified")));
        return (new KeptAccount(FoundPrefix + playerId, []), stamp ?? new DateTimeOffset(File.GetLastWriteTimeUtc(files[0])).ToUnixTimeMilliseconds());
    }
}

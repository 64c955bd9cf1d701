/*
 * Lets players rename themselves and tells the game, when a session starts, whether they still
 * may. Rename asks Refusal, which gives the first rule that the name breaks; only when there is
 * none are the name and its origin written and saved. The stored origin also serves as the sign
 * that the free change has been used.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Platform.GameServer;

/// <summary>The name that a player chooses. content/server/names.json has those that are refused.</summary>
internal sealed partial class CustomNameFeature(ServerState server) : ServerFeature(server)
{
    private const int Shortest = 6, Longest = 16;

    /// <summary>The player's section: "origin" once a name was chosen, "blocked" for a player who may choose no more.</summary>
    private const string Section = "customName";

    public override void AddRoutes(Routes routes) => routes.Add("/user/customname/update", Rename);

    public override void OnSessionStart(GameSession session, JsonObject answer)
    {
        string? origin = (string?)session.Player[Section]?["origin"];
        // Both flags go out as the texts "True" and "False", not as JSON booleans.
        answer["player"]!["customNameSettings"] = new JsonObject
        {
            ["customNameOrigin"] = origin,
            ["preventNameChanges"] = IsBlocked(session.Player).ToString(),
            ["hasUsedFreeNameChange"] = (origin != null).ToString(),
        };
    }

    private static bool IsBlocked(Player player) => (bool?)player[Section]?["blocked"] == true;

    /// <summary>
    /// The first character must be a letter or digit, so "_Alice" fails and "O'Malley" passes. A $
    /// in place of \z would let a line break through at the end.
    /// </summary>
    [GeneratedRegex(@"^[\p{L}\p{N}][\p{L}\p{M}\p{N} .'_-]*\z")]
    private static partial Regex Plain();

    private JsonObject Rename(ServerCall call)
    {
        Player player = call.Player;
        // A refusal is an answer like any other: the envelope's error would never reach the dialog.
        if (Refusal(call) is var (code, phrase))
            return new() { ["verified"] = "False", ["resultData"] = new JsonObject { ["code"] = $"{code}", ["lockey"] = "customname_error_" + phrase } };
        player["name"] = call.Text("customName").ToUpperInvariant();
        // Never empty here, since Refusal has turned that down.
        player.Section(Section)["origin"] = call.Text("customNameOrigin");
        player.Save();
        return new() { ["verified"] = "True" };
    }

    private (int Code, string Phrase)? Refusal(ServerCall call)
    {
        string name = call.Text("customName");
        // Strictly, a word counts inside others too.
        string[] words = (bool?)call.Body["strict"] == true ? [] : name.Split(' ', '.', '_', '-');
        // Split gives at least one part, so no words can only mean strict. With "cat" on the list,
        // "Concat" is refused only when strict, "Big cat" either way.
        bool Holds(string word) => words.Length == 0 ? name.Contains(word, StringComparison.OrdinalIgnoreCase) : words.Contains(word, StringComparer.OrdinalIgnoreCase);

        if (IsBlocked(call.Player)) return (6008, "changeblocked");
        if (call.Text("customNameOrigin") == "") return (6006, "originmissing");
        if (string.IsNullOrWhiteSpace(name)) return (6004, "empty");
        if (name.Length > Longest) return (6001, "toolong");
        // Names of exactly 6 and 16 characters pass, and spaces count.
        if (name.Length < Shortest) return (6002, "tooshort");
        if (!Plain().IsMatch(name)) return (6007, "invalidname");
        // The English list applies whatever the language; a language without a list adds nothing.
        if (Listed("rude_en").Concat(Listed("rude_" + call.Text("profanityLanguage"))).Any(Holds)) return (6003, "profanity");
        // The pattern allows spaces at the end, so without Trim "Quince " would get past a taken
        // "Quince".
        return Listed("taken").Contains(name.Trim(), StringComparer.OrdinalIgnoreCase) ? (6005, "taken") : null;
    }

    private IEnumerable<string> Listed(string list) => Server.Content("names.json")?[list]?.AsArray().Select(word => (string)word!) ?? [];
}

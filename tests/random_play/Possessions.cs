/*
 * Wraps the JSON tree of a save, taken from the running game or from the player's file, so that
 * both can be compared through the same properties. Each property reads the tree anew, and as
 * serialising builds a separate tree, an InMemory snapshot stays as it was while the game goes on.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Core.Json;
using Veltrane;

namespace Tests.RandomPlay;

/// <summary>What the player has in town at one moment, as a save tells it.</summary>
internal sealed class Possessions(JsonNode save)
{
    public const string Coins = "mg01_currency_game";

    public static Possessions InMemory => new(JsonSerializer.SerializeToNode(PlayerSaveState.Instance.Root, JsonForms.Wire)!);

    /// <summary>
    /// Ledger.Write keeps its line count under this borrowed name; a save without the section or
    /// the number counts as 0 lines.
    /// </summary>
    public int LedgerLength => (int?)save["SharedSave"]!["AnalyticsSavedData"]?["offerwallsWatched"] ?? 0;

    public string? Day => (string?)Town["CurrentStage"]?["stageID"];

    public bool IsSunny => Entries(Town["TimedBoostLookup"]).Any(boost => (bool)boost.Value!["isActive"]!);

    /// <summary>
    /// Where a key stands in several maps the first one wins, so the town's amount goes before the
    /// shared one.
    /// </summary>
    public Dictionary<string, double> Amounts => Entries(Town["CurrencyLookup"], Town["UpgradeableCurrencyLookup"], save["SharedSave"]!["CurrencyLookup"])
        .DistinctBy(entry => entry.Key).ToDictionary(entry => entry.Key, entry => (double)entry.Value!["amount"]!);

    /// <summary>What only the player's own taps change: the cards' levels and the prizes in the garden.</summary>
    public string[] Achievements =>
    [
        .. Entries(Town["UpgradeableCurrencyLookup"]).Where(card => (int)card.Value!["upgradeLevel"]! > 0).Select(card => $"{card.Key} at {card.Value!["upgradeLevel"]}"),
        .. Entries(save["SharedSave"]!["CollectionsSaveData"]!["CollectionData"]).Select(prize => prize.Key + " in the garden"),
    ];

    private JsonNode Town => save["MainSave"]!;

    public static Possessions OnDisk(string playerId) =>
        new(Platform.ServerJson.ReadFile(Path.Combine(App.DataFolder, "players", playerId + ".json"))!["gameState"]!);

    private static IEnumerable<KeyValuePair<string, JsonNode?>> Entries(params JsonNode?[] maps) => maps.SelectMany(map => map!.AsObject());
}

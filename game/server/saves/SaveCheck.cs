using System.Text.Json;
using System.Text.Json.Nodes;
using Core.Json;
using Platform.GameServer;
using Veltrane;

namespace Server;

/// <summary>
/// What the game can load. The server asks before it hands out a save and before it takes one, so a rule that is too strict
/// costs a player's progress: each is for something that no version of the game has written.
/// </summary>
internal sealed class SaveCheck : ISaveCheck
{
    /// <summary>Without one of these a save would be read as a game that starts over.</summary>
    private static readonly string[][] Essentials =
    [
        [nameof(PlayerSaveRoot.MainSave), nameof(MainSaveData.ContentSavedData)],
        [nameof(PlayerSaveRoot.MainSave), nameof(MainSaveData.CurrencyLookup)],
        [nameof(PlayerSaveRoot.MainSave), nameof(MainSaveData.GeneratorLookup)],
        [nameof(PlayerSaveRoot.MainSave), nameof(MainSaveData.UpgradeableCurrencyLookup)],
        [nameof(PlayerSaveRoot.SharedSave), nameof(SharedSaveData.CurrencyLookup)],
    ];

    public void CheckProgress(JsonObject progress)
    {
        // What a newer version writes may look like damage to this one.
        if (progress[nameof(PlayerSaveRoot.SerializedVersion)] is JsonValue format
            && format.TryGetValue(out int version) && version > UserService.CurrentSerializedVersion) return;

        foreach (string[] path in Essentials) Require((progress[path[0]] as JsonObject)?[path[1]] is JsonObject, string.Join('.', path));
        PlayerSaveRoot root = Read<PlayerSaveRoot>(progress);
        Require(!root.MainSave.ContentSavedData.hasStarted || !string.IsNullOrEmpty(root.MainSave.CurrentStage?.stageID), "The day");
        CheckCurrencies(root.SharedSave.CurrencyLookup.Values);
        CheckBranch(root.MainSave);
        CheckBranch(root.EventSave);
    }

    public void CheckSessionStart(JsonObject answer) => Read<SessionStartResponseData>(answer);

    private static T Read<T>(JsonObject data)
    {
        RecordShape.Check(data, typeof(T));
        return data.Deserialize<T>(JsonForms.Wire)!;
    }

    private static void CheckBranch(BaseSaveData branch)
    {
        CheckCurrencies(branch.CurrencyLookup.Values.Concat(branch.UpgradeableCurrencyLookup.Values));
        Require(branch.UpgradeableCurrencyLookup.Values.All(card => card.upgradeLevel >= 0), "The level of a card");
        Require(branch.GeneratorLookup.Values.All(shop => shop is { generatorUnit: >= 0, generatorUnitTargetHit: >= 0 }), "The size of a business");
        Require(TimerStamps(branch).All(TimerUtil.IsDate), "The time of a timer");
        foreach ((int index, GoalSequenceSavedData? slot) in (branch.CurrentStage?.goalSequenceSavedData ?? []).Index())
            Require(slot is null || (slot.SlotIndex == index && slot.GoalIndex >= 0 && !double.IsNaN(slot.Progression)), "The progress of a goal");
    }

    /// <summary>In milliseconds since 1970.</summary>
    private static double[] TimerStamps(BaseSaveData branch) =>
    [
        .. branch.GeneratorLookup.Values.Select(shop => shop.startProducingTime * TimerUtil.SECONDS_TO_MILLISECONDS),
        .. branch.CollectorLookup.Values.Select(collector => collector.timeStarted),
        .. branch.TimedCurrencySetLookup.Values.Select(shelf => shelf.StartTimedInMs),
        .. branch.TimedBoostLookup.Values.Select(boost => boost.endTimestampMs),
        .. branch.TimedRewardLookup.Values.Select(reward => reward.startTimestampMs),
        branch.TradeSaveData.tradeActiveTime * TimerUtil.SECONDS_TO_MILLISECONDS,
    ];

    private static void CheckCurrencies(IEnumerable<CurrencySavedData> currencies) =>
        Require(currencies.All(currency => double.IsFinite(currency.amount)), "The amount of a currency");

    private static void Require(bool holds, string what)
    {
        if (!holds) throw new JsonException($"{what} is missing or can't be right.");
    }
}

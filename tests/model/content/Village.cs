/*
 * Holds the authored data of a small game as JSON texts in memory, keyed by the paths they would
 * have on disk, and wraps them for tests to play. Main and FairInfo say which folders and which
 * content record make up the village and the fair; both draw on the same shared and visual data.
 * Data is the content as written here. WithGoals copies the texts, edits the village's by
 * replacing strings and adds two files, leaving the original untouched. Fair puts FairInfo into a
 * calendar entry that began a second ago, so the event is already running.
 */
using Veltrane;

namespace Tests.Model.Content;

/// <summary>The smallest game that has everything: two days of a village with one business each, and a fair.</summary>
internal static class Village
{
    /// <summary>
    /// Each of the three data ids is the name of a folder in the file table: "shared" stands for
    /// data/shared, "village" for data/village and "looks" for data/looks. contentDataId is
    /// different, as it names a record, the ContentData "mg01" inside data/village/all.json, which
    /// in turn lists the two stages, the trade and the timed reward. Renaming a folder or that
    /// record therefore means changing it here too, and in the fair's description for the folders
    /// they share. A test passes this to Play on a game created from Data.
    /// </summary>
    public static readonly ContentInfo Main = new()
    {
        id = "village",
        sharedDataId = "shared",
        staticDataId = "village",
        visualDataId = "looks",
        contentDataId = "mg01",
    };

    /// <summary>
    /// Records refer to each other by id across files, so a renamed id must be changed wherever it
    /// is used. Currency rewards have equal bounds, which keeps results free of chance: "purse"
    /// pays 25, "sack" 1 and "cart" 7. The first day starts with 50 cash, so buying the bakery for
    /// 10 and automating it for 20 leaves 20. WithGoals searches the village text for the exact
    /// strings `"earn40", "earn60"` and `"numberOfGoalsRequired": 2`. Replace returns the text
    /// unchanged when it finds nothing, so even different spacing there would make it ignore its
    /// arguments without an error.
    /// </summary>
    private static readonly Dictionary<string, string> Files = new()
    {
        ["data/looks/database.json"] = """{ "kind": "VisualDataDatabase" }""",
        ["data/looks/all.json"] = """
            [
              { "kind": "CurrencyVisualData" }, { "kind": "GeneratorVisualData" }, { "kind": "StageVisualData" },
              { "kind": "RarityVisualData" }, { "kind": "ModifierCategoryVisualData" }, { "kind": "CollectorVisualData" },
              { "kind": "CoolerVisualData" }
            ]
            """,
        ["data/shared/database.json"] = """{ "kind": "SharedEntitiesDatabase" }""",
        ["data/shared/all.json"] = """
            [
              { "kind": "SharedContentData", "id": "shared", "hardCurrencyId": "gems", "translationsDocumentPath": "text/phrases.csv" },
              { "kind": "RarityData", "id": "common" },
              { "kind": "TagData", "id": "given" },
              { "kind": "TagData", "id": "taken" },
              { "kind": "CurrencyData", "id": "gems", "rarityId": "common", "tagIds": [ "given" ], "isContentSpecific": false, "defaultAvailable": true },
              { "kind": "GeneratorPayoutModifierCategoryData", "id": "payout", "operation": "*" },
              {
                "kind": "EventSettingsData", "id": "fair_rewards", "eventContentId": "ev01", "claimInContentId": "mg01",
                "milestoneRewardTargets": [
                  { "milestoneId": "first", "currencyId": "gems", "amount": 5 },
                  { "milestoneId": "second", "currencyId": "gems", "amount": 10 },
                  { "milestoneId": "third", "currencyId": "gems", "amount": 20 }
                ],
                "currencyRewards": [ { "eventCurrencyId": "tokens", "rewardCurrencyId": "flour", "exchangeRate": 0.5, "maxRewardAmount": 100 } ]
              }
            ]
            """,
        ["data/village/database.json"] = """{ "kind": "MainEntitiesDatabase" }""",
        ["data/village/all.json"] = """
            [
              {
                "kind": "ContentData", "id": "mg01", "gameCurrencyId": "cash", "softCurrencyId": "flour",
                "startingCurrencyAmounts": [ { "currencyId": "gems", "currencyAmount": 3 } ],
                "stageIds": [ "mg01_season001", "mg01_season002" ], "tradeIds": [ "trade" ], "timedStoreRewardId": "gift"
              },
              { "kind": "TradeData", "id": "trade", "inputCurrencyTagId": "given", "outputCurrencyTagId": "taken", "exchangeRateId": "rate", "inputAmount": 2 },
              { "kind": "ExchangeRateData", "id": "rate", "multiplier": 4 },
              { "kind": "TimedRewardData", "id": "gift", "rewardId": "sack", "durationInSeconds": 300 },
              { "kind": "StoreOfferData", "id": "offer", "storeProductId": "product", "rewardId": "cart" },
              {
                "kind": "TimedBoostData", "id": "festival", "duration": 60, "maxDuration": 120,
                "modifierDatas": [ { "affectAll": true, "modifierCategoryId": "payout", "amounts": [ 2 ] } ]
              },
              {
                "kind": "TimedCurrencySetData", "id": "shelf", "saveId": "shelf", "durationInSeconds": 60, "size": 1, "allowUnobtained": true,
                "currencyIds": [ "recipe" ], "currencyCosts": [ { "rarity": "common", "currencyId": "gems", "amount": 1, "attrition": 1 } ]
              },
              { "kind": "CurrencyData", "id": "cash", "rarityId": "common", "defaultAvailable": true },
              { "kind": "CurrencyData", "id": "flour", "rarityId": "common", "tagIds": [ "taken" ], "defaultAvailable": true },
              { "kind": "CurrencyData", "id": "honey", "rarityId": "common", "availableStageId": "mg01_season002" },
              {
                "kind": "UpgradeableCurrencyData", "id": "recipe", "rarityId": "common", "availableStageId": "mg01_season001",
                "upgradeLevelDatas": [
                  { "upgradeRequirements": [ { "requirementId": "recipe", "requiredAmount": 1 } ] },
                  { "upgradeRequirements": [ { "requirementId": "recipe", "requiredAmount": 1 } ] }
                ],
                "upgradeableCurrencyModifierDatas": [ { "modifiableId": "bakery", "modifierCategoryId": "payout", "amounts": [ 1, 3 ] } ]
              },
              { "kind": "CurrencyRewardData", "id": "purse", "currencyId": "cash", "min": 25, "max": 25 },
              { "kind": "CurrencyRewardData", "id": "sack", "currencyId": "flour", "min": 1, "max": 1 },
              { "kind": "CurrencyRewardData", "id": "cart", "currencyId": "flour", "min": 7, "max": 7 },
              {
                "kind": "AscensionRewardData", "id": "day",
                "ascensionRewardGroups": [ { "ascendPowerRequired": 0, "rewardIds": [ "sack" ] }, { "ascendPowerRequired": 100, "rewardIds": [ "cart", "sack" ] } ]
              },
              { "kind": "GeneratorData", "id": "bakery", "associatedCurrencyIds": [ "recipe" ] },
              {
                "kind": "GeneratorBalanceData", "id": "bakery_001", "costToBuy": 10, "buyCurrencyId": "cash", "costToAutomate": 20,
                "automateCurrencyId": "cash", "basePayout": 5, "payoutCurrencyId": "cash", "baseGeneratorUnitCost": 10,
                "generatorUnitCurrencyId": "cash", "rampingCoefficient": 1.5, "baseSpeed": 10
              },
              { "kind": "GeneratorUnitTargetData", "id": "ten", "generatorUnitAmount": 10, "rewardId": "purse" },
              { "kind": "GeneratorUnitTargetSequenceData", "id": "tens", "generatorUnitTargetIds": [ "ten" ] },
              { "kind": "CollectCurrencyGoalData", "id": "earn40", "currencyId": "cash", "amount": 40, "rewardId": "purse" },
              { "kind": "CollectCurrencyGoalData", "id": "earn50", "currencyId": "cash", "amount": 50, "rewardId": "sack" },
              { "kind": "CollectCurrencyGoalData", "id": "earn60", "currencyId": "cash", "amount": 60, "rewardId": "sack" },
              {
                "kind": "StageData", "id": "mg01_season001", "startCurrencyId": "cash", "startCurrencyAmount": 50,
                "generatorStageData": [ { "generatorId": "bakery", "generatorBalanceId": "bakery_001", "generatorUnitTargetSequenceId": "tens" } ],
                "goalDataSequences": [ { "goalIds": [ "earn40", "earn60" ] }, { "goalIds": [ "earn50" ] } ],
                "numberOfGoalsRequired": 2, "ascensionRewardId": "day", "timedCurrencySets": [ "shelf" ]
              },
              {
                "kind": "StageData", "id": "mg01_season002", "startCurrencyId": "cash", "startCurrencyAmount": 80,
                "generatorStageData": [ { "generatorId": "bakery", "generatorBalanceId": "bakery_001", "generatorUnitTargetSequenceId": "tens" } ],
                "goalDataSequences": [ { "goalIds": [ "earn50" ] } ],
                "numberOfGoalsRequired": 1, "ascensionRewardId": "day"
              }
            ]
            """,
        ["data/fair/database.json"] = """{ "kind": "EventEntitiesDatabase" }""",
        ["data/fair/all.json"] = """
            [
              {
                "kind": "EventContentData", "id": "ev01", "gameCurrencyId": "tokens", "softCurrencyId": "ribbons", "stageIds": [ "ev01_season001" ],
                "milestoneDataIds": [ "first", "second", "third" ], "collectorEntityIds": [ "jar" ]
              },
              { "kind": "MilestoneData", "id": "first", "currencyId": "tokens", "targetAmount": 100 },
              { "kind": "MilestoneData", "id": "second", "currencyId": "tokens", "targetAmount": 200 },
              { "kind": "MilestoneData", "id": "third", "currencyId": "tokens", "targetAmount": 400 },
              { "kind": "CurrencyData", "id": "tokens", "rarityId": "common", "defaultAvailable": true },
              { "kind": "CurrencyData", "id": "ribbons", "rarityId": "common", "defaultAvailable": true },
              { "kind": "CurrencyData", "id": "coins", "rarityId": "common", "defaultAvailable": true },
              { "kind": "UpgradeableCurrencyData", "id": "jar_card", "rarityId": "common", "defaultAvailable": true },
              { "kind": "CurrencyRewardData", "id": "collected", "currencyId": "ribbons", "min": 1, "max": 1 },
              { "kind": "CollectorData", "id": "jar_data", "associatedCurrencyIds": [ "jar_card" ] },
              {
                "kind": "CollectorBalanceData", "id": "jar_balance", "costToBuy": 1, "buyCurrencyId": "coins", "basePayout": 3,
                "baseDurationInSeconds": 60, "initialDurationInSeconds": 60, "payoutCurrencyId": "ribbons", "payoutRewardId": "collected"
              },
              { "kind": "CollectorEntityData", "id": "jar", "collectorDataId": "jar_data", "collectorBalanceId": "jar_balance" },
              {
                "kind": "StageData", "id": "ev01_season001", "ascensionRewardId": "",
                "generatorStageData": [ { "generatorId": "stall", "generatorBalanceId": "stall_001", "generatorUnitTargetSequenceId": "none" } ]
              },
              { "kind": "GeneratorData", "id": "stall" },
              { "kind": "GeneratorUnitTargetSequenceData", "id": "none" },
              {
                "kind": "GeneratorBalanceData", "id": "stall_001", "costToBuy": 0, "buyCurrencyId": "tokens", "costToAutomate": 0,
                "automateCurrencyId": "tokens", "basePayout": 10, "payoutCurrencyId": "tokens", "baseGeneratorUnitCost": 10,
                "generatorUnitCurrencyId": "tokens", "rampingCoefficient": 1.5, "baseSpeed": 1
              }
            ]
            """,
    };

    /// <summary>
    /// Must stay below the file table: static initializers run in the order they are written, and
    /// above it this would receive null. Whoever reads the property gets the same object, whereas
    /// WithGoals builds a new one per call. There, goals "ab" with required 1 puts "a" and "b" in
    /// place of earn40 and earn60, writes a record for each that asks for 10 cash and pays a
    /// "sack", and lets one goal finish the day. The second sequence, with earn50, stays. Without
    /// an awaited goal, present.json is an empty list, so no condition is added.
    /// </summary>
    public static AuthoredData Data { get; } = new(new ContentPack(Files));

    /// <summary>As another version may have it: with these goals, a letter each, in the first day's first slot, so many of them required, and something that waits for one of them.</summary>
    public static AuthoredData WithGoals(string goals, string? awaited = null, int required = 2) => new(new ContentPack(new Dictionary<string, string>(Files)
    {
        ["data/village/all.json"] = Files["data/village/all.json"].Replace("\"earn40\", \"earn60\"", string.Join(", ", goals.Select(goal => $"\"{goal}\"")))
            .Replace("\"numberOfGoalsRequired\": 2", $"\"numberOfGoalsRequired\": {required}"),
        ["data/village/goals.json"] =
            $"[{string.Join(", ", goals.Select(goal => $$"""{ "kind": "CollectCurrencyGoalData", "id": "{{goal}}", "currencyId": "cash", "amount": 10, "rewardId": "sack" }"""))}]",
        ["data/village/present.json"] = awaited is null ? "[]" : $$"""{ "kind": "StageGoalConditionData", "id": "present", "goalId": "{{awaited}}" }""",
    }));

    /// <summary>The fair as the game server announces it, from now on for some hours.</summary>
    public static EventCalendarItemData Fair(double hours = 24) => new()
    {
        id = "fair_31",
        title = "Fair",
        startTimestamp = (long)TimerUtil.ToTimestamp(Clock.UtcNow) - 1,
        endTimestamp = (long)TimerUtil.ToTimestamp(Clock.UtcNow.AddHours(hours)),
        contentInfo = FairInfo,
    };

    /// <summary>
    /// Built anew on each read. The static data folder and the content record differ from the
    /// village's: "ev01" is the EventContentData in data/fair/all.json, and its only stage has a
    /// stall that costs nothing to buy or automate, so tokens can be earned from an empty purse.
    /// The link back to the village is the "fair_rewards" record in the shared data, which names
    /// "ev01" as the event and "mg01" as the place to claim. It turns tokens into flour at 0.5 with
    /// a limit of 100, so 200 tokens already reach the limit.
    /// </summary>
    public static EventContentInfo FairInfo => new()
    {
        id = "fair",
        sharedDataId = "shared",
        staticDataId = "fair",
        visualDataId = "looks",
        contentDataId = "ev01",
    };
}

/*
 * Supplies a small content, written as JSON in memory, for tests that need goals of many types in
 * one stage. A test passes Data to GameHost.NewGame and then Main to Play; Main says which folders
 * and which content record of Data to use. The records point to one another by id: the content
 * names its stage, the stage its businesses, shelf and goal sequences, and a goal its currency,
 * card or business and its reward. GoalGardenTests states exact progress for these numbers, so a
 * changed price, payout, rarity or order of goals changes what it must expect.
 */
using Veltrane;

namespace Tests.Model.Goals;

/// <summary>
/// A stage with a slot for every type of goal, two businesses, cards of each type, a collector and a shelf. No goal there is
/// complete until a good deal has been done.
/// </summary>
internal static class GoalGarden
{
    /// <summary>
    /// The ids have to agree with the paths and records in Data: "shared", "garden" and "looks" are
    /// the folders under data/, each with its own database.json, and "mg01" is the id of the
    /// ContentData record in data/garden/all.json. That record leads on to the only stage,
    /// "mg01_season001". Renaming a folder or the record therefore needs the same change here. The
    /// field is one instance, shared by the tests that play this content.
    /// </summary>
    public static readonly ContentInfo Main = new()
    {
        id = "garden",
        sharedDataId = "shared",
        staticDataId = "garden",
        visualDataId = "looks",
        contentDataId = "mg01",
    };

    /// <summary>
    /// Built once, when the class is first used, and shared by the games that play it. The goal
    /// sequences give the slots in order, and GoalGardenTests lists its expected goals in that
    /// order. Only the first sequence has two goals: "skip once" needs a single time skip, so
    /// claiming it brings "collect dynamic" into slot 0. Rarity ids serve as tags: pearls and ann
    /// are mg01_rare and count for "collect tags", the common cards do not. The 1000 goals required
    /// are far more than the stage has, so claiming goals does not use up the stage.
    /// </summary>
    public static AuthoredData Data { get; } = new(new ContentPack(new Dictionary<string, string>
    {
        ["data/looks/database.json"] = """{ "kind": "VisualDataDatabase" }""",
        ["data/looks/all.json"] = """
            [
              { "kind": "CurrencyVisualData", "currencyName": "Cash" }, { "kind": "GeneratorVisualData", "currencyName": "Bakery" },
              { "kind": "StageVisualData" }, { "kind": "RarityVisualData", "rarityName": "rare" }, { "kind": "ModifierCategoryVisualData" },
              { "kind": "CollectorVisualData" }, { "kind": "CoolerVisualData" }, { "kind": "CharacterVisualData", "currencyName": "Ann" }
            ]
            """,
        ["data/shared/database.json"] = """{ "kind": "SharedEntitiesDatabase" }""",
        ["data/shared/all.json"] = """
            [
              { "kind": "SharedContentData", "id": "shared", "hardCurrencyId": "gems" },
              { "kind": "StageConditionData", "id": "first day" },
              { "kind": "StageGoalCountConditionData", "id": "first goal", "goalCount": 1 },
              { "kind": "RarityData", "id": "mg01_common" },
              { "kind": "RarityData", "id": "mg01_rare" },
              { "kind": "RarityData", "id": "mg01_epic" },
              { "kind": "GeneratorPayoutModifierCategoryData", "id": "payout", "operation": "*" },
              { "kind": "CurrencyData", "id": "gems", "rarityId": "mg01_common", "isContentSpecific": false, "defaultAvailable": true }
            ]
            """,
        ["data/garden/database.json"] = """{ "kind": "MainEntitiesDatabase" }""",
        ["data/garden/all.json"] = """
            [
              {
                "kind": "ContentData", "id": "mg01", "gameCurrencyId": "cash", "softCurrencyId": "flour", "stageIds": [ "mg01_season001" ],
                "collectorEntityIds": [ "jar" ], "startingCurrencyAmounts": [ { "currencyId": "gems", "currencyAmount": 100 } ]
              },
              { "kind": "CurrencyData", "id": "cash", "rarityId": "mg01_common", "defaultAvailable": true },
              { "kind": "CurrencyData", "id": "flour", "rarityId": "mg01_common", "defaultAvailable": true },
              { "kind": "CurrencyData", "id": "coins", "rarityId": "mg01_common", "customExchangeValue": 0.1, "defaultAvailable": true },
              { "kind": "CurrencyData", "id": "pearls", "rarityId": "mg01_rare", "defaultAvailable": true },
              { "kind": "CurrencyRewardData", "id": "gift", "currencyId": "flour", "min": 1, "max": 1 },
              { "kind": "CurrencyRewardData", "id": "prize", "currencyId": "gems", "min": 1, "max": 1 },
              {
                "kind": "TimedCurrencySetData", "id": "shelf", "saveId": "shelf", "durationInSeconds": 86400, "size": 1, "allowUnobtained": true,
                "currencyIds": [ "ben" ], "currencyCosts": [ { "rarity": "mg01_common", "currencyId": "gems", "amount": 5 } ]
              },
              {
                "kind": "TimedBoostData", "id": "festival", "duration": 1000, "maxDuration": 1000,
                "modifierDatas": [ { "affectAll": true, "modifierCategoryId": "payout", "amounts": [ 2 ] } ]
              },
              { "kind": "CollectorData", "id": "jar_data", "associatedCurrencyIds": [ "jar_card" ] },
              {
                "kind": "CollectorBalanceData", "id": "jar_balance", "costToBuy": 1, "buyCurrencyId": "coins", "basePayout": 3,
                "baseDurationInSeconds": 60, "initialDurationInSeconds": 60, "payoutCurrencyId": "flour", "payoutRewardId": "gift"
              },
              { "kind": "CollectorEntityData", "id": "jar", "collectorDataId": "jar_data", "collectorBalanceId": "jar_balance" },
              { "kind": "GeneratorData", "id": "bakery" },
              { "kind": "GeneratorData", "id": "mill" },
              {
                "kind": "GeneratorBalanceData", "id": "balance", "costToBuy": 10, "buyCurrencyId": "cash", "costToAutomate": 20,
                "automateCurrencyId": "cash", "basePayout": 5, "payoutCurrencyId": "cash", "baseGeneratorUnitCost": 10,
                "generatorUnitCurrencyId": "cash", "rampingCoefficient": 1.0001, "baseSpeed": 10
              },
              { "kind": "GeneratorUnitTargetData", "id": "five", "generatorUnitAmount": 5, "rewardId": "gift" },
              { "kind": "GeneratorUnitTargetData", "id": "ten", "generatorUnitAmount": 10, "rewardId": "gift" },
              { "kind": "GeneratorUnitTargetSequenceData", "id": "targets", "generatorUnitTargetIds": [ "five", "ten" ] },
              {
                "kind": "StageData", "id": "mg01_season001", "startCurrencyId": "cash", "startCurrencyAmount": 1000, "numberOfGoalsRequired": 1000, "ascensionRewardId": "",
                "generatorStageData": [
                  { "generatorId": "bakery", "generatorBalanceId": "balance", "generatorUnitTargetSequenceId": "targets" },
                  { "generatorId": "mill", "generatorBalanceId": "balance", "generatorUnitTargetSequenceId": "targets" }
                ],
                "goalDataSequences": [
                  { "goalIds": [ "skip once", "collect dynamic" ] },
                  { "goalIds": [ "collect cash" ] }, { "goalIds": [ "collect rare" ] }, { "goalIds": [ "collect tags" ] },
                  { "goalIds": [ "collect Ann" ] }, { "goalIds": [ "collect any card" ] }, { "goalIds": [ "buy from shelf" ] },
                  { "goalIds": [ "spend cash" ] }, { "goalIds": [ "spend tags" ] },
                  { "goalIds": [ "upgrade Ann" ] }, { "goalIds": [ "upgrade any" ] }, { "goalIds": [ "upgrade tags" ] },
                  { "goalIds": [ "upgrade businesses" ] }, { "goalIds": [ "upgrade to 3" ] },
                  { "goalIds": [ "gifts" ] }, { "goalIds": [ "trades" ] }, { "goalIds": [ "skips" ] }, { "goalIds": [ "ads" ] },
                  { "goalIds": [ "automate two" ] }, { "goalIds": [ "automate bakery" ] }, { "goalIds": [ "buy bakery" ] },
                  { "goalIds": [ "collect from jars" ] }, { "goalIds": [ "collect from bakery" ] },
                  { "goalIds": [ "3 units for all" ] }, { "goalIds": [ "4 units for two" ] }, { "goalIds": [ "bakery units" ] },
                  { "goalIds": [ "all units" ] }, { "goalIds": [ "unit targets" ] },
                  { "goalIds": [ "goals" ] }, { "goalIds": [ "milestones" ] }
                ],
                "timedCurrencySets": [ "shelf" ]
              },

              { "kind": "UseTimeSkipGoalData", "id": "skip once", "amount": 1, "rewardId": "prize" },
              { "kind": "DynamicCollectCurrencyGoalData", "id": "collect dynamic", "currencyId": "cash", "amount": 1, "secondsUntilComplete": 10000, "rewardId": "prize" },
              { "kind": "CollectCurrencyGoalData", "id": "collect cash", "currencyId": "cash", "amount": 100000, "rewardId": "prize" },
              { "kind": "CollectCurrenciesOfRarityGoalData", "id": "collect rare", "rarityId": "mg01_rare", "amount": 1000, "rewardId": "prize" },
              { "kind": "CollectCurrenciesWithTagsGoalData", "id": "collect tags", "tagIds": [ "mg01_epic", "mg01_rare" ], "amount": 1000, "rewardId": "prize" },
              { "kind": "CollectUpgradeableCurrencyGoalData", "id": "collect Ann", "upgradeableCurrencyId": "ann", "amount": 1000, "rewardId": "prize" },
              { "kind": "CollectUpgradeableCurrencyGoalData", "id": "collect any card", "any": true, "amount": 1000, "rewardId": "prize" },
              { "kind": "BuyTimedCurrencyGoalData", "id": "buy from shelf", "amount": 10, "rewardId": "prize" },
              { "kind": "SpendCurrencyGoalData", "id": "spend cash", "currencyId": "cash", "amount": 100000, "rewardId": "prize" },
              { "kind": "SpendCurrenciesWithTagsGoalData", "id": "spend tags", "tagIds": [ "mg01_rare" ], "amount": 1000, "rewardId": "prize" },
              { "kind": "GetUpgradesForSpecificCurrencyGoalData", "id": "upgrade Ann", "currencyId": "ann", "amount": 4, "rewardId": "prize" },
              { "kind": "UpgradeAnyCurrencyGoalData", "id": "upgrade any", "amount": 4, "rewardId": "prize" },
              { "kind": "UpgradeCurrenciesWithTagsGoalData", "id": "upgrade tags", "tagIds": [ "mg01_rare" ], "amount": 4, "rewardId": "prize" },
              { "kind": "UpgradeCurrencyTypeGoalData", "id": "upgrade businesses", "currencyType": "CardBusiness", "amount": 4, "rewardId": "prize" },
              { "kind": "UpgradeCurrencyTypeToLevelGoalData", "id": "upgrade to 3", "currencyType": "CardCharacter", "level": 3, "amount": 2, "rewardId": "prize" },
              { "kind": "CollectRewardTypeGoalData", "id": "gifts", "targetRewardId": "gift", "amount": 10, "rewardId": "prize" },
              { "kind": "MakeTradeGoalData", "id": "trades", "amount": 10, "rewardId": "prize" },
              { "kind": "UseTimeSkipGoalData", "id": "skips", "amount": 10, "rewardId": "prize" },
              { "kind": "WatchRewardAdsGoalData", "id": "ads", "amount": 10, "rewardId": "prize" },
              { "kind": "AutomateGeneratorsGoalData", "id": "automate two", "amount": 2, "rewardId": "prize" },
              { "kind": "AutomateSpecificGeneratorGoalData", "id": "automate bakery", "generatorId": "bakery", "rewardId": "prize" },
              { "kind": "BuySpecificGeneratorGoalData", "id": "buy bakery", "generatorId": "bakery", "rewardId": "prize" },
              { "kind": "CollectFromRepeaterGoalData", "id": "collect from jars", "amount": 10, "rewardId": "prize" },
              { "kind": "CollectFromSpecificGeneratorGoalData", "id": "collect from bakery", "generatorId": "bakery", "amount": 10, "rewardId": "prize" },
              { "kind": "GetGeneratorUnitsForAllGeneratorsGoalData", "id": "3 units for all", "amount": 3, "rewardId": "prize" },
              { "kind": "GetGeneratorUnitsForGeneratorsGoalData", "id": "4 units for two", "individualAmount": 4, "generatorAmount": 2, "rewardId": "prize" },
              { "kind": "GetGeneratorUnitsForSpecificGeneratorGoalData", "id": "bakery units", "generatorId": "bakery", "amount": 50, "rewardId": "prize" },
              { "kind": "GetTotalGeneratorUnitsGoalData", "id": "all units", "amount": 50, "rewardId": "prize" },
              { "kind": "HitGeneratorUnitTargetsGoalData", "id": "unit targets", "amount": 4, "rewardId": "prize" },
              { "kind": "CompleteGoalsTypeGoalData", "id": "goals", "amount": 10, "rewardId": "prize" },
              { "kind": "CompleteMilestonesTypeGoalData", "id": "milestones", "amount": 10, "rewardId": "prize" }
            ]
            """,
        ["data/garden/cards.json"] = $$"""
            [
              { "kind": "UpgradeableCurrencyData", "id": "ann", "rarityId": "mg01_rare", "currencyType": "CardCharacter", {{Levels("ann")}} },
              { "kind": "UpgradeableCurrencyData", "id": "ben", "rarityId": "mg01_common", "currencyType": "CardCharacter", {{Levels("ben")}} },
              { "kind": "UpgradeableCurrencyData", "id": "oven", "rarityId": "mg01_common", "currencyType": "CardBusiness", {{Levels("oven")}} },
              { "kind": "UpgradeableCurrencyData", "id": "jar_card", "rarityId": "mg01_common", "currencyType": "CardCollector", {{Levels("jar_card")}} }
            ]
            """,
    }));

    /// <summary>Five levels, each for one more of the same card.</summary>
    private static string Levels(string id)
    {
        // A card is upgraded with copies of itself: for "ann" this gives { "upgradeRequirements":
        // [ { "requirementId": "ann", "requiredAmount": 1 } ] }. That is why upgrading ann also
        // counts as spending a rare currency in the tests, and why a card has to be given before
        // it can be upgraded. The two dollar signs make only double braces insert a value, so the
        // single braces of the JSON stay plain text.
        string level = $$"""{ "upgradeRequirements": [ { "requirementId": "{{id}}", "requiredAmount": 1 } ] }""";
        // Returns members without the braces around them, since the caller places them inside a
        // card's object after a comma; a comma at the end or a brace here would break that JSON.
        // With one dollar sign a single brace already inserts a value, which is why the level with
        // its own braces is made beforehand and comes in as finished text. The join puts commas
        // only between the five copies. The goal "upgrade Ann" asks for four upgrades of one card,
        // so a shorter list could put it out of reach.
        return $"""
            "defaultAvailable": true, "upgradeLevelDatas": [ {string.Join(", ", Enumerable.Repeat(level, 5))} ]
            """;
    }
}

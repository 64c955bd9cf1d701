/*
 * Runs ContentCheck in two ways: over the game's own data with its loaded phrases, where no
 * problem may come up, and over a small content made up in memory, where the flaws are known. The
 * other tests compare the server's events with the records of the shared database and show that an
 * asset is found by type and name together, which ContentCheck relies on for named assets. Each
 * test opens its own GameHost before it touches data or assets.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Core.Json;
using Localization;
using Platform;
using Veltrane;

namespace Tests.Model.Content;

public class ContentTests
{
    [Fact]
    public void Everything_authored_can_be_read_and_refers_to_what_exists()
    {
        using var host = new GameHost();
        // Has to come before GetPhraseKeys, whose result is the list of keys that the check
        // searches in lower case.
        Translator.LoadTranslation(PhraseFiles.Game.Load("text/phrases.csv"), "EN");
        var problems = ContentCheck.Problems(AuthoredData.Game, Translator.GetPhraseKeys());
        // The joined list makes a failing run show all problems at once, each with its file.
        Assert.True(problems.Count == 0, string.Join("\n", problems));
    }

    /// <summary>The server's list is what counts. With fewer than ten milestones, the pop-up praises the first prize as the last one's.</summary>
    [Fact]
    public void The_server_pays_for_events_what_their_records_say()
    {
        using var host = new GameHost();
        // The cast gives null for records of another kind and OfType drops these, so only event
        // settings are left.
        IEventSettingsData[] records = [.. AuthoredData.Game.ReadDatabase("shared").Select(record => (record.Asset as IGuidReferenceableAsset<IEventSettingsData>)?.Data).OfType<IEventSettingsData>()];
        foreach (JsonNode? entry in ServerJson.Parse(ContentPack.Default.ReadText("server/events.json"))!.AsArray())
        {
            var served = entry!["event"].Deserialize<EventCalendarItemData>(JsonForms.Wire)!;
            // Single fails the test both when no record has the served content id and when two
            // share it.
            IEventSettingsData record = records.Single(record => record.eventContentId == served.contentInfo.contentDataId);
            // Each reward becomes one line of text, so milestone, amount and currency are compared
            // together, and number and order have to match too.
            Assert.Equal(
                record.milestoneRewardTargets.Select(target => $"{target.milestoneId}: {target.amount} {target.currencyid}"),
                served.rewards!.Select(reward => $"{reward.milestoneId}: {reward.amount} {reward.currencyId}"));
            // Nine rewards with a keepsake first fail; ten pass, whatever comes first. An event
            // without rewards fails as well, since there is no rewards[0] to read.
            Assert.True(served.rewards!.Length >= 10 || !served.rewards[0].currencyId.Contains("keepsake"), "a keepsake comes first");
        }
    }

    [Fact]
    public void Templates_can_name_authored_data()
    {
        using var host = new GameHost();
        Assert.Equal("https://brindlewick.example", Assets.Load<GameSettings>("Game Settings/GameSettings").AddressMainSite);
        // The name exists, but for GameSettings. Has must say no for another type, or the check
        // would accept a name in the wrong field.
        Assert.False(Assets.Has(typeof(CurrencyVisualDataAsset), "Game Settings/GameSettings"));
        Assert.False(Assets.Has(typeof(GameSettings), "none"));
    }

    [Fact]
    public void The_check_names_each_problem_with_its_place()
    {
        using var host = new GameHost();
        // No sprite can be loaded from here on, so "star" below is sure to be missing.
        Assets.Provide<Sprite>(_ => null);
        // The number in each expected place is the line within the file, so an added or moved line
        // in these texts shifts the places below. The only phrase is "coins", which leaves
        // "marbles" without an entry.
        var problems = ContentCheck.Problems(new AuthoredData(new ContentPack(new Dictionary<string, string>
        {
            ["data/looks/database.json"] = """{ "kind": "VisualDataDatabase" }""",
            ["data/looks/a.json"] = """[ { "kind": "RarityVisualData", "slot": 1, "icon": "star" }, { "kind": "CoolerVisualData" }, { "kind": "StageVisualData" } ]""",
            ["data/looks/b.json"] = """
                [
                  { "kind": "CurrencyVisualData", "id": "coins", "currencyName": "coins" },
                  { "kind": "CurrencyVisualData", "id": "marbles", "slot": 1, "currencyName": "marbles" },
                  { "kind": "CurrencyVisualData", "id": "buttons", "slot": 2 }
                ]
                """,
            ["data/shared/database.json"] = """{ "kind": "SharedEntitiesDatabase" }""",
            ["data/shared/a.json"] = """
                [
                  { "kind": "RarityData", "id": "rare", "visualDataSlot": 1 },
                  { "kind": "EventSettingsData", "id": "fair", "eventContentId": "", "claimInContentId": "", "currencyRewards": [ { "eventCurrencyId": "cash", "rewardCurrencyId": "cash" }, { "eventCurrencyId": "", "rewardCurrencyId": "cash" } ] }
                ]
                """,
            ["data/town/database.json"] = """{ "kind": "MainEntitiesDatabase" }""",
            ["data/town/a.json"] = """
                [
                  { "kind": "TradeData", "id": "good", "inputCurrencyTagId": "rare", "outputCurrencyTagId": "fish", "exchangeRateId": "" },
                  { "kind": "TagData", "id": "fish" },
                  { "kind": "RarityData", "id": "plain", "visualDataSlot": 4 },
                  { "kind": "TagData", "id": "fish" },
                  { "kind": "CurrencyData", "id": "cash", "rarityId": "rare", "availableStageId": "town_day1" },
                  { "kind": "AscensionRewardData", "id": "day", "ascensionRewardGroups": [ { "rewardIds": [ "purse" ] } ] },
                  { "kind": "TradeData", "id": "bad", "inputCurrencyTagId": "bird", "outputCurrencyTagId": "fish" },
                  { "kind": "GeneratorBalanceData", "id": "bakery", "buyCurrencyId": "cash", "automateCurrencyId": "cash", "payoutCurrencyId": "cash", "generatorUnitCurrencyId": "cash", "rampingCoefficient": 1 },
                  { "kind": "RandomRarityCurrencyRewardData", "id": "surprise", "rarityId": "rare" },
                  { "kind": "AscensionRewardData", "id": "night", "ascensionRewardGroups": [ { "rewardIds": [ "surprise" ] } ] },
                  { "kind": "UpgradeCurrencyTypeGoalData", "id": "polish", "currencyType": "CardCollector", "amount": 1, "rewardId": "surprise" },
                  { "kind": "StageData", "id": "town_001", "ascensionRewardId": "day", "numberOfGoalsRequired": 2, "goalDataSequences": [ { "goalIds": [ "polish" ] } ] },
                  { "kind": "GachaRewardData", "id": "crate", "cardCountOverride": 2, "gachaSlots": [ { "gachaItems": [ { "rewardId": "surprises", "weight": 1 } ] } ] },
                  { "kind": "RandomRarityCurrencyRewardData", "id": "surprises", "rarityId": "rare", "min": 1, "max": 3 },
                  { "kind": "SpendCurrencyGoalData", "id": "spend", "amount": 1, "rewardId": "surprise" },
                  { "kind": "TimedBoostData", "id": "sunshine", "modifierDatas": [ { "modifierCategoryId": "", "amounts": [] } ] },
                  { "kind": "StoreData", "id": "market", "skipTimeOptions": [ { "offerId": "coins" } ] }
                ]
                """,
            ["data/kites/database.json"] = """{ "kind": "EventEntitiesDatabase" }""",
            ["data/kites/a.json"] = """{ "kind": "StoreData", "id": "stall" }""",
            ["data/broken/database.json"] = """{ "kind": "EventEntitiesDatabase" }""",
            ["data/broken/a.json"] = """{ "kind": "TagData", "ids": "x" }""",
            ["data/alone.json"] = """{ "kind": "GameSettings", "address": "x" }""",
        })), phrases: ["coins"]);

        // There are twenty calls of Finds below for twenty problems. The count catches a report
        // too many, Finds one that is missing, so a new flaw needs both.
        Assert.True(problems.Count == 20, string.Join("\n", problems));
        void Finds(string place, string text) => Assert.Contains(problems, problem => problem.StartsWith(place) && problem.Contains(text));
        Finds("data/looks/a.json(1): icon", "no Sprite \"star\"");
        Finds("data/looks/b.json(3): currencyName", "no table in content/text has \"marbles\"");
        // One of three currency looks has no name, and 1 * 2 < 3. The cooler and stage looks are
        // the only ones of their kind, so nothing is reported for them.
        Finds("data/looks/b.json(4): currencyName", "most others");
        // The only rarity look is in slot 1, which "rare" uses and "plain" doesn't.
        Finds("data/town/a.json(4): visualDataSlot", "slot 4");
        Finds("data/town/a.json(5)", "another TagData \"fish\"");
        Finds("data/town/a.json(6)", "\"town_day1\" doesn't end in three digits");
        Finds("data/town/a.json(7): rewardIds", "no RewardData \"purse\"");
        Finds("data/town/a.json(8): inputCurrencyTagId", "\"bird\"");
        // This record leaves the field out. The trade "good" gives an empty string, which counts
        // as given and isn't reported.
        Finds("data/town/a.json(8): exchangeRateId", "needs one");
        Finds("data/town/a.json(9): rampingCoefficient", "without end");
        Finds("data/town/a.json(11)", "\"surprise\" can't be paid after the end of a stage");
        Finds("data/town/a.json(13)", "\"polish\" can't be put into words");
        Finds("data/town/a.json(13): numberOfGoalsRequired", "only 1 goals");
        Finds("data/town/a.json(14): cardCountOverride", "up to 3 cards");
        Finds("data/town/a.json(16)", "names no currency");
        Finds("data/town/a.json(17)", "would change nothing");
        Finds("data/shared/a.json(3)", "two exchanges pay cash");
        // The market has one option and the stall none, so only the stall, with the shorter list,
        // is reported.
        Finds("data/kites/a.json(1): skipTimeOptions", "another content has more");
        Finds("data/broken/a.json(1)", "ids");
        // This file lies in no database folder, so it is read last, among those left in alone.
        Finds("data/alone.json(1)", "address");
    }
}

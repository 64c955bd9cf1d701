/*
 * Loads the mg01 records into one dictionary by id and compares the cards a player is certain to
 * get with what the days ask for. The tests start at the mg01 record and follow ids to days,
 * goals, shops and rewards, with Named resolving lists of ids. Cards and Pay call each other to
 * unfold a reward into one currency id per piece, so amounts are found by counting equal ids.
 */
using System.Text.Json.Nodes;

namespace Tests.Tools.Play;

/// <summary>Follows the authored days with no luck at all: only cards that a reward names, and only from goals that can't be left out.</summary>
public class SureCardsTests
{
    /// <summary>
    /// A file whose root is not an array adds nothing. Ids must be unique over the whole folder, as
    /// ToDictionary throws on a second one.
    /// </summary>
    private readonly Dictionary<string, JsonNode> _records = ContentPack.Default.List("data/mg01/")
        .SelectMany(file => Platform.ServerJson.Parse(ContentPack.Default.ReadText(file)) as JsonArray ?? [])
        .ToDictionary(record => (string)record!["id"]!, record => record!);

    [Fact]
    public void No_hire_and_no_goal_waits_for_a_card_that_only_luck_brings()
    {
        // Holds an id once for each sure piece. It grows only at the end of the loop body, so a
        // day can't count on its own evening.
        List<string> earlier = [];
        foreach (JsonNode day in Named(_records["mg01"]["stageIds"]))
        {
            JsonNode[][] slots = [.. All(day["goalDataSequences"]).Select(slot => Named(slot["goalIds"]).ToArray())];
            JsonNode[] goals = [.. slots.SelectMany(slot => slot)];
            string[] onOpening = [.. earlier, .. Pay(goals.Where(goal => (string?)goal["kind"] == "BuySpecificGeneratorGoalData"))];
            foreach (JsonNode shop in All(day["generatorStageData"]).Select(entry => _records[(string)entry["generatorBalanceId"]!]))
            {
                foreach (JsonNode keeper in All(shop["upgradeableCurrencyAutomationRequirements"]))
                    AssertEnough(onOpening, (string)keeper["upgradeableCurrencyId"]!, (int)keeper["upgradeableCurrencyLevel"]!, shop);
            }
            foreach (JsonNode[] slot in slots)
            {
                // Index comes before the filter, so place is the position in the whole slot and
                // slot[..place] holds the goals ahead of this one.
                foreach ((int place, JsonNode goal) in slot.Index().Where(goal => (string?)goal.Item["kind"] == "GetUpgradesForSpecificCurrencyGoalData"))
                    AssertEnough([.. onOpening, .. Pay(slot[..place])], (string)goal["currencyId"]!, (int)goal["amount"]!, goal);
            }

            // With 12 goals of which 10 are required, spare is 2. Both could be skipped in the
            // same slot, so each slot gives up its last two, and a slot of two adds nothing.
            int spare = goals.Length - (int)day["numberOfGoalsRequired"]!;
            earlier.AddRange(Pay(slots.SelectMany(slot => slot.SkipLast(spare))));
            // Only the first reward group counts here; the next test holds later groups to at
            // least as many cards.
            earlier.AddRange(Named(_records[(string)day["ascensionRewardId"]!]["ascensionRewardGroups"]![0]!["rewardIds"]).SelectMany(Cards));
        }
    }

    [Fact]
    public void More_elbow_grease_in_the_evening_never_costs_a_sure_card()
    {
        foreach (JsonNode evening in Named(_records["mg01"]["stageIds"]).SkipLast(1).Select(day => _records[(string)day["ascensionRewardId"]!]))
        {
            string[][] groups = [.. All(evening["ascensionRewardGroups"]).Select(group => Named(group["rewardIds"]).SelectMany(Cards).Where(id => id.EndsWith("_card")).ToArray())];
            // Pairs each group with its successor. Groups paying 1, 2 and 2 of a card pass, 2
            // followed by 1 fails, and a single group has nothing to compare.
            foreach ((string[] less, string[] more) in groups.Zip(groups.Skip(1)))
                Assert.All(less.CountBy(id => id), card => Assert.True(more.Count(id => id == card.Key) >= card.Value, $"{evening["id"]} pays less of {card.Key} for more"));
        }
    }

    /// <summary>Somebody who never opens the market runs out of cards. The day's spare goals make up for the last of a slot, any other is paid for by the one before it.</summary>
    [Fact]
    public void A_day_ends_without_better_cards_when_nothing_is_left_to_better()
    {
        foreach (JsonNode day in Named(_records["mg01"]["stageIds"]).SkipLast(1))
        {
            JsonNode[][] slots = [.. All(day["goalDataSequences"]).Select(slot => Named(slot["goalIds"]).ToArray())];
            int spare = slots.Sum(slot => slot.Length) - (int)day["numberOfGoalsRequired"]!;
            Assert.InRange(slots.Count(slot => TakesBetterCards(slot[^1])), 0, spare);
            foreach (JsonNode[] slot in slots)
            {
                // The first goal of a slot has none before it, so place 0 fails without calling
                // PaysFor. The message is built even when the check holds, hence Math.Max to keep
                // its index from being -1.
                foreach ((int place, JsonNode goal) in slot.SkipLast(1).Index().Where(goal => TakesBetterCards(goal.Item)))
                    Assert.True(place > 0 && PaysFor(goal, slot[place - 1]), $"{slot[Math.Max(0, place - 1)]["id"]} doesn't pay for {goal["id"]}");
            }
        }

        // The first levels of one card: somebody new has them all before him.
        bool PaysFor(JsonNode goal, JsonNode before) => Pay([before]).CountBy(id => id).Any(paid => paid.Value >= PriceOf(paid.Key, (int)goal["amount"]!));

        static bool TakesBetterCards(JsonNode goal) => (string?)goal["kind"] is "UpgradeAnyCurrencyGoalData" or "UpgradeCurrencyTypeGoalData"
            || ((string?)goal["kind"] == "SpendCurrencyGoalData" && (string?)goal["currencyId"] == "mg01_currency_soft");
    }

    /// <summary>Crates may hasten such a goal, but it is reached without them. The last day's are for those who stay, and keep nobody waiting.</summary>
    [Fact]
    public void A_goal_for_any_cards_asks_for_no_more_than_the_customers_of_three_shops_bring()
    {
        foreach (JsonNode day in Named(_records["mg01"]["stageIds"]).SkipLast(1))
        {
            // Adds up the smallest payouts. Minimums of 2, 3 and 5 make 10, so a goal for 10
            // passes below and one for 11 fails.
            int sure = All(day["generatorStageData"]).TakeLast(3)
                .SelectMany(shop => Named(_records[(string)shop["generatorUnitTargetSequenceId"]!]["generatorUnitTargetIds"]))
                .Where(target => (int)target["generatorUnitAmount"]! <= 75).Select(target => _records[(string)target["rewardId"]!])
                .Where(reward => (string?)reward["kind"] == "RandomRarityCurrencyRewardData").Sum(reward => (int)reward["min"]!);
            IEnumerable<JsonNode> goals = All(day["goalDataSequences"]).SelectMany(slot => Named(slot["goalIds"]));
            Assert.All(goals.Where(goal => (string?)goal["kind"] == "CollectUpgradeableCurrencyGoalData"), goal => Assert.InRange((int)goal["amount"]!, 1, sure));
        }
    }

    [Fact]
    public void A_present_of_a_shop_s_cards_comes_on_one_of_its_days_and_never_before_it_first_opens()
    {
        JsonNode[] days = [.. Named(_records["mg01"]["stageIds"])];
        foreach (JsonNode present in _records.Values.Where(record => (string?)record["kind"] == "PromotionData"))
        {
            JsonNode due = _records[(string)present["condition"]!];
            if (due["stageIndex"] is not { } day) continue;
            foreach (string card in Cards(_records[(string)_records[(string)present["offerId"]!]["rewardId"]!]).Distinct().Where(id => id.Contains("generator")))
            {
                int[] open = [.. days.Index().Where(each => All(each.Item["generatorStageData"]).Any(shop => card.StartsWith((string)shop["generatorId"]!))).Select(each => each.Index)];
                Assert.True(open.Contains((int)day), $"{present["id"]} pays {card} while that shop is closed");
                // Relies on the check above, as open[0] would throw on an empty array. With open
                // days 2 and 3, a present due on 3 passes, and one due on 2 only if its condition
                // names a goal of that same shop.
                Assert.True(open[0] < (int)day || (due["goalId"] is { } goal && card.StartsWith((string)_records[(string)goal!]["generatorId"]!)), $"{present["id"]} pays {card} before that shop has opened");
            }
        }
    }

    /// <summary>
    /// A record's own value wins; otherwise the search follows the chain of like until a value is
    /// found or the chain ends in null.
    /// </summary>
    private JsonNode? Member(JsonNode record, string name) => record[name] ?? (record["like"] is { } other ? Member(_records[(string)other!], name) : null);

    private static IEnumerable<JsonNode> All(JsonNode? list) => (list as JsonArray ?? []).OfType<JsonNode>();

    private IEnumerable<JsonNode> Named(JsonNode? ids) => All(ids).Select(id => _records[(string)id!]);

    /// <summary>
    /// Reads nothing but rewardId, so it serves goals and gacha items alike. Cards passes in only
    /// items that are alone in their slot, since a choice between several is luck.
    /// </summary>
    private IEnumerable<string> Pay(IEnumerable<JsonNode> goals) => goals.SelectMany(goal => Cards(_records[(string)goal["rewardId"]!]));

    /// <summary>The id of its currency for each piece that a reward is sure to pay.</summary>
    private IEnumerable<string> Cards(JsonNode reward) => (string?)reward["kind"] == "CurrencyRewardData"
        ? Enumerable.Repeat((string)reward["currencyId"]!, (int)reward["min"]!)
        : Pay(All(reward["gachaSlots"]).Select(slot => All(slot["gachaItems"]).ToArray()).Where(items => items.Length == 1).Select(items => items[0]));

    /// <summary>How many of a card its first levels take.</summary>
    private int PriceOf(string card, int levels) =>
        Member(_records[card], "upgradeLevelDatas") is { } steps ? All(steps).Take(levels).Sum(step => (int)step["upgradeRequirements"]![0]!["requiredAmount"]!) : int.MaxValue;

    private void AssertEnough(string[] sure, string card, int level, JsonNode asker)
    {
        // Level 0 costs nothing, but the card itself must still be held, so at least one is asked
        // for. Steps of 1, 2 and 4 cards make 3 for level 2.
        int needed = Math.Max(1, PriceOf(card, level));
        int held = sure.Count(id => id == card);
        Assert.True(held >= needed, $"{asker["id"]} takes {needed} of {card}, and only {held} are sure");
    }
}

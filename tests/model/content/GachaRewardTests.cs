/*
 * Checks which rewards a crate draws from its slots, what it reports when a slot is empty, and how
 * chances are added up for display. Each test sets up a Town with currencies and registered
 * rewards, creates a crate from authored data and calls CalculateRewards with a seed. Slots name
 * rewards by id, so those must be registered before a crate is drawn.
 */
using Tests.Model.Economy;
using Veltrane;

namespace Tests.Model.Content;

public class GachaRewardTests
{
    [Fact]
    public void One_slot_never_gives_the_same_item_twice()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        string[] ids = ["a", "b", "c"];
        // The amount is the character code of the id, 97 for a up to 99 for c, so an amount tells
        // which item was drawn.
        foreach (string id in ids)
            town.AddReward(id, Town.Cash, id[0]);
        // Two picks from three items of equal weight. The crate uses the slot twice, which makes
        // four amounts: the first pair must differ, and so must the second, but an item may come
        // up once in each pair.
        var slot = new GachaSlot([.. ids.Select(id => new GachaItem(id, 1))], 2);
        IReward crate = town.Create(new GachaRewardData("crate", slot, slot));

        for (int seed = 0; seed < 100; seed++)
        {
            double[] amounts = [.. crate.CalculateRewards(seed, null).Select(amount => amount.currencyAmount)];
            Assert.Equal(4, amounts.Length);
            Assert.NotEqual(amounts[0], amounts[1]);
            Assert.NotEqual(amounts[2], amounts[3]);
            // A seed determines the draw, so what was calculated once can be calculated again with
            // the same outcome.
            Assert.Equal(amounts, crate.CalculateRewards(seed, null).Select(amount => amount.currencyAmount));
        }

        // More picks than items give each item once.
        IReward greedy = town.Create(new GachaRewardData("greedy", new GachaSlot(slot.GachaItems, 9)));
        Assert.Equal(3, greedy.CalculateRewards(1, null).Length);
    }

    [Fact]
    public void An_empty_slot_is_reported_unless_its_business_is_not_built()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // Both rewards ask for a rare card, and this town has none. They differ in their id only,
        // which decides below whether the empty slot is reported.
        town.Rewards.RegisterReward(town.Create(new RandomRarityCurrencyRewardData("none", "rare", 1, 1, false)));
        town.Rewards.RegisterReward(town.Create(new RandomRarityCurrencyRewardData("generator01", "rare", 1, 1, false)));

        IReward crate = town.Create(new GachaRewardData("crate", new GachaSlot([new GachaItem("none", 1)])));
        // CanClaim is true although the draw then yields nothing, so it cannot be relied on to
        // rule out an empty crate.
        Assert.True(crate.CanClaim());
        host.Expect("No valid reward found for gachaReward:crate at gachaSlot:0");
        Assert.Empty(crate.CalculateRewards(1, null));

        crate = town.Create(new GachaRewardData("crate", new GachaSlot([new GachaItem("generator01", 1)])));
        // The id is that of a business that is not built, so the draw is empty without a message
        // being announced to the host.
        Assert.Empty(crate.CalculateRewards(1, null));
    }

    [Fact]
    public void An_owned_primary_currency_is_all_that_a_fallback_crate_gives()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Currency pet = town.AddCurrency(new { id = "pet" });
        town.AddReward("cash", Town.Cash, 5);
        // The primary reward has equal bounds, so it pays exactly 3. The slot holds cash as the
        // only alternative.
        var data = Town.Author<GachaFallbackRewardData>(new
        {
            id = "crate",
            primaryRewards = new[] { new { id = "pets", currencyId = "pet", min = 3, max = 3 } },
            gachaSlots = new[] { new { gachaItems = new[] { new { rewardId = "cash", weight = 1 } } } },
        });
        IReward crate = town.Create(data);

        // The pet is not owned yet, so the crate gives what is in its slot. Once it is owned,
        // Single also shows that the cash is left out.
        Assert.Equal(Town.Cash, crate.CalculateRewards(1, null).Single().currencyId);
        pet.Set(1, "test");
        Assert.Equal(("pet", 3), (crate.CalculateRewards(1, null).Single().currencyId, crate.CalculateRewards(1, null)[0].currencyAmount));
    }

    [Fact]
    public void A_crate_from_the_store_is_booked_under_its_own_name()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddReward("content", Town.Cash, 5);
        // Listening has to begin before the action is done, or the booking would be missed. It
        // must name "wooden_crate", the id of the purchase, and not "content", the reward inside.
        List<string> heard = town.Listen(town.Currencies.GetCurrency(Town.Cash)!);
        var action = new StoreCoolerRewardAction(town.Rewards, town.Currencies, town.Bus);
        action.Load(new PurchaseReward { id = "wooden_crate", rewardId = "content" });
        action.Do();
        Assert.Equal("5 wooden_crate", heard[0]);
        Assert.Equal(5, action.rewardResults.Single().currencyAmount);
    }

    [Fact]
    public void The_table_of_chances_joins_the_slots()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        foreach (string rarity in (string[])["epic", "rare"])
        {
            town.AddCurrency(new { id = rarity + "_card", defaultAvailable = true }, new RarityData(rarity, 1)).Set(1, "test");
            town.Rewards.RegisterReward(town.Create(new RandomRarityCurrencyRewardData(rarity, rarity, 1, 10, false)));
        }

        var slot = new GachaSlot([new GachaItem("epic", 1), new GachaItem("rare", 3)]);
        var crate = (IGachaReward)town.Create(new GachaRewardData("crate", slot));
        crate.CalculateStatsByRarity(out var maximums, out var chances);
        // Weights of 1 and 3 give chances of 1/4 and 3/4. The maximum is the upper bound of the
        // reward.
        Assert.Equal((0.25, 0.75, 10), (chances["epic"], chances["rare"], maximums["rare"]));

        crate = (IGachaReward)town.Create(new GachaRewardData("crate", slot, slot));
        crate.CalculateStatsByRarity(out maximums, out chances);
        // The chance of getting at least one from two slots: 1 - 0.75 * 0.75 = 0.4375 for epic, 1
        // - 0.25 * 0.25 = 0.9375 for rare. The maximums add up to 20.
        Assert.Equal((0.4375, 0.9375, 20), (chances["epic"], chances["rare"], maximums["rare"]));
    }
}

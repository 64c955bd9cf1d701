/*
 * Checks what the kinds of reward pay and from which currencies they choose. Each test builds a
 * Town, creates a reward from its data and calculates it for many seeds, since one draw would show
 * only one of the possible results. Amount reads the single payment of a reward, Drawn collects
 * the currencies that come up. Calculating hands nothing out, so a test changes ownership itself
 * with Set.
 */
using Tests.Model.Economy;
using Veltrane;

namespace Tests.Model.Content;

public class RewardTests
{
    /// <summary>
    /// Halves round to the even number: 2.5 becomes 2, which is below the authored minimum, and 3.5
    /// becomes 4.
    /// </summary>
    [Theory]
    [InlineData(2.5, 2.5, 2, 2)]
    [InlineData(3.5, 3.5, 4, 4)]
    [InlineData(10, 20, 10, 20)]
    public void A_currency_reward_pays_a_whole_amount_within_its_bounds(double min, double max, double least, double most)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        IReward reward = town.Create(new CurrencyRewardData("reward", Town.Cash, min, max));
        for (int seed = 0; seed < 200; seed++)
        {
            double amount = Amount(reward, seed);
            Assert.InRange(amount, least, most);
            Assert.Equal(Math.Round(amount), amount);
            // The same seed must pay the same amount again.
            Assert.Equal(amount, Amount(reward, seed));
        }
    }

    [Fact]
    public void A_dynamic_reward_follows_what_the_automated_businesses_earn()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        IReward reward = town.Create(new DynamicCurrencyRewardData("reward", Town.Cash, 7, 60, 120));
        // The business is owned but not automated, so it does not count and the reward falls back
        // to its fixed 7.
        town.AddOwnedBusiness("smithy", automated: false);
        town.Open();
        Assert.Equal(7, Amount(reward, 1));

        Town busy = host.NewTown();
        reward = busy.Create(new DynamicCurrencyRewardData("reward", Town.Cash, 7, 60, 120));
        busy.AddOwnedBusiness("bakery");
        busy.Open();
        // With an automated business the amount lies between the two other numbers, 60 and 120,
        // and the 7 no longer matters.
        for (int seed = 0; seed < 50; seed++)
            Assert.InRange(Amount(reward, seed), 60, 120);
        // The table by rarity shows the most that can be won, not a draw.
        Assert.Equal(120, reward.CalculateRewardsByRarity(null).Values.Single()[Town.Cash]);
    }

    [Fact]
    public void A_card_reward_prefers_new_cards_and_then_gives_owned_ones()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var rare = new RarityData("rare", 1);
        // Three rare cards: one owned, one available but not owned, and one not available, which
        // must not be drawn.
        town.AddCurrency(new { id = "owned", defaultAvailable = true }, rare).Set(1, "test");
        Currency fresh = town.AddCurrency(new { id = "fresh", defaultAvailable = true }, rare);
        Currency later = town.AddCurrency(new { id = "later" }, rare);
        // The last argument makes the reward prefer cards that are not owned yet.
        IReward forced = town.Create(new RandomRarityCurrencyRewardData("forced", "rare", 1, 1, true));
        IReward plain = town.Create(new RandomRarityCurrencyRewardData("plain", "rare", 1, 1, false));

        // Were a calculated card handed out, "fresh" would be owned after the first draw and
        // "owned" would turn up among the later ones.
        Assert.Equal(["fresh"], Drawn(forced));
        Assert.Equal(["owned"], Drawn(plain));
        fresh.Set(1, "test");
        // No new card is left, so the preference gives way and both owned cards are drawn.
        Assert.Equal(["fresh", "owned"], Drawn(forced));

        // No card is epic. CanClaim says so in advance; whoever calculates regardless gets an
        // exception.
        IReward nothing = town.Create(new RandomRarityCurrencyRewardData("nothing", "epic", 1, 1, true));
        Assert.False(nothing.CanClaim());
        Assert.Throws<RewardException>(() => nothing.CalculateRewards(1, null));
        Assert.False(later.obtained);
    }

    [Fact]
    public void A_reward_in_owned_currencies_falls_back_to_another()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Currency token = town.AddCurrency(new { id = "token", defaultAvailable = true }, null, "tokens");
        IReward reward = town.Create(new RandomObtainedCurrencyRewardData("reward", ["tokens"], 2, 4, true, "consolation"));

        // The token is not obtained yet, so the reward turns to its fallback. That is not
        // registered either, which is reported and then thrown.
        host.Expect("Reward id: consolation not found");
        Assert.Throws<RewardException>(() => reward.CalculateRewards(1, null));
        town.AddReward("consolation", Town.Cash, 5);
        Assert.Equal((Town.Cash, 5), (reward.CalculateRewards(1, null)[0].currencyId, Amount(reward, 1)));

        // A balance of zero is enough: what counts is that the token was obtained once, not that
        // any is left.
        token.Set(0, "test");
        Assert.Equal(["token"], Drawn(reward));
        // Both bounds are included, and fifty seeds are enough to meet all three amounts.
        Assert.Equal([2, 3, 4], Enumerable.Range(0, 50).Select(seed => Amount(reward, seed)).Distinct().Order());
    }

    [Fact]
    public void A_formula_reward_grows_with_the_wait()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // The bounds are formulas. After 1000 seconds the upper one is Min(1000, 3.5) = 3.5, so
        // the reward pays 2, 3 or 4, with the halves at both ends rounded to the even number.
        IReward reward = town.Create(
            new ExpressionCurrencyRewardData("reward", Town.Cash, "2.5", "Min(secondsSinceLastClaim, 3.5)"));
        // The formula finds its variable by the name of this property.
        var context = new { secondsSinceLastClaim = 1000.0 };
        Assert.Equal(
            [2, 3, 4],
            Enumerable.Range(0, 50).Select(seed => reward.CalculateRewards(seed, context)[0].currencyAmount).Distinct().Order());
        // The table keeps the upper bound unrounded, unlike the payment.
        Assert.Equal(3.5, reward.CalculateRewardsByRarity(context).Values.Single()[Town.Cash]);
        // Without a context the variable has no value, and the calculation must fail rather than
        // pay something.
        Assert.ThrowsAny<Exception>(() => reward.CalculateRewards(1, null));
    }

    [Fact]
    public void A_reward_without_a_currency_has_no_rewards()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // The parameterless constructors leave the currency unset. HasRewards has to answer for
        // such data without an exception.
        IRewardData[] blank = [new CurrencyRewardData(), new DynamicCurrencyRewardData(), new StageDynamicCurrencyRewardData(), new ExpressionCurrencyRewardData()];
        Assert.All(blank, data => Assert.False(town.Create(data).HasRewards()));
    }

    /// <summary>
    /// Single also fails a test if a reward makes more than one payment.
    /// </summary>
    private static double Amount(IReward reward, int seed) => reward.CalculateRewards(seed, null).Single().currencyAmount;

    /// <summary>Everything that comes up in many draws.</summary>
    private static IEnumerable<string> Drawn(IReward reward) => Enumerable.Range(0, 50)
        .SelectMany(seed => reward.CalculateRewards(seed, null)).Select(amount => amount.currencyId!).Distinct().Order();
}

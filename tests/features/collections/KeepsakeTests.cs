/*
 * Checks that a reward which would be a second copy of a keepsake becomes pearls, both in what the
 * game promises and in what it pays. Each test runs once without the keepsake and once with it,
 * compares the promise first, then claims and compares the balances.
 */
using Features.GamePass;
using Tests.Features.SeasonPass;
using static Tests.Festivities;
using static Tests.Shopping;

namespace Tests.Features.Collections;

/// <summary>Prizes that a player can use once only.</summary>
public class KeepsakeTests
{
    private const string Duck = "mg01_keepsake_duck", Lantern = "mg01_keepsake_lantern";
    private const int LanternTier = 12;

    /// <summary>
    /// Either way the player ends with one duck. Without it the event pays the duck and 5 pearls;
    /// with it, 10 more pearls take the duck's place, 15 in all.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 5, Duck)]
    [InlineData(1, 1, 5 + 10, Pearls)]
    public void An_event_promises_and_pays_pearls_to_whoever_has_its_keepsake(int owned, int after, int pearlsWon, string promised)
    {
        // Starts ten minutes early so that the duck is owned before the event begins. The restart
        // then lands one minute into it.
        using var game = new WholeGame(day: 6, at: Regatta.AddMinutes(-10));
        if (owned > 0) game.Give(Duck, owned);
        game.Restart(TimeSpan.FromMinutes(11));
        game.EnterEvent();
        Assert.Equal(promised, game.Event.EventSettings.GetMilestoneRewardPair("ev01_milestone01").rewardCurrencies[0].currency!.currencyData.id);
        game.Earn(600_000);
        game.GoHome();
        game.Restart(game.UntilTheEventEnds + TimeSpan.FromHours(1));

        double pearls = game.Amount(Pearls);
        game.ClaimEvent();
        Assert.Equal((after, pearls + pearlsWon), (game.Amount(Duck), game.Amount(Pearls)));
    }

    /// <summary>
    /// Claiming the lantern makes the player its owner, yet the tier must go on showing the lantern
    /// and not switch to pearls. So the display is read before the claim, after it, after a restart
    /// and inside the event.
    /// </summary>
    [Theory]
    [InlineData(0, 0, Lantern)]
    [InlineData(1, 15, Pearls)]
    public void A_season_pass_does_so_too_and_goes_on_showing_what_it_paid(int owned, int pearlsWon, string promised)
    {
        using var play = new PassPlay();
        if (owned > 0) play.Game.Give(Lantern, owned);
        play.Earn(530);
        Assert.Equal(promised, Shown());

        double pearls = play.Game.Amount(Pearls);
        play.ClaimTier(LanternTier);
        Assert.Equal((1, pearls + pearlsWon, promised), (play.Game.Amount(Lantern), play.Game.Amount(Pearls), Shown()));
        play.Restart();
        Assert.Equal(promised, Shown());
        play.EnterEvent();
        Assert.Equal(promised, Shown());

        // Tiers count from 1 and the list from 0, so tier 12 is read at index 11.
        string Shown() => ((RewardObject)play.Pass.Tracks[0].Rewards[LanternTier - 1].GetRewardObject()!).CurrencyAmount.currencyId;
    }
}

/*
 * Checks that a deed and its pearls survive a sudden end together or are lost together. Each test
 * saves a known state, does the deed, restarts the game on the same device and reads the result
 * back. The season-pass tests also lose calls to "/user", to see what holds without the server.
 */
using Features.GamePass;
using Platform.GameServer;
using Tests.Accounts;
using Tests.Features.SeasonPass;
using UI.Modals;
using static Tests.Accounts.Neighbourly;

namespace Tests.Server;

/// <summary>
/// A link, an address, a name and a claim are remembered outside the town, which keeps what was paid for them. A program that
/// is killed right after must not come back with the one and without the other.
/// </summary>
public class PaidAndKilledTests
{
    /// <summary>
    /// Pearls is the signed change of the balance, so a price is negative. The theory passes only
    /// the names and looks the delegates up here.
    /// </summary>
    private static readonly Dictionary<string, (Action<WholeGame> Deed, int Pearls)> Deeds = new()
    {
        ["link"] = (game =>
        {
            game.OpenSettings();
            game.Tap("Facebook/Connect", Robin);
        }, 20),
        ["address"] = (game =>
        {
            game.Show<EmailCollectionPopUpModal>();
            game.Enter("me@home.example");
            game.Tap("Save");
        }, 25),
        ["name"] = (game =>
        {
            game.Show<ChangeNameModal>();
            game.Enter("Quacks");
            game.Tap("Save");
        }, -50),
    };

    public static TheoryData<string> DeedNames => [.. Deeds.Keys];

    [Theory]
    [MemberData(nameof(DeedNames))]
    public void What_the_deed_paid_or_cost_stays(string name)
    {
        using var game = new WholeGame(day: 5);
        game.CloseDialogs();
        Shared.FreeNameChangeUsed = true;
        // Tops up by the difference, so the balance is exactly 100 whatever the town began with.
        // The deeds must then leave 120, 125 and 50.
        game.Give(Pearls, 100 - game.Amount(Pearls));
        game.SaveNow();
        (Action<WholeGame> deed, int pearls) = Deeds[name];

        deed(game);
        game.Restart(killed: true);

        Assert.Equal(100 + pearls, game.Amount(Pearls));
    }

    /// <summary>The backup on the device is quicker than the way to the server.</summary>
    [Theory]
    [InlineData(false, true, true)]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    public void A_prize_of_the_season_pass_is_claimed_and_paid_or_neither(bool killed, bool isOnline, bool isPaid)
    {
        using var play = new PassPlay();
        play.Earn(10);
        play.Game.SaveNow();
        double pearls = play.Game.Amount(Pearls);
        // With no limit on the lost calls, neither the claim nor any later save reaches the
        // server.
        if (!isOnline) play.Faults.Add(new ServerFault { Endpoint = "/user", LosesCall = true, Times = int.MaxValue });

        play.Facade.GamePassRunner.ClaimReward(play.State.Tracks[0].Rewards[0]);
        play.Host.Step();
        play.Restart(killed: killed);

        // Status and balance are compared as a pair, so a claimed prize without its 5 pearls
        // fails, and so do pearls for a prize that can still be claimed.
        Assert.Equal(
            isPaid ? (TrackRewardStatus.Claimed, pearls + 5) : (TrackRewardStatus.ReadyToClaim, pearls),
            (play.State.Tracks[0].Rewards[0].Status, play.Game.Amount(Pearls)));
    }

    [Fact]
    public void A_prize_that_could_not_be_saved_at_once_is_claimed_with_the_next_save()
    {
        using var play = new PassPlay();
        play.Earn(10);
        play.Game.SaveNow();
        double pearls = play.Game.Amount(Pearls);
        // Four calls are lost and later ones arrive, so the 45 seconds leave room for a further
        // save to carry the claim before the kill.
        play.Faults.Add(new ServerFault { Endpoint = "/user", LosesCall = true, Times = 4 });

        play.ClaimTier(1);
        play.Host.Run(45);
        play.Restart(killed: true);

        Assert.Equal((TrackRewardStatus.Claimed, pearls + 5), (play.State.Tracks[0].Rewards[0].Status, play.Game.Amount(Pearls)));
    }
}

/*
 * Plays a game for fifteen rounds, leaves it in a random way after each, and compares the cash
 * earned with what the shops pay for the time gone by on the device's clock. The Device outlives
 * every closing and killing, while Leave replaces the PlayedGame that ran on it. Earnings and time
 * are counted from the one start, so that small losses of several rounds add up until Check sees
 * them.
 */
using System.Net;
using Platform.GameServer;

namespace Tests.Server;

public class TimeAwayTests
{
    // After each of them the save is tried again.
    private static readonly ServerFault[] Faults =
    [
        new() { LosesCall = true },
        new() { CutsAnswer = true, Times = 2 },
        new() { Status = HttpStatusCode.ServiceUnavailable },
        new() { Delay = TimeSpan.FromSeconds(3) },
        new() { ErrorCode = 1004 },
    ];

    /// <summary>Lost and doubled time away are what players complain about most.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void However_the_player_leaves_the_businesses_earn_what_playing_on_would_have_earned(int seed)
    {
        // The seed fixes the whole story, so a failing one can be played again. A draw added or
        // moved changes all that follow it.
        var chance = new Random(seed);
        using var device = new Device();
        var game = new PlayedGame(device);
        game.Host.Run(seconds: 1);
        // Time and cash are taken at the same moment, as Check compares the growth of both.
        DateTimeOffset start = device.Clock.GetUtcNow();
        double cash = PlayedGame.Cash;
        var story = new List<string>();
        for (int i = 0; i < 15; i++)
        {
            game.Host.ServerFaults.Clear();
            // About every second round has one fault; the others run with a sound server.
            if (chance.Next(2) == 0) game.Host.ServerFaults.Add(Faults[chance.Next(Faults.Length)]);
            game.Host.Run(chance.NextDouble() * 40);
            // Spreads the absences evenly over orders of magnitude: an exponent of 0 gives 1
            // second, 2.25 about 3 minutes, and 4.5 nearly 9 hours.
            var away = TimeSpan.FromSeconds(Math.Pow(10, chance.NextDouble() * 4.5));
            string way = Leave(ref game, device, chance.Next(8), away);
            story.Add($"{way} for {away}");
            game.Host.Step(2);
            Check(PlayedGame.Cash - cash, (device.Clock.GetUtcNow() - start).TotalSeconds, story);
        }
        game.Close();
    }

    /// <summary>
    /// Takes the game by reference, because a closed or killed one is replaced by a new one on the
    /// same device. Not every way uses the whole absence, which does no harm: Check goes by the
    /// clock.
    /// </summary>
    private static string Leave(ref PlayedGame game, Device device, int way, TimeSpan away)
    {
        switch (way)
        {
            case 0:
                game.Close();
                device.Clock.Advance(away);
                game = new PlayedGame(device);
                return "closed";
            case 1:
                game.Kill();
                device.Clock.Advance(away);
                game = new PlayedGame(device);
                return "killed";
            case 2:
                game.Host.Pause();
                device.Clock.Advance(away);
                game.Host.Resume();
                return "minimised";
            case 3:
                game.Host.Pause();
                // Frames still run after the pause and before the clock jumps, so the kill comes
                // later than the pause.
                game.Host.Step(20);
                device.Clock.Advance(away);
                game.Kill();
                game = new PlayedGame(device);
                return "minimised and killed";
            case 4:
                game.Host.Focus(false);
                game.Host.Run(Math.Min(away.TotalSeconds, 40));
                game.Host.Focus(true);
                return "looked elsewhere";
            case 5:
                game.Host.Focus(false);
                game.Kill();
                game = new PlayedGame(device);
                return "looked elsewhere and killed";
            case 6:
                game.Host.Pause();
                game.Host.Step(20);
                device.Clock.Advance(away);
                game.Close();
                game = new PlayedGame(device);
                return "minimised and closed";
            default:
                // The machine sleeps: no frame, and no word before it.
                device.Clock.Advance(away);
                game.Host.Step();
                return "slept";
        }
    }

    private static void Check(double earned, double seconds, List<string> story)
    {
        // A shop that pays 10 every 4 seconds should bring 152.5 in 61 seconds. It has really paid
        // 15 times, which is 150, so a difference of up to one payout for each shop is allowed for
        // unfinished cycles.
        double straight = PlayedGame.Shops.Sum(shop => seconds / shop.speed * shop.payout);
        double oneCycle = PlayedGame.Shops.Sum(shop => shop.payout);
        Assert.True(Math.Abs(earned - straight) <= oneCycle, $"{earned} earned, not {straight} (±{oneCycle}), after {seconds} s: {string.Join(", ", story)}");
    }
}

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
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    public void However_the_player_leaves_the_businesses_earn_what_playing_on_would_have_earned(int seed)
    {
        var chance = new Random(seed);
        using var device = new Device();
        var game = new PlayedTown(device);
        DateTimeOffset start = device.Clock.GetUtcNow();
        game.Host.Run(seconds: 1);
        var story = new List<string>();
        for (int i = 0; i < 25; i++)
        {
            game.Host.ServerFaults.Clear();
            if (chance.Next(2) == 0) game.Host.ServerFaults.Add(Faults[chance.Next(Faults.Length)]);
            game.Host.Run(chance.NextDouble() * 40);
            var away = TimeSpan.FromSeconds(Math.Pow(10, chance.NextDouble() * 4.5));
            string way = Leave(ref game, device, chance.Next(7), away);
            story.Add($"{way} for {away}");
            Check(game, start, story);
        }
        game.Close();
    }

    private static string Leave(ref PlayedTown game, Device device, int way, TimeSpan away)
    {
        switch (way)
        {
            case 0:
                game.Close();
                device.Clock.Advance(away);
                game = new PlayedTown(device);
                return "closed";
            case 1:
                game.Kill();
                device.Clock.Advance(away);
                game = new PlayedTown(device);
                return "killed";
            case 2:
                game.Host.Pause();
                device.Clock.Advance(away);
                game.Host.Resume();
                return "minimised";
            case 3:
                game.Host.Pause();
                game.Host.Step(20);
                device.Clock.Advance(away);
                game.Kill();
                game = new PlayedTown(device);
                return "minimised and killed";
            case 4:
                game.Host.Focus(false);
                game.Host.Run(Math.Min(away.TotalSeconds, 100));
                game.Host.Focus(true);
                return "looked elsewhere";
            case 5:
                game.Host.Focus(false);
                game.Kill();
                game = new PlayedTown(device);
                return "looked elsewhere and killed";
            default:
                // The machine sleeps: no frame, and no word before it.
                device.Clock.Advance(away);
                game.Host.Step();
                return "slept";
        }
    }

    private static void Check(PlayedTown game, DateTimeOffset start, List<string> story)
    {
        game.Host.Step(2);
        double seconds = (game.Host.Clock.GetUtcNow() - start).TotalSeconds;
        double straight = PlayedTown.Periods.Sum(period => Math.Floor(seconds / period) * 10);
        double difference = game.Town.CashHeld - straight;
        Assert.True(Math.Abs(difference) <= 10 * PlayedTown.Periods.Length,
            $"{difference} cash too much after {seconds} s: {string.Join(", ", story)}");
    }
}

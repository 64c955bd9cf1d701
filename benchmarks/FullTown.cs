using Tests;
using Tests.Tools;
using Veltrane;

namespace Benchmarks;

/// <summary>A late day with every shop at work, a season pass, news, and a place on the leaderboard of a running event.</summary>
internal static class FullTown
{
    public const int Day = 24;

    /// <summary>An hour into a regatta.</summary>
    public static readonly DateTimeOffset Time = new(2026, 2, 6, 17, 0, 0, TimeSpan.Zero);

    public static void Make(int day, string folder, DateTimeOffset time) => SaveProgram.Make(day, folder, time, game =>
    {
        if (time != Time) return;
        // The garden opens with its first keepsake.
        game.Give("mg01_keepsake_duck", 1);
        game.EnterEvent();
        game.Earn(1e6);
        foreach (IGenerator stall in game.Stats.StageGenerators)
        {
            stall.Buy();
            game.Host.Step();
            stall.Automate();
        }
        game.CloseDialogs();
        game.GoHome();
    });
}

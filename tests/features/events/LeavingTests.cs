/*
 * Leaves an event, and quits while entering one, to try the frames in between when the game is
 * neither here nor there.
 */
using Core;

namespace Tests.Features.Events;

public class LeavingTests
{
    [Fact]
    public void The_header_may_ask_for_its_amounts_in_any_frame_of_the_way_home()
    {
        using var game = new WholeGame(day: 6, at: Festivities.Regatta);
        game.EnterEvent();
        game.TapEventButton("Exit");
        // Fetched before leaving, so that the condition below reads this same object until the
        // loader is done.
        EntityStats stats = game.Stats;
        game.Host.Tap("Leave");
        Assert.True(game.Host.RunUntil(() => stats.SoftCurrencyAmount >= 0 && PexilLoader.Instance.IsLoaded && !stats.IsInEvent));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void The_program_can_end_on_the_way_into_an_event(int frames)
    {
        using var game = new WholeGame(day: 6, at: Festivities.Regatta);
        game.TapEventButton("InProgress");
        game.Host.Tap("Enter");
        game.Host.Step(frames);
        game.Restart();
    }
}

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
        EntityStats stats = game.Stats;
        game.Host.Tap("Leave");
        Assert.True(game.Host.RunUntil(() => stats.SoftCurrencyAmount >= 0 && PexilLoader.Instance.IsLoaded && !stats.IsInEvent));
    }
}

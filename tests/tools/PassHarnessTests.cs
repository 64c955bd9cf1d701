/*
 * Taps through the developers' harness for the season pass, from the first task by way of claims
 * and a shifted clock to the finished pass and a reset. The steps build on each other, since a
 * button such as ClaimTask or Finalize shows up only once the pass has come far enough.
 */
using Features.GamePass;
using Tests.Features.SeasonPass;

namespace Tests.Tools;

public class PassHarnessTests
{
    [Fact]
    public void The_harness_drives_a_pass_from_its_first_task_to_its_end()
    {
        using var game = new WholeGame(day: 7, at: PassPlay.Monday, development: true);
        game.Host.Run(1);
        game.Host.PressKey(Key.F2);
        Assert.Equal("Status: Started", game.Text("PassStatus"));
        Assert.StartsWith("0/", game.Text("Score"));
        Assert.False(game.Sees("ClaimTask") || game.Sees("ClaimReward") || game.Sees("Finalize"));

        game.Tap("CompleteTasks", "ClaimTask", "AddPoints", "AddPoints");
        game.Host.Picture("tools_pass_harness");
        game.Tap("ClaimReward", "Unlock");
        Assert.Equal("Claimed", game.Text("Free/Rewards/Rows/HarnessReward(Clone)/Status"));
        Assert.False(game.Sees("Unlock"));

        // Moving the clock brings the pass to its end, which Finalize needs. The time left in the
        // day must still lie between nothing and one day.
        SceneObject.FindAny<TimeViewTest>()!.OffsetSlider.Value = 1;
        game.Host.Run(1);
        Assert.InRange(GamePassFacade.Instance!.TimerService.GetRemainingTimeTillTheEndOfDay(), TimeSpan.Zero, TimeSpan.FromDays(1));
        game.Tap("Finalize");
        Assert.Equal("Status: EndedClaimed", game.Text("PassStatus"));

        game.Tap("Reset");
        Assert.Equal("Status: Started", game.Text("PassStatus"));
        game.Tap("OldPass", "ScheduledPass");
        // The key that opened the harness closes it.
        game.Host.PressKey(Key.F2);
        Assert.False(game.Sees("PassStatus"));
    }
}

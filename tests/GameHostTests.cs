/*
 * Tests the fixture itself: how GameHost judges error lines, and how Await drives asynchronous
 * code on the game's clock.
 */
using Xunit.Sdk;

namespace Tests;

public class GameHostTests
{
    [Fact]
    public void An_error_in_the_log_fails_the_test_unless_it_was_expected()
    {
        using (var host = new GameHost())
        {
            host.Expect("lake is frozen");
            Log.Error("The lake is frozen.");
            host.Step();
        }

        // Disposed by hand, because Step has to throw first. The host notices that failure, so
        // Dispose doesn't report another.
        var unexpected = new GameHost();
        Log.Error("The bridge is out.");
        Assert.Contains("The bridge is out.", Assert.ThrowsAny<XunitException>(() => unexpected.Step()).Message);
        unexpected.Dispose();

        var missing = new GameHost();
        missing.Expect("never said");
        Assert.Contains("never said", Assert.ThrowsAny<XunitException>(missing.Dispose).Message);
    }

    [Fact]
    public void A_test_can_wait_for_what_is_asynchronous()
    {
        using var host = new GameHost();
        DateTime start = Clock.UtcNow;
        Assert.Equal(3, host.Await(Count()));
        // Three delays of 1000 milliseconds make 3 seconds of game time; the rest leaves room for
        // whole frames.
        Assert.InRange(Clock.UtcNow - start, TimeSpan.FromSeconds(3), TimeSpan.FromSeconds(3.2));

        static async Task<int> Count()
        {
            int n = 0;
            for (; n < 3; n++)
            {
                await Clock.Delay(1000);
                Assert.True(MainThread.IsCurrent);
            }
            return n;
        }
    }
}

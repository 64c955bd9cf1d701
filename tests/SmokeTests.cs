/*
 * Passes whenever the runner can find and run tests.
 */
namespace Tests;

public class SmokeTests
{
    [Fact]
    public void The_test_runner_runs() => Assert.True(true);
}

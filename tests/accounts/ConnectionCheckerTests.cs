/*
 * Drives the connection checker on a host that can be cut off, and looks at whether its dialog
 * comes up.
 */
using Core.Auth;

namespace Tests.Accounts;

public class ConnectionCheckerTests
{
    [Fact]
    public void A_player_without_any_connection_is_asked_until_there_is_one()
    {
        using var host = new GameHost { IsOffline = true };
        new ConnectionChecker().Load();
        for (int i = 0; i < 2; i++)
        {
            host.Expect("Connection check to all domains failed!");
            host.Run(seconds: 11);
            // There is one dialog at a time, and Try Again while still offline must bring it back,
            // hence the second round.
            Assert.Equal("Internet Connection Required", Assert.Single(host.Dialogs).Title);
            host.Answer("Try Again");
        }
        host.IsOffline = false;
        host.Run(seconds: 30);
        Assert.Empty(host.Dialogs);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_is_asked_who_has_a_session_or_has_left_the_game(bool hasSession)
    {
        using var host = new GameHost();
        // The session is there before the connection goes; without one, Cleanup is what stops the
        // checker.
        if (hasSession) host.SignIn();
        host.IsOffline = true;
        var checker = new ConnectionChecker();
        checker.Load();
        if (!hasSession) checker.Cleanup();
        host.Run(seconds: 30);
        Assert.Empty(host.Dialogs);
    }
}

/*
 * Checks that 29 minutes without focus continue a session and 31 begin a new one, and that a new
 * session sends the mailing-list call only once that offer is completed. SessionManager and
 * ZuvivirUpdater work together over the town's bus.
 */
using Core;
using Server;
using Tests.Model.Economy;
using Veltrane;

namespace Tests.Server;

public class NewSessionTests
{
    [Fact]
    public void Half_an_hour_away_makes_a_new_session_which_refreshes_the_mailing_list()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.Container.Resolve<IEventPools>().AddEventToPool(() => new NewSessionEvent());
        int sessions = 0;
        town.Bus.SubscribeEventListener<NewSessionEvent>(_ => sessions++);
        var server = new ServerDouble();
        new ZuvivirUpdater(town.Bus).Load();
        new SessionManager(town.Bus).Load();

        Leave(minutes: 29);
        Assert.Equal(0, sessions);
        Leave(minutes: 31);
        // Focus without time away must not count as another session.
        host.Focus(true);
        Assert.Equal((1, 0), (sessions, server.Calls.Count));

        PlayerSaveState.Instance.Root.SharedSave.FreeOffersSavedData.CompletedOffers.Add("mailing_list");
        server.Answer = _ => (0, "");
        Leave(minutes: 31);
        host.Run(seconds: 4);
        // The tries answered with status 0 end in a dialog, whose button sends the call again. The
        // 4 calls counted below include the failed ones.
        server.Answer = _ => (200, ServerDouble.Success);
        host.Answer("Try again");
        host.Run(seconds: 1);
        Assert.Equal((2, 4), (sessions, server.Calls.Count));
        Assert.Equal("/email/update", server.Calls[^1].Message.RequestUri!.AbsolutePath);

        void Leave(int minutes)
        {
            host.Focus(false);
            host.Clock.Advance(TimeSpan.FromMinutes(minutes));
            host.Focus(true);
        }
    }
}

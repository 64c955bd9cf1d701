using Server;
using Tests.Economy;
using Veltrane;

namespace Tests.Server;

public class SaveTests
{
    [Fact]
    public void What_was_saved_is_there_at_the_next_start()
    {
        using var device = new Device();
        string player;
        using (GameHost host = device.Start())
        {
            host.SignIn();
            UserService.Instance.Initialize(host.NewTown().Container);
            PlayerSaveState.Instance.Initialized = true;
            PlayerSaveState.Instance.Root.SharedSave.LastSeenEventPopUpID = "seen";
            Assert.True(host.Await(UserService.Instance.SaveUserToServer()));
            player = UserService.Instance.GetUserId();
        }
        using (GameHost host = device.Start())
        {
            host.SignIn();
            Assert.Equal(player, UserService.Instance.GetUserId());
            Assert.Equal("seen", PlayerSaveState.Instance.Root.SharedSave.LastSeenEventPopUpID);
        }
    }
}

using Core.Analytics;
using Core.Auth;
using Platform.GameServer;
using Server;
using Services;
using Veltrane;

namespace Tests;

/// <summary>The game server of a test, with its faults, and the way to it.</summary>
internal static class GameHostServer
{
    extension(GameHost host)
    {
        public ServerFaults ServerFaults => GameNetwork.Current.GameServer.Faults;

        public bool IsOffline
        {
            set => StandIns.Surroundings.IsOffline = value;
        }

        /// <summary>Signs the player in as the boot does: the session is open then, and the player's progress in use.</summary>
        public void SignIn()
        {
            HTTPClient.Initialize(GamePlatformSettings.Instance.GameServer);
            LoadingAnalytics.Instance.StartFirstStep("Test");
            host.Await(AuthManager.Instance.BeginAuthenticateUserAsync(CancellationToken.None));
        }
    }
}

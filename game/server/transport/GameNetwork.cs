using Core.Auth;
using Platform.GameServer;
using Platform.Network;
using Veltrane;

namespace Server;

/// <summary>The game's way out: one client for all requests, and the game server inside the program at its other end.</summary>
public sealed class GameNetwork
{
    public GameNetwork()
    {
        GameServer = new LocalGameServer(
            Path.Combine(AppContext.BaseDirectory, "content/server"), App.DataFolder, Clock.Provider, SignIn.Local.AccountOf, Log.Error);
        Internet = new LocalNetwork(Clock.Provider) { Conduct = { IsOffline = !App.Device.IsOnline } };
        Internet.Connect(new Uri(GamePlatformSettings.Instance.GameServer), GameServer);
        // Whoever sends a request says how long it may take.
        Client = new HttpClient(Internet) { Timeout = Timeout.InfiniteTimeSpan };
    }

    public static GameNetwork Current => ProcessState.Of<GameNetwork>();

    public HttpClient Client { get; }

    public LocalNetwork Internet { get; }

    public LocalGameServer GameServer { get; }
}

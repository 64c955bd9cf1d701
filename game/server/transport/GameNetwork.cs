using Core.Auth;
using Platform.GameServer;
using Platform.Network;
using Platform.Web;
using Services;
using Veltrane;

namespace Server;

/// <summary>The game's way out: one client for all requests, and the game server inside the program at its other end.</summary>
public sealed class GameNetwork
{
    public GameNetwork()
    {
        GameServer = new LocalGameServer(StandIns.Surroundings, SignIn.Local.AccountOf)
        {
            LinksOf = SignIn.Local.LinksOf,
            AccountOpenedBy = SignIn.Local.AccountOpenedBy,
            SaveCheck = new SaveCheck(),
        };
        Web = new LocalWeb(StandIns.Surroundings, new Uri(GameSettings.Instance.AddressMainSite).Host, GameServer);
        Internet = new LocalNetwork(StandIns.Surroundings);
        Internet.Connect(new Uri(GamePlatformSettings.Instance.GameServer), GameServer);
        Internet.Connect(new Uri(GamePlatformSettings.Instance.CDNServer), new PictureServer(StandIns.EncodeDrawing));
        // Whoever sends a request says how long it may take.
        Client = new HttpClient(Internet) { Timeout = Timeout.InfiniteTimeSpan };
    }

    public static GameNetwork Current => ProcessState.Of<GameNetwork>();

    public HttpClient Client { get; }

    public LocalNetwork Internet { get; }

    public LocalGameServer GameServer { get; }

    public LocalWeb Web { get; }
}

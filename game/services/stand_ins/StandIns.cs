using Core.Analytics;
using Localization;
using Platform;
using Platform.Web;
using Server;

namespace Services;

/// <summary>Where the game meets what all stand-ins for outside services share.</summary>
public sealed class StandIns
{
    private readonly Surroundings _surroundings;
    private readonly Sheets _sheets = new();
    private Action<Uri>? _pageClosed;

    /// <summary>The preferences are the main thread's, and the game server asks from its own.</summary>
    private volatile string _language = Translator.PlayerLanguage;

    public StandIns() => _surroundings = new Surroundings
    {
        Time = Clock.Provider,
        DataFolder = App.DataFolder,
        Sheet = _sheets,
        Report = Log.Error,
        NewId = Chance.NewId,
        Language = () => _language,
        IsDevelopment = App.IsDevelopment,
        IsOffline = !App.Device.IsOnline,
    };

    /// <summary>The player is back from a page of our own, as from a phone's browser. Tells the address that the game had opened.</summary>
    public static event Action<Uri>? PageClosed
    {
        add => Current._pageClosed += value;
        remove => Current._pageClosed -= value;
    }

    public static Surroundings Surroundings => Current._surroundings;

    public static bool IsSheetUp => Current._sheets.IsUp;

    private static StandIns Current => ProcessState.Of<StandIns>();

    /// <summary>To be called when the player's language has changed.</summary>
    public static void FollowLanguage() => Current._language = Translator.PlayerLanguage;

    /// <summary>Opens an address on our own host: a page on the sheet, a link in the game. False for any other, which is the system's to open.</summary>
    public static bool TryOpen(Uri address)
    {
        LocalWeb web = GameNetwork.Current.Web;
        if (!web.Owns(address)) return false;
        if (web.OpensGame(address)) AppsFlyerComponent.Service.OpenLink(address);
        else Browse(web, address).DoNotAwait();
        return true;
    }

    /// <summary>Whether the address leads back into the game.</summary>
    public static bool OpensGame(string address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? link) && GameNetwork.Current.Web.OpensGame(link);

    /// <summary>One of the game's drawings as a PNG file; null when there is none of that name.</summary>
    internal static byte[]? EncodeDrawing(string name) => Assets.Has(typeof(Sprite), name) ? Assets.Sprite(name).ToPng() : null;

    private static async Task Browse(LocalWeb web, Uri address)
    {
        if (await web.Browse(address) is { } elsewhere) App.OpenAddress(elsewhere.AbsoluteUri);
        Current._pageClosed?.Invoke(address);
    }
}

using Localization;
using Vuxo.Audio;

namespace Veltrane;

/// <summary>Links, texts and limits that are neither balance nor remote configuration.</summary>
public class GameSettings : IDataAsset
{
    private const string UpgradeMaxKeyName = "CONFIG_UPGRADEMAX";

    public string addressFeedbackEmail = "";
    public string addressSupportEmail = "";
    public string addressFacebook = "";
    public string addressTwitter = "";
    public string addressYoutube = "";
    public string addressDiscord = "";
    public string addressMailingList = "";
    public string addressInstagram = "";
    public string addressPrivacyPolicy = "";
    public string addressTermOfService = "";
    public string addressMainSite = "";
    public string addressOfferWall = "";

    // Looked up when they are shown: the player's language isn't known yet when this is loaded.
    [Phrase]
    public string shareTitleMain = "gamesettings_sharetitle_main", shareTitleEvent = "gamesettings_sharetitle_event",
        shareMessageMain = "gamesettings_sharemessage_main", shareMessageEvent = "gamesettings_sharemessage_event";

    public string staticDeepLink = "";
    public string staticAttributionLink = "";

    public bool useRemoteConsoleServerOnDebug;
    public bool useRemoteConsoleServerOnProd;
    public bool useRemoteConsoleFirstAvailablePort;
    public int remoteConsoleServerPort = 55055;
    public bool remoteConsoleRegisterLogCallback = true;

    public ContentInfo defaultContentInfo = new();
    public ContentInfo collectionsContentInfo = new();
    public Named<AudioBank> defaultAudioBank;

    /// <summary>From this size on, in megabytes, the player is asked before a download.</summary>
    public int promptToDownloadLimitMB;

    /// <summary>One icon for the map for each kind of promotion.</summary>
    public Named<Template>[] promoIconTemplates = [];

    // Two other games of the house, which this one recommends.
    public string firstOtherGameAndroidId = "";
    public string firstOtherGameIosId = "";
    public string secondOtherGameAndroidId = "";
    public string secondOtherGameIosId = "";
    public string crossPromotionCampaign = "";

    public static GameSettings Instance => ProcessState.Of<State>().Instance;

    /// <summary>Whether the program is a build for its developers.</summary>
    public static bool IsPexilDev => App.IsDevelopment || App.Identifier.EndsWith(".dev", StringComparison.Ordinal);

    /// <summary>How businesses are upgraded: as far as the money goes, or one unit at a time. Remembered between runs.</summary>
    public static bool UpgradeMax
    {
        get => ProcessState.Of<UpgradeMode>().IsMax;
        set
        {
            ProcessState.Of<UpgradeMode>().IsMax = value;
            Preferences.SetNumber(UpgradeMaxKeyName, value ? 1 : 0);
        }
    }

    public string AddressFeedbackEmail => addressFeedbackEmail;
    public string AddressSupportEmail => addressSupportEmail;
    public string AddressFacebook => addressFacebook;
    public string AddressMailingList => addressMailingList;
    public string AddressTwitter => addressTwitter;
    public string AddressDiscord => addressDiscord;
    public string AddressInstagram => addressInstagram;
    public string AddressPrivacyPolicy => addressPrivacyPolicy;
    public string AddressTermOfService => addressTermOfService;
    public string AddressMainSite => addressMainSite;
    public string ShareTitleMain => Translator.Phrase(shareTitleMain);
    public string ShareTitleEvent => Translator.Phrase(shareTitleEvent);
    public string ShareMessageMain => Translator.Phrase(shareMessageMain);
    public string ShareMessageEvent => Translator.Phrase(shareMessageEvent);
    public string StaticDeepLink => staticDeepLink;
    public string StaticAttributionLink => staticAttributionLink;
    public bool UseRemoteConsoleFirstAvailablePort => useRemoteConsoleFirstAvailablePort;
    public int RemoteConsoleServerPort => remoteConsoleServerPort;
    public bool RemoteConsoleRegisterLogCallback => remoteConsoleRegisterLogCallback;
    public bool RemoteConsoleServerEnabled => App.IsDevelopment ? useRemoteConsoleServerOnDebug : useRemoteConsoleServerOnProd;
    public ContentInfo DefaultDefaultContentInfo => defaultContentInfo;
    public ContentInfo CollectionsContentInfo => collectionsContentInfo;
    public AudioBank? DefaultAudioBank => defaultAudioBank;
    public int PromptToDownloadLimitMB => promptToDownloadLimitMB;
    public Named<Template>[] PromoIconTemplates => promoIconTemplates;

    /// <summary>The page that a free offer sends the player to.</summary>
    public string GetFreeOfferUrl(string id) => id switch
    {
        "twitter" => addressTwitter,
        "instagram" => addressInstagram,
        "facebook" => addressFacebook,
        "youtube" => addressYoutube,
        "mailing_list" => addressMailingList,
        "discord" => addressDiscord,
        _ => addressMainSite,
    };

    private sealed class State
    {
        public readonly GameSettings Instance = AuthoredData.Game.Load<GameSettings>("Game Settings/GameSettings");
    }

    private sealed class UpgradeMode
    {
        public bool IsMax = Preferences.GetNumber(UpgradeMaxKeyName) != 0;
    }
}

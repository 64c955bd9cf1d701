using Localization;
using UI.Screens;

namespace Veltrane;

/// <summary>A special offer as the designers define it: when it comes, how long it stays, where it shows and what it grants.</summary>
public class PromotionData : IStaticData
{
    private string _id = "";
    public PopupModalOptions popupModal;

    /// <summary>The promotion's type: it decides about the icon, its place and the last chance.</summary>
    public IconOptions displayIcon;

    [Phrase]
    public string displayName = null!, displaySubtitle = null!, storeTitle = "", displayValue = null!;

    // Shown as they stand.
    public string storeDescription = "";
    public string offerValue = "";

    public Locations displayLocations;

    /// <summary>Takes the place of the value in the dialog.</summary>
    public Named<Sprite> offerValueImage;

    public bool showPopupOnTrigger;

    /// <summary>An offer for new players opens its dialog once a day.</summary>
    public bool showPopupOnTriggerDaily;

    /// <summary>No two promotions may name the same.</summary>
    [GuidReference(typeof(IStoreOfferData))]
    public string offerId = null!;

    public bool singleUse;

    /// <summary>It ends with the event at the latest.</summary>
    public bool useEventTime;

    /// <summary>Seconds from the first sight of its icon; without any, it stays.</summary>
    public float duration = -1;

    /// <summary>Which purchase tier of its currency pictures it in the store; -1 for none.</summary>
    public int iconOverridePurchaseTier = -1;

    [GuidReference(typeof(IConditionData))]
    public string condition = null!;

    /// <summary>Must be met as well, if there is one.</summary>
    [GuidReference(typeof(IConditionData))]
    public string purchaseCondition = "";

    /// <summary>The first of its type is introduced by a dialog that points at the icon.</summary>
    public bool showIntroPlotPoint = true;

    public enum PopupModalOptions
    {
        FireModal = 0,
        SpecialOfferModal = 1,
    }

    [Flags]
    public enum IconOptions
    {
        SweetDeal = 1,
        DirtyDeal = 2,
        EventDeal = 4,
        SpecialOffer = 8,
        GlobalPromo = 16,
        NewPlayerOffer = 32,
        MothersDaySale = 64,
        FathersDaySale = 128,
        OktoberfestSale = 256,
        CouponSale = 512,
    }

    /// <summary>A bit for each type of screen.</summary>
    [Flags]
    public enum Locations
    {
        MainScreen = 1 << GameScreen.Type.MainScreen,
        RenovateScreen = 1 << GameScreen.Type.RenovateScreen,
        CharacterScreen = 1 << GameScreen.Type.CharacterScreen,
        StoreScreen = 1 << GameScreen.Type.StoreScreen,
        SocialScreen = 1 << GameScreen.Type.SocialScreen,
        GamePassScreen = 1 << GameScreen.Type.GamePassScreen,
    }

    public string id => _id;

    public bool isContentSpecific => true;

    public string DisplayName => Translator.Phrase(displayName);

    public string DisplaySubtitle => Translator.Phrase(displaySubtitle);

    public string StoreTitle => Translator.Phrase(storeTitle);

    public string DisplayValue => Translator.Phrase(displayValue);

    public bool IsShownOn(GameScreen.Type screen) => ((int)displayLocations & (1 << (int)screen)) != 0;
}

public class PromotionDataAsset : StaticDataAsset<PromotionData, PromotionData>;

/*
 * Gathers the ids of currencies, advertising placements, rarities, tags and conditions that the
 * game looks up by role, and serves them through ISharedContentData. It computes and checks
 * nothing: a property returns its private field as it stands. No member here assigns those private
 * fields, so they have to be filled from outside before anybody reads them. An id is only a key,
 * and the caller has to look up the object behind it.
 */
using Localization;

namespace Veltrane;

public class SharedContentData : ISharedContentData
{
    /// <summary>The path from which the texts are loaded.</summary>
    public string TranslationsDocumentPath = "";

    /// <summary>
    /// Starts as null although its type doesn't admit it: reading id before the data is filled in
    /// gives null, with no warning from the compiler.
    /// </summary>
    private string _id = null!;
    private bool _isContentSpecific;
    /// <summary>
    /// The attribute names the kind of data that the id must point to. The field itself stays a
    /// plain string, so the compiler won't notice when, say, a rarity's id is put here.
    /// </summary>
    [GuidReference(typeof(ICurrencyData))]
    private string _hardCurrencyId = "";
    [GuidReference(typeof(ICurrencyData))]
    private string _adTicketsCurrencyId = "";
    /// <summary>
    /// Each length of timeskip is a currency of its own with a fixed field, so another length needs
    /// a new field and a new property, not just more data.
    /// </summary>
    [GuidReference(typeof(ICurrencyData))]
    private string _timeskip1HourCurrencyId = "";
    [GuidReference(typeof(ICurrencyData))]
    private string _timeskip4HourCurrencyId = "";
    [GuidReference(typeof(ICurrencyData))]
    private string _timeskip24HourCurrencyId = "";
    [GuidReference(typeof(IAdvertisingPlacementData))]
    private string _payoutRewardedVideoId = "";
    [GuidReference(typeof(IAdvertisingPlacementData))]
    private string _tappableRewardedVideoId = "";
    [GuidReference(typeof(IAdvertisingPlacementData))]
    private string _multiplierRewardedVideoId = "";
    [GuidReference(typeof(IAdvertisingPlacementData))]
    private string _welcomeBackBonusRewardedVideoId = "";
    /// <summary>
    /// Refers to the same kind of data as the rewarded videos above, so its id has to come from the
    /// advertising placements.
    /// </summary>
    [GuidReference(typeof(IAdvertisingPlacementData))]
    private string _offerwallId = "";
    /// <summary>
    /// The words change places between field and property: _currencyRarityGame is read as
    /// GameCurrencyRarity. Search for both names when tracing a use.
    /// </summary>
    [GuidReference(typeof(IRarityData))]
    private string _currencyRarityGame = "";
    [GuidReference(typeof(IRarityData))]
    private string _currencyRaritySoft = "";
    [GuidReference(typeof(IRarityData))]
    private string _currencyRarityHard = "";
    [GuidReference(typeof(IRarityData))]
    private string _characterRarityLegendary = "";
    [GuidReference(typeof(IRarityData))]
    private string _characterRarityEpic = "";
    [GuidReference(typeof(IRarityData))]
    private string _characterRarityRare = "";
    [GuidReference(typeof(IRarityData))]
    private string _characterRarityCommon = "";
    /// <summary>
    /// Kept apart from the common rarity of characters, so the two may point to different rarities.
    /// </summary>
    [GuidReference(typeof(IRarityData))]
    private string _generatorRarityCommon = "";
    /// <summary>
    /// The tags below are ids of ITagData as well: compare them with a tag's id, not with a text
    /// that is shown.
    /// </summary>
    [GuidReference(typeof(ITagData))]
    private string _characterPowerTag = "";
    [GuidReference(typeof(ITagData))]
    private string _eventRewardTag = "";
    [GuidReference(typeof(ITagData))]
    private string _characterTag = "";
    [GuidReference(typeof(ITagData))]
    private string _collectorTag = "";
    [GuidReference(typeof(ITagData))]
    private string _collectorTokenTag = "";
    [GuidReference(typeof(ITagData))]
    private string _generatorTag = "";
    [GuidReference(typeof(ITagData))]
    private string _specialOfferTag = "";
    [GuidReference(typeof(ITagData))]
    private string _gamepassRewardTag = "";
    private NumberMapping _numberMapping = new();
    /// <summary>
    /// Only names the condition. Whether it is met isn't decided here, so the reader of the id has
    /// to find the condition and ask it.
    /// </summary>
    [GuidReference(typeof(IConditionData))]
    private string _characterScreenUnlockConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _businessScreenUnlockConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _storeScreenUnlockConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _socialScreenUnlockConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _droneUnlockConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _timerTrunkUnlockConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _offerwallUnlockConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _automateUnlockConditionId = "";
    /// <summary>
    /// Served as AdvertisingUnlockConditionId, although the field's name lacks the word.
    /// </summary>
    [GuidReference(typeof(IConditionData))]
    private string _advertisingConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _tradesUnlockConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _bankUnlockConditionId = "";
    [GuidReference(typeof(IConditionData))]
    private string _boostUnlockConditionId = "";
    /// <summary>
    /// Independent of TranslationsDocumentPath: neither is derived from the other, so setting one
    /// leaves the other as it was.
    /// </summary>
    private string _translationsDocument = "";
    /// <summary>
    /// Created along with this object, so WorthHaving can be asked even when no keepsakes were
    /// filled in: it searches an empty array, finds nothing and returns the prize unchanged.
    /// </summary>
    private SharedContentExtendedData _sharedContentExtendedData = new();

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;

    public string HardCurrencyId => _hardCurrencyId;

    public string AdTicketCurrencyId => _adTicketsCurrencyId;

    public string Timeskip1HourCurrencyId => _timeskip1HourCurrencyId;

    public string Timeskip4HourCurrencyId => _timeskip4HourCurrencyId;

    public string Timeskip24HourCurrencyId => _timeskip24HourCurrencyId;

    public string PayoutRewardedVideoId => _payoutRewardedVideoId;

    public string TappableRewardedVideoId => _tappableRewardedVideoId;

    public string MultiplierRewardedVideoId => _multiplierRewardedVideoId;

    public string WelcomeBackBonusRewardedVideoId => _welcomeBackBonusRewardedVideoId;

    public string OfferwallId => _offerwallId;

    public string GameCurrencyRarity => _currencyRarityGame;

    public string SoftCurrencyRarity => _currencyRaritySoft;

    public string HardCurrencyRarity => _currencyRarityHard;

    public string CharacterRarityLegendary => _characterRarityLegendary;

    public string CharacterRarityEpic => _characterRarityEpic;

    public string CharacterRarityRare => _characterRarityRare;

    public string CharacterRarityCommon => _characterRarityCommon;

    public string GeneratorRarityCommon => _generatorRarityCommon;

    public string CharacterPowerTag => _characterPowerTag;

    public string EventRewardTag => _eventRewardTag;

    public string CharacterTag => _characterTag;

    public string CollectorTag => _collectorTag;

    public string CollectorTokenTag => _collectorTokenTag;

    public string GeneratorTag => _generatorTag;

    public string SpecialOfferTag => _specialOfferTag;

    public string GamePassRewardTag => _gamepassRewardTag;

    public NumberMapping NumberMapping => _numberMapping;

    public string CharacterScreenUnlockConditionId => _characterScreenUnlockConditionId;

    public string BusinessScreenUnlockConditionId => _businessScreenUnlockConditionId;

    public string StoreScreenUnlockConditionId => _storeScreenUnlockConditionId;

    public string SocialScreenUnlockConditionId => _socialScreenUnlockConditionId;

    public string DroneUnlockConditionId => _droneUnlockConditionId;

    public string TimerTrunkUnlockConditionId => _timerTrunkUnlockConditionId;

    public string OfferwallUnlockConditionId => _offerwallUnlockConditionId;

    public string AutomateUnlockConditionId => _automateUnlockConditionId;

    public string AdvertisingUnlockConditionId => _advertisingConditionId;

    public string TradesUnlockConditionId => _tradesUnlockConditionId;

    public string BankUnlockConditionId => _bankUnlockConditionId;

    public string BoostUnlockConditionId => _boostUnlockConditionId;

    public string TranslationsDocument => _translationsDocument;

    /// <summary>
    /// Gives the held instance itself, not a copy, so its readers share one object.
    /// </summary>
    public SharedContentExtendedData SharedContentExtendedData => _sharedContentExtendedData;

    /// <summary>
    /// A field can't implement an interface member, so this property stands in for it. It reads the
    /// field on each call, and a path that is set later is seen through the interface too. On the
    /// class itself the same name means the writable field.
    /// </summary>
    string ISharedContentData.TranslationsDocumentPath => TranslationsDocumentPath;
}

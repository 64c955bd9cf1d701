/*
 * Holds the static description of a currency, read through get-only properties. Its fields start
 * with defaults, and the longer constructor fills most of them from arguments. Currency takes its
 * exchange value and default availability from here, and CurrencyManager uses the id as its key.
 */
namespace Veltrane;

public class CurrencyData : VisualEntityData<ICurrencyVisualData>, ICurrencyData
{
    private string _id = null!;
    [GuidReference(typeof(IRarityData))]
    private string _rarityId = null!;
    [GuidReference(typeof(ITagData), typeof(IRarityData))]
    private string[] _tagIds = [];
    private bool _isActive = true;
    private bool _isContentSpecific = true;
    /// <summary>
    /// At 0, the default, Currency.GetExchangeValue falls back to the rarity's value.
    /// </summary>
    private double _customExchangeValue;
    private bool _defaultAvailable;
    private string? _availableStageId;
    private CurrencyType _currencyType = CurrencyType.Currency;

    public CurrencyData()
    {
    }

    /// <summary>
    /// Leaves isActive at true and the type at CurrencyType.Currency, as neither can be passed in.
    /// </summary>
    public CurrencyData(
        string id, string? rarityId, bool isContentSpecific, bool defaultAvailable, string availableStageId,
        double exchangeValue, string[] tagIds)
    {
        _id = id;
        _rarityId = rarityId ?? "";
        _isContentSpecific = isContentSpecific;
        _defaultAvailable = defaultAvailable;
        _availableStageId = availableStageId;
        _customExchangeValue = exchangeValue;
        _tagIds = tagIds;
    }

    public string id => _id;

    public string rarityId => _rarityId;

    public string[] tagIds => _tagIds;

    public bool isActive => _isActive;

    public bool isContentSpecific => _isContentSpecific;

    public double customExchangeValue => _customExchangeValue;

    public bool defaultAvailable => _defaultAvailable;

    /// <summary>
    /// The field may still be null, for example after the parameterless constructor.
    /// </summary>
    public string availableStageId => _availableStageId!;

    public CurrencyType CurrencyType => _currencyType;
}

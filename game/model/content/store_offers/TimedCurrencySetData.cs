/*
 * Holds the designer's settings for one changing shelf and exposes them read-only, without checks
 * or calculations. TimedCurrencySet reads them when it is built and at each refresh or timer
 * start. Unset lists are empty and unset numbers zero.
 */
namespace Veltrane;

public class TimedCurrencySetData : ITimedCurrencySetData
{
    private string _id = null!;
    private string _saveId = null!;
    private bool _isContentSpecific = false;
    private float _durationInSeconds = 0;
    private int _size = 0;
    private TimedCurrencyCost[] _currencyCosts = [];
    private bool _allCurrencies = false;
    private bool _allowUnobtained = false;
    /// <summary>
    /// Takes ids of tags and of rarities, as the shelf compares a card with both.
    /// </summary>
    [GuidReference(typeof(ITagData), typeof(IRarityData))]
    private string[] _excludedTags = [];
    /// <summary>
    /// Read only while _allCurrencies is false.
    /// </summary>
    [GuidReference(typeof(IUpgradeableCurrencyData))]
    private string[] _currencyIds = [];

    public string id => _id;

    public string SaveId => _saveId;

    public bool isContentSpecific => _isContentSpecific;

    public float DurationInSeconds => _durationInSeconds;

    public int Size => _size;

    public TimedCurrencyCost[] CurrencyCosts => _currencyCosts;

    public bool AllCurrencies => _allCurrencies;

    public bool AllowUnobtained => _allowUnobtained;

    public string[] ExcludedTags => _excludedTags;

    public string[] CurrencyIds => _currencyIds;
}

public class TimedCurrencySetDataAsset : StaticDataAsset<TimedCurrencySetData, ITimedCurrencySetData>;

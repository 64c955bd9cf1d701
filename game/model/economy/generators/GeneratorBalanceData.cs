/*
 * Keeps the prices, payout, cycle length and modifiers of one business, and hands them out through
 * read-only properties. Each amount is paired with a currency id, so buying, automating, paying
 * out and adding units can each use a different currency. No range is checked here, and array
 * properties return the stored arrays themselves, so a changed element is seen by every holder.
 */
namespace Veltrane;

[Serializable]
public class GeneratorBalanceData : IGeneratorBalanceData
{
    public const double MIN_DURATION = 0.01;

    /// <summary>An automated business is collected at most this often, in seconds.</summary>
    public const double MIN_UPDATE_INTERVAL = 0.5;

    /// <summary>
    /// Runs for both constructors, so even an object that nothing has filled yet has an id.
    /// </summary>
    private string _id = Chance.NewId().ToString();
    private double _costToBuy;
    [Needed, GuidReference(typeof(ICurrencyData))]
    private string _buyCurrencyId = "";
    private UpgradeableCurrencyRequirement[] _upgradeableCurrencyBuyRequirements = [];
    private double _costToAutomate;
    /// <summary>
    /// Stays true unless the data says otherwise; the cost and card requirements of automation are
    /// separate values.
    /// </summary>
    private bool _canAutomate = true;
    [Needed, GuidReference(typeof(ICurrencyData))]
    private string _automateCurrencyId = "";
    private UpgradeableCurrencyRequirement[] _upgradeableCurrencyAutomationRequirements = [];
    private double _basePayout;
    [Needed, GuidReference(typeof(ICurrencyData))]
    private string _payoutCurrencyId = "";
    private double _baseGeneratorUnitCost;
    [Needed, GuidReference(typeof(ICurrencyData))]
    private string _generatorUnitCurrencyId = "";
    private double _rampingCoefficient;
    private double _baseSpeed;
    /// <summary>
    /// Handed out as IModifierData[] through array covariance: reading is fine, but storing another
    /// implementation of the interface in it throws ArrayTypeMismatchException.
    /// </summary>
    private ModifierData[] _modifierDatas = [];
    private GeneratorBalanceExtendedData _generatorBalanceExtendedData = new();

    public GeneratorBalanceData()
    {
    }

    /// <summary>A copy with an id of its own.</summary>
    public GeneratorBalanceData(GeneratorBalanceData other)
    {
        // The id is left out on purpose of the copy: the field initializer has already made a new
        // one. Arrays are copied by reference, so both objects share their requirements and
        // modifiers, while the extended data is a new object.
        _costToBuy = other._costToBuy;
        _buyCurrencyId = other._buyCurrencyId;
        _upgradeableCurrencyBuyRequirements = other._upgradeableCurrencyBuyRequirements;
        _costToAutomate = other._costToAutomate;
        _canAutomate = other._canAutomate;
        _automateCurrencyId = other._automateCurrencyId;
        _upgradeableCurrencyAutomationRequirements = other._upgradeableCurrencyAutomationRequirements;
        _basePayout = other._basePayout;
        _payoutCurrencyId = other._payoutCurrencyId;
        _baseGeneratorUnitCost = other._baseGeneratorUnitCost;
        _generatorUnitCurrencyId = other._generatorUnitCurrencyId;
        _rampingCoefficient = other._rampingCoefficient;
        _baseSpeed = other._baseSpeed;
        _modifierDatas = other._modifierDatas;
    }

    public string id => _id;
    public bool isContentSpecific => false;
    public double costToBuy => _costToBuy;
    public string buyCurrencyId => _buyCurrencyId;
    public UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements => _upgradeableCurrencyBuyRequirements;
    public double costToAutomate => _costToAutomate;
    public bool canBeAutomated => _canAutomate;
    public string automateCurrencyId => _automateCurrencyId;
    public UpgradeableCurrencyRequirement[] upgradeableCurrencyAutomationRequirements => _upgradeableCurrencyAutomationRequirements;
    public double basePayout => _basePayout;
    public string payoutCurrencyId => _payoutCurrencyId;
    public double baseGeneratorUnitCost => _baseGeneratorUnitCost;
    public string generatorUnitCurrencyId => _generatorUnitCurrencyId;
    public double rampingCoefficient => _rampingCoefficient;
    public double baseSpeed => _baseSpeed;

    /// <summary>Its unit targets as modifiers: the amount at index i applies once i + 1 targets are reached.</summary>
    public IModifierData[] modifierDatas => _modifierDatas;
    public GeneratorBalanceExtendedData generatorBalanceExtendedData => _generatorBalanceExtendedData;
}

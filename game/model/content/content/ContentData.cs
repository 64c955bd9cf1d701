/*
 * Describes one content as plain data: its currencies, stages, collectors, trades, timed rewards
 * and bank, nearly all of them as ids of other records. The private fields hold the values, and
 * the read-only properties show them through IContentData. Content takes its play order from
 * StageIds. LoadSave is the one link to the player's state.
 */
namespace Veltrane;

public class ContentData : IContentData
{
    /// <summary>
    /// Null until it is filled in, although its type says otherwise; the same goes for the two
    /// currency ids below.
    /// </summary>
    private string _id = null!;
    [GuidReference(typeof(ICurrencyData))]
    private string _gameCurrencyId = null!;
    [GuidReference(typeof(ICurrencyData))]
    private string _softCurrencyId = null!;
    private CurrencyAmount[] _startingCurrencyAmounts = [];
    [GuidReference(typeof(IStageData))]
    private string[] _stageIds = [];
    /// <summary>
    /// Stays 0 when the data doesn't set it, as none of the constructors do.
    /// </summary>
    private int _defaultMaxStageIndex;
    [GuidReference(typeof(ICollectorEntityData))]
    private string[] _collectorEntityIds = [];
    /// <summary>
    /// In seconds, so the defaults span a wait of 10 to 15 minutes.
    /// </summary>
    private float tradeCooldownMin = 600;
    private float tradeCooldownMax = 900;
    [GuidReference(typeof(TradeData))]
    private string[] _tradeIds = [];
    [GuidReference(typeof(ITimedRewardData))]
    private string _timedVideoRewardId = "";
    [GuidReference(typeof(ITimedRewardData))]
    private string _timedRewardId = "";
    [GuidReference(typeof(ITimedRewardData))]
    private string _timedStoreRewardId = "";
    [GuidReference(typeof(ITimedBoostData))]
    private string _multiplierVideoTimedBoostId = "";
    [GuidReference(typeof(IBankConfigurationData))]
    private string _bankConfigurationId = "";
    private ContentExtendedData _contentExtendedData = new();

    public ContentData()
    {
    }

    /// <summary>
    /// Sets these three values and leaves the rest at their defaults, so both currency ids are
    /// still null afterwards.
    /// </summary>
    public ContentData(string id, string[] stageIds, CurrencyAmount[] startingCurrencyAmounts)
    {
        _id = id;
        _stageIds = stageIds;
        _startingCurrencyAmounts = startingCurrencyAmounts;
    }

    public ContentData(
        string id, string[] stageIds, CurrencyAmount[] startingCurrencyAmounts, ContentExtendedData contentExtendedData)
        : this(id, stageIds, startingCurrencyAmounts)
    {
        _contentExtendedData = contentExtendedData;
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public string GameCurrencyId => _gameCurrencyId;

    public string SoftCurrencyId => _softCurrencyId;

    public CurrencyAmount[] startingCurrencyAmounts => _startingCurrencyAmounts;

    public ContentExtendedData ContentExtendedData => _contentExtendedData;

    /// <summary>
    /// Hands out the array itself, not a copy. Its order is the play order, and reordering it
    /// changes which stage comes next for a saved player.
    /// </summary>
    public string[] StageIds => _stageIds;

    public int DefaultMaxStageIndex => _defaultMaxStageIndex;

    public string[] CollectorEntityIds => _collectorEntityIds;

    public float TradeCooldownMin => tradeCooldownMin;

    public float TradeCooldownMax => tradeCooldownMax;

    public string[] TradeDataIds => _tradeIds;

    public string TimedVideoRewardId => _timedVideoRewardId;

    public string TimedRewardId => _timedRewardId;

    public string TimedStoreRewardId => _timedStoreRewardId;

    public string MultiplierVideoTimedBoostId => _multiplierVideoTimedBoostId;

    public string BankConfigurationId => _bankConfigurationId;

    /// <summary>
    /// Returns the main game's branch of the save. It is virtual so that a content which keeps its
    /// progress elsewhere can return its own.
    /// </summary>
    public virtual ContentSavedData LoadSave() => PlayerSaveState.Instance.Root.MainSave.ContentSavedData;
}

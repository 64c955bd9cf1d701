/*
 * Holds the designer assets of one content, one private array for each kind, and feeds them to a
 * static data manager. Load keeps the manager in a field and passes the arrays one by one to
 * AddStaticData, which has each asset load itself into that manager. Subclasses override Load,
 * call the base version first and then add their own arrays through the same helper. The order of
 * the calls is the order in which records become available, so it matters to an asset that looks
 * up others while it loads.
 */
using System.Text.Json.Serialization;

namespace Veltrane;

/// <summary>All designer assets of one content, kind by kind.</summary>
public abstract class EntitiesDatabase : IStaticDataDatabase
{
    /// <summary>
    /// The class assigns none of these arrays itself, so one stays null unless whatever builds the
    /// database fills it. Null has a meaning at two levels: a null array is a kind without data, a
    /// null element is a single asset that couldn't be found. AddStaticData handles the two
    /// differently.
    /// </summary>
    private IGuidReferenceableAsset<IStageData>?[]? _stageData;
    private IGuidReferenceableAsset<IGeneratorData>?[]? _generatorData;
    private IGuidReferenceableAsset<ICollectorEntityData>?[]? _collectorEntityData;
    private IGuidReferenceableAsset<ICollectorData>?[]? _collectorData;
    private IGuidReferenceableAsset<ICollectorBalanceData>?[]? _collectorBalanceData;
    private IGuidReferenceableAsset<ICharacterData>?[]? _characterData;
    private IGuidReferenceableAsset<IGeneratorBalanceData>?[]? _generatorBalanceData;
    private IGuidReferenceableAsset<ICurrencyData>?[]? _currencyData;
    private IGuidReferenceableAsset<IUpgradeableCurrencyData>?[]? _upgradeableCurrencyData;
    private IGuidReferenceableAsset<IGeneratorUnitTargetSequenceData>?[]? _generatorUnitTargetSequenceData;
    private IGuidReferenceableAsset<IGeneratorUnitTargetData>?[]? _generatorUnitTargetData;
    private IGuidReferenceableAsset<AscensionRewardData>?[]? _ascensionRewardData;
    private IGuidReferenceableAsset<IRewardData>?[]? _rewardData;
    private IGuidReferenceableAsset<ITimedRewardData>?[]? _timedRewardData;
    private IGuidReferenceableAsset<ITimedCurrencySetData>?[]? _timedCurrencySetData;
    private IGuidReferenceableAsset<IGoalData>?[]? _goalData;
    private IGuidReferenceableAsset<IGamePassRewardData>?[]? _gamePassRewardData;
    private IGuidReferenceableAsset<IModifierCategoryData>?[]? _modifierCategoryData;
    private IGuidReferenceableAsset<IBoostData>?[]? _boostData;
    private IGuidReferenceableAsset<ITimedBoostData>?[]? _timedBoostData;
    private IGuidReferenceableAsset<IRarityData>?[]? _rarityData;
    private IGuidReferenceableAsset<ITagData>?[]? _tagData;
    private IGuidReferenceableAsset<IExchangeRateData>?[]? _exchangeRateData;
    private IGuidReferenceableAsset<TradeData>?[]? _tradeData;
    private IGuidReferenceableAsset<IAdvertisingPlacementData>?[]? _advertisingPlacementsData;
    private IGuidReferenceableAsset<IStoreData>?[]? _storeData;
    private IGuidReferenceableAsset<IStoreOfferData>?[]? _storeOffers;
    private IGuidReferenceableAsset<PromotionData>?[]? _promotions;
    private IGuidReferenceableAsset<IConditionData>?[]? _conditionData;
    private IGuidReferenceableAsset<IBankConfigurationData>?[]? _bankConfigurationData;
    private IGuidReferenceableAsset<AutomaticContentUpdateIndicatorBalance>?[]? _automaticContentUpdateIndicatorBalance;

    /// <summary>
    /// Belongs to the running game and not to the designers' data, so it is kept out of JSON. It is
    /// null until Load has stored it.
    /// </summary>
    [JsonIgnore]
    private IStaticDataManager _staticDataManager = null!;

    /// <summary>Adds all records. What others need at their own load comes first: cards read categories and businesses.</summary>
    public virtual void Load(IStaticDataManager staticDataManager)
    {
        // Has to come before the first AddStaticData, because the helper reads the manager from
        // the field and doesn't take it as an argument.
        _staticDataManager = staticDataManager;
        // A new kind needs a field above and a call here; the field alone loads nothing. Put the
        // call above those of the kinds whose assets look it up, or their lookups miss.
        AddStaticData(_rarityData);
        AddStaticData(_tagData);
        AddStaticData(_exchangeRateData);
        AddStaticData(_stageData);
        AddStaticData(_modifierCategoryData);
        AddStaticData(_generatorData);
        AddStaticData(_generatorBalanceData);
        AddStaticData(_collectorEntityData);
        AddStaticData(_collectorData);
        AddStaticData(_collectorBalanceData);
        AddStaticData(_characterData);
        AddStaticData(_currencyData);
        AddStaticData(_upgradeableCurrencyData);
        AddStaticData(_generatorUnitTargetSequenceData);
        AddStaticData(_generatorUnitTargetData);
        AddStaticData(_rewardData);
        AddStaticData(_timedRewardData);
        AddStaticData(_timedCurrencySetData);
        AddStaticData(_goalData);
        AddStaticData(_ascensionRewardData);
        AddStaticData(_timedBoostData);
        AddStaticData(_advertisingPlacementsData);
        AddStaticData(_promotions);
        AddStaticData(_storeOffers);
        AddStaticData(_storeData);
        AddStaticData(_conditionData);
        AddStaticData(_bankConfigurationData);
        AddStaticData(_tradeData);
        AddStaticData(_automaticContentUpdateIndicatorBalance);
        AddStaticData(_boostData);
        AddStaticData(_gamePassRewardData);
    }

    /// <summary>
    /// T follows from the array that is passed and only serves to name the kind in the warning.
    /// Which types a record is filed under is left to the asset's own Load.
    /// </summary>
    protected void AddStaticData<T>(IGuidReferenceableAsset<T>?[]? assets)
    {
        // Only a null array gives the warning; an empty one passes silently. Neither throws, so
        // the kinds that come later in Load are still added.
        if (assets == null)
        {
            Debug.LogWarning($"Trying to load null data ({typeof(T).FullName})");
            return;
        }
        foreach (var asset in assets)
        {
            // A missing asset is logged and skipped, not thrown. From [a, null, b] both a and b
            // are loaded and one exception is logged.
            if (asset == null)
                Debug.LogException(new DataException("Could not find data asset"));
            else
                asset.Load(_staticDataManager);
        }
    }
}

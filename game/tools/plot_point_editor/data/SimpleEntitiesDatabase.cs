using Veltrane;

namespace Quarn.Tools;

/// <summary>For a stage of the editor's own. There is none: the editor opens the stories of the days.</summary>
public class SimpleEntitiesDatabase : IDataAsset
{
    private IGuidReferenceableAsset<IContentData>? _contentData;
    private IGuidReferenceableAsset?[] _stageData = [], _generatorData = [], _generatorBalanceData = [], _collectorEntityData = [], _collectorData = [],
        _collectorBalanceData = [], _currencyData = [], _upgradeableCurrencyData = [], _generatorUnitTargetSequenceData = [], _generatorUnitTargetData = [],
        _ascensionRewardData = [], _currencyRewardData = [], _gachaRewardData = [], _timedRewardData = [], _goalData = [], _modifierGroupData = [],
        _boostData = [], _tagData = [], _exchangeRateMultiplierData = [], _tradeData = [], _milestoneData = [], _eventSettingsData = [];

    public IGuidReferenceableAsset<IContentData>? contentDataAsset => _contentData;

    /// <summary>An asset that is missing, or of another kind, is reported and leaves its place empty.</summary>
    public object?[] staticData =>
    [
        .. _contentData is null ? [] : (object[])[_contentData.Data],
        .. Fetch<ITagData>(_tagData), .. Fetch<IExchangeRateData>(_exchangeRateMultiplierData), .. Fetch<TradeData>(_tradeData),
        .. Fetch<IStageData>(_stageData), .. Fetch<IModifierCategoryData>(_modifierGroupData),
        .. Fetch<IGeneratorData>(_generatorData), .. Fetch<IGeneratorBalanceData>(_generatorBalanceData),
        .. Fetch<ICollectorEntityData>(_collectorEntityData), .. Fetch<ICollectorData>(_collectorData), .. Fetch<ICollectorBalanceData>(_collectorBalanceData),
        .. Fetch<ICurrencyData>(_currencyData), .. Fetch<IUpgradeableCurrencyData>(_upgradeableCurrencyData),
        .. Fetch<IGeneratorUnitTargetSequenceData>(_generatorUnitTargetSequenceData), .. Fetch<IGeneratorUnitTargetData>(_generatorUnitTargetData),
        .. Fetch<IRewardData>(_currencyRewardData), .. Fetch<IRewardData>(_gachaRewardData), .. Fetch<ITimedRewardData>(_timedRewardData),
        .. Fetch<IGoalData>(_goalData), .. Fetch<AscensionRewardData>(_ascensionRewardData), .. Fetch<IBoostData>(_boostData),
        .. Fetch<IMilestoneData>(_milestoneData), .. Fetch<IEventSettingsData>(_eventSettingsData),
    ];

    private static IEnumerable<T?> Fetch<T>(IGuidReferenceableAsset?[] assets) where T : class =>
        assets.Select((asset, index) => (asset as IGuidReferenceableAsset<T>)?.Data ?? StaticDatabase.Missing<T>(index));
}

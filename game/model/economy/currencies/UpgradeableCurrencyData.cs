/*
 * Holds the authored record of a currency with upgrade levels: the prices of its levels and the
 * modifiers it carries, on top of what CurrencyData keeps. The visual data is attached at run time
 * and left out of the JSON.
 */
using System.Text.Json.Serialization;

namespace Veltrane;

public class UpgradeableCurrencyData : CurrencyData, IUpgradeableCurrencyData
{
    private UpgradeLevelData[] _upgradeLevelDatas = [];
    private ModifierData[] _upgradeableCurrencyModifierDatas = [];

    [JsonIgnore]
    private IUpgradeableCurrencyVisualData? _visualData;

    public UpgradeableCurrencyData()
    {
    }

    public UpgradeableCurrencyData(
        string id, string? rarityId, bool isContentSpecific, bool defaultAvailable, string availableStageId,
        UpgradeLevelData[] upgradeLevelDatas, ModifierData[] upgradeableCurrencyModifierDatas, double exchangeValue,
        string[] tagIds)
        : base(id, rarityId, isContentSpecific, defaultAvailable, availableStageId, exchangeValue, tagIds)
    {
        // Both arrays are kept by reference, so a caller that changes them later changes this
        // record too.
        _upgradeLevelDatas = upgradeLevelDatas;
        _upgradeableCurrencyModifierDatas = upgradeableCurrencyModifierDatas;
    }

    /// <summary>One entry for each level: the price of leaving it. The last entry is never paid.</summary>
    public UpgradeLevelData[] upgradeLevelDatas => _upgradeLevelDatas;

    public IModifierData[] modifierDatas => _upgradeableCurrencyModifierDatas;

    /// <summary>A second place for visuals, for games that need one; the screens use <see cref="VisualEntityData{T}.GetVisuals()"/>.</summary>
    public IUpgradeableCurrencyVisualData? VisualData
    {
        get => _visualData;
        set => _visualData = value;
    }

    /// <summary>
    /// A hard cast: null passes through, but visual data of another type than T throws an
    /// InvalidCastException.
    /// </summary>
    public T? GetVisualData<T>() where T : class => (T?)_visualData;

    public void SetVisualData(IUpgradeableCurrencyVisualData? visualData) => _visualData = visualData;

    /// <summary>
    /// Levels count from 0. With three entries, levels 0 to 2 find one, while -1 and 3 give null.
    /// </summary>
    public UpgradeLevelData? GetUpgradeDataForLevel(int level) =>
        level >= 0 && level < _upgradeLevelDatas.Length ? _upgradeLevelDatas[level] : null;
}

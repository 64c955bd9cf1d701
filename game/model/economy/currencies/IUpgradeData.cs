namespace Veltrane;

public interface IUpgradeData
{
    UpgradeLevelData[] upgradeLevelDatas { get; }

    /// <summary>The price of leaving this level, or nothing for a level that the card doesn't have.</summary>
    UpgradeLevelData? GetUpgradeDataForLevel(int level);
}

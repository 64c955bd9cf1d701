namespace Veltrane;

public interface IUpgradeable
{
    IUpgradeableSavedData upgradeableSavedData { get; }

    string upgradeableId { get; }

    bool isMaxLevel { get; }

    int maxLevel { get; }

    /// <summary>The price of leaving that level, or nothing for a level that it doesn't have.</summary>
    UpgradeLevelData? GetLevelUpgradeData(int upgradeLevel);

    bool CanUpgrade();

    /// <summary>Pays and rises one level, when it can.</summary>
    void Upgrade(IContent content, ISharedContent sharedContent, double analyticsHardCurrencySpent);
}

namespace Veltrane;

/// <summary>What it costs to go from one level to the next.</summary>
public class UpgradeLevelData
{
    private UpgradeRequirement[] _upgradeRequirements = [];

    public UpgradeLevelData()
    {
    }

    public UpgradeLevelData(UpgradeRequirement[] upgradeRequirements) => _upgradeRequirements = upgradeRequirements;

    public UpgradeRequirement[] upgradeRequirements => _upgradeRequirements;
}

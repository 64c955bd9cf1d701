/*
 * Stores a card's progress; Upgrade adds one level and leaves price and maximum to its caller.
 */
namespace Veltrane;

public class UpgradeableCurrencySavedData : CurrencySavedData, IUpgradeableSavedData
{
    public int upgradeLevel;
    public bool isUnlocked;

    public int UpgradeLevel => upgradeLevel;

    public void Upgrade() => upgradeLevel++;
}

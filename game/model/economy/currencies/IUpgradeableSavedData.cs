/*
 * Exposes the saved level for reading; through this interface it changes only by Upgrade, which
 * takes no target level.
 */
namespace Veltrane;

public interface IUpgradeableSavedData
{
    int UpgradeLevel { get; }

    void Upgrade();
}

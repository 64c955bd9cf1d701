/*
 * Inherits the plain add or multiply of its base; lookups compare the exact runtime type, so a
 * subclass would be filed apart.
 */
namespace Veltrane;

/// <summary>A collector's payout per collection.</summary>
public class CollectorPayoutModifierCategoryData : ModifierCategoryData
{
    public CollectorPayoutModifierCategoryData()
    {
    }

    public CollectorPayoutModifierCategoryData(string id, int priority, string operation)
        : base(id, priority, operation)
    {
    }
}

public class CollectorPayoutModifierCategoryDataAsset : ModifierCategoryDataAsset<CollectorPayoutModifierCategoryData>;

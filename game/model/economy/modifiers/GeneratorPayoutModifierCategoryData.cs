/*
 * Separates payout modifiers from other categories by its type alone; the arithmetic is the add or
 * multiply of the base.
 */
namespace Veltrane;

/// <summary>A business's payout per cycle.</summary>
public class GeneratorPayoutModifierCategoryData : ModifierCategoryData
{
    public GeneratorPayoutModifierCategoryData()
    {
    }

    public GeneratorPayoutModifierCategoryData(string id, int priority, string operation)
        : base(id, priority, operation)
    {
    }
}

public class GeneratorPayoutModifierCategoryDataAsset : ModifierCategoryDataAsset<GeneratorPayoutModifierCategoryData>;

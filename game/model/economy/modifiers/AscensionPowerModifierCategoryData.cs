/*
 * Adds no behaviour to its base: the type itself is the key under which ModifierCache files these
 * modifiers.
 */
namespace Veltrane;

/// <summary>A stage's ascension power.</summary>
public class AscensionPowerModifierCategoryData : ModifierCategoryData
{
    public AscensionPowerModifierCategoryData()
    {
    }

    public AscensionPowerModifierCategoryData(string id, int priority, string operation)
        : base(id, priority, operation)
    {
    }
}

public class AscensionPowerModifierCategoryDataAsset : ModifierCategoryDataAsset<AscensionPowerModifierCategoryData>;

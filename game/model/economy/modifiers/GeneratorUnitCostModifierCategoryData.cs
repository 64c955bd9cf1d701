namespace Veltrane;

/// <summary>The cost of one more customer of a business.</summary>
public class GeneratorUnitCostModifierCategoryData : ModifierCategoryData
{
    public GeneratorUnitCostModifierCategoryData()
    {
    }

    public GeneratorUnitCostModifierCategoryData(string id, int priority, string operation)
        : base(id, priority, operation)
    {
    }
}

public class GeneratorUnitCostModifierCategoryDataAsset : ModifierCategoryDataAsset<GeneratorUnitCostModifierCategoryData>;

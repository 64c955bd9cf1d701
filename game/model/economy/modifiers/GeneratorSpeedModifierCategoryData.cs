/*
 * Leaves amounts in seconds, so on a 10 second cycle +2 gives 8 and *2 gives 5.
 */
namespace Veltrane;

/// <summary>A business's cycle in seconds.</summary>
public class GeneratorSpeedModifierCategoryData : SpeedModifierCategoryData
{
    public GeneratorSpeedModifierCategoryData()
    {
    }

    public GeneratorSpeedModifierCategoryData(string id, int priority, string operation)
        : base(id, priority, operation)
    {
    }
}

public class GeneratorSpeedModifierCategoryDataAsset : ModifierCategoryDataAsset<GeneratorSpeedModifierCategoryData>;

using Veltrane;

namespace Services.AssetBundles;

/// <summary>Looks that change with the level. No business has them: theirs are <see cref="GeneratorVisualData"/>.</summary>
public class GeneratorVisuals : IDataAsset
{
    public string generatorName = "";

    /// <summary>The business's card.</summary>
    public string upgradeableId = "";
    public List<GeneratorLevel> generatorLevel = [];
    public Named<Template> rewardEffect;
    public Named<Sprite> smallIcon;
    public Named<Sprite> mediumIcon;
    public Named<Sprite> largeIcon;

    /// <summary>Levels above the last one look like it.</summary>
    public Template? LevelObject(int level) => generatorLevel[Math.Min(level, generatorLevel.Count - 1)].template;

    public class GeneratorLevel
    {
        public Named<Template> template;
    }
}
